/*
 * Builds the record of a new video: a draft without ids, holding one layer under a fresh uuid, no
 * items and a duration of 0, in the upright shape unless the caller passes another resolution.
 */
import { createUuid } from '@/platform/random/createUuid';
import type { Size, TimelineVideo } from '@/data/video_editor/timelineVideoRecords';

export const videoShapes: Record<'upright' | 'wide' | 'square', Size> = {
  upright: { width: 1080, height: 1920 },
  wide: { width: 1920, height: 1080 },
  square: { width: 1080, height: 1080 },
};

/** A video with one empty layer. */
export const getNewVideoData = ({
  resolution = videoShapes.upright,
}: { resolution?: Size } = {}): TimelineVideo => ({
  id: null,
  orgId: null,
  creatorId: null,
  config: {
    timelineLayers: [{ id: createUuid(), timeline: [] }],
    itemsMap: {},
    resolution,
    duration: 0,
  },
  assetIds: [],
  usedIn: [],
  isDraft: true,
});
