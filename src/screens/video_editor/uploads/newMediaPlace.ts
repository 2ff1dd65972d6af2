import { getItemLook } from '@/data/video_editor/look/getItemLook';
import { itemsOf } from '@/data/video_editor/placement/layers';
import type {
  TimelineItemLook,
  TimelineItemType,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';
import type { Placement } from '@/data/video_editor/videoEditorActions';

interface NewMedia extends Pick<TimelineItemLook, 'width' | 'height'> {
  type: TimelineItemType;
  /** Seconds; pictures have none of their own. */
  duration: number;
}

/**
 * Where something new begins that is asked for at `from`. Films, and pictures as large as the frame,
 * would hide what plays there: they follow it on its layer. Music ends with the pictures, and can be
 * drawn out.
 */
export function newMediaPlace(
  config: TimelineVideoConfig,
  media: NewMedia,
  from: number,
): Pick<Placement, 'start' | 'duration' | 'layerId'> {
  const { timelineLayers, itemsMap, resolution } = config;
  const { duration } = media;
  const isScene = ({ type, width = 0, height = 0 }: Omit<NewMedia, 'duration'>) =>
    type === 'video' ||
    (type === 'image' && width >= resolution.width && height >= resolution.height);

  if (media.type === 'audio') {
    const seen = timelineLayers
      .flatMap(layer => itemsOf(layer, itemsMap))
      .filter(({ type }) => type !== 'audio');
    const rest = Math.max(0, ...seen.map(({ end }) => end)) - from;
    return { start: from, duration: rest > 0 ? Math.min(duration, rest) : duration };
  }
  if (!isScene(media)) return { start: from, duration };
  const layer = timelineLayers.find(each =>
    itemsOf(each, itemsMap).some(item =>
      isScene({ ...getItemLook(item, resolution), type: item.type }),
    ),
  );
  let start = from;
  for (const item of itemsOf(layer, itemsMap)) {
    if (item.end > start && item.start < start + duration) start = item.end;
  }
  return { start, duration, layerId: layer?.id };
}
