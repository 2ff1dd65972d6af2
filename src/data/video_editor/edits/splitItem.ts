import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { type AcceptTypes, placeItem } from '@/data/video_editor/placement/placeItem';
import { cloneItem } from './cloneGroup';

interface Split {
  item: TimelineItem;
  timelineLayerId: string;
  seconds: number;
}

/**
 * Cuts an item in two; the second part is new and follows the first at once. Sound doesn't fade at the cut.
 * Undefined when the cut doesn't go through the item.
 */
export function splitItem(
  config: TimelineVideoConfig,
  acceptTypes: AcceptTypes,
  { item, timelineLayerId, seconds }: Split,
) {
  if (seconds <= item.start || seconds >= item.end) return undefined;
  const { timelineItem: copy, items } = cloneItem(config.itemsMap, item);
  const { fadeOut: _out, ...first } = item;
  const { fadeIn: _in, ...second } = copy;
  const trimStart = (item.trimStart ?? 0) + seconds - item.start;
  return placeItem(
    {
      ...config,
      itemsMap: { ...config.itemsMap, ...items, [item.id]: { ...first, end: seconds } },
    },
    acceptTypes,
    {
      timelineItem: { ...second, start: seconds, trimStart },
      layerId: timelineLayerId,
      start: seconds,
    },
  );
}
