import { getPicturesEnd } from '@/data/video_editor/edits/fitSounds';
import { getItemLook } from '@/data/video_editor/look/getItemLook';
import { itemsOf } from '@/data/video_editor/placement/layers';
import type {
  TimelineItemLook,
  TimelineItemType,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';
import type { Placement } from '@/data/video_editor/videoEditorActions';

export interface NewItem extends Pick<TimelineItemLook, 'width' | 'height'> {
  type: TimelineItemType;
}

/** Films, and pictures as large as the frame, fill it: nothing below them is seen. */
export const fillsFrame = (
  { type, width = 0, height = 0 }: NewItem,
  frame: TimelineVideoConfig['resolution'],
) => type === 'video' || (type === 'image' && width >= frame.width && height >= frame.height);

/**
 * When something new is there that is asked for at `from`. What fills the frame would hide what plays
 * there: it follows on its layer. All else lies over the film, at its end over its last seconds; music
 * ends with the pictures.
 */
export function newItemTimes(
  config: TimelineVideoConfig,
  item: NewItem,
  /** Seconds. */
  duration: number,
  from: number,
): Pick<Placement, 'duration' | 'layerId'> & { start: number; duration: number } {
  const { timelineLayers, itemsMap, resolution } = config;
  if (item.type === 'audio') {
    const rest = getPicturesEnd(config) - from;
    return { start: from, duration: rest > 0 ? Math.min(duration, rest) : duration };
  }
  const isScene = (id: string) => {
    const other = itemsMap[id];
    return fillsFrame({ ...getItemLook(other, resolution), type: other.type }, resolution);
  };
  const layer = timelineLayers.find(({ timeline }) =>
    timeline.some(id => Object.hasOwn(itemsMap, id) && isScene(id)),
  );
  const scenes = itemsOf(layer, itemsMap);
  if (!fillsFrame(item, resolution)) {
    const end = scenes.at(-1)?.end;
    const isAtEnd = end !== undefined && from === config.duration && end === from;
    if (!isAtEnd) return { start: from, duration };
    const start = Math.max(0, end - duration);
    return { start, duration: end - start };
  }
  let start = from;
  for (const { start: busyFrom, end } of scenes) {
    if (end > start && busyFrom < start + duration) start = end;
  }
  return { start, duration, layerId: layer?.id };
}
