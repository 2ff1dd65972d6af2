import { createUuid } from '@/platform/random/createUuid';
import type { TimelineVideo, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';

type Resolution = TimelineVideoConfig['resolution'];

const PORTRAIT: Resolution = { width: 1080, height: 1920 };

/** A video with one empty layer. */
export const getNewVideoData = ({
  resolution = PORTRAIT,
}: { resolution?: Resolution } = {}): TimelineVideo => ({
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
