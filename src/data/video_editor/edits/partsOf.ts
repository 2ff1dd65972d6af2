import { findItem, listItems } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineItems } from '@/data/video_editor/timelineVideoRecords';

/** An item with all that is in it, should it be a group. */
export function partsOf(itemsMap: TimelineItems, id: string): TimelineItem[] {
  const item = findItem(itemsMap, id);
  return item ? [item, ...listItems({ timelineLayers: item.timelineLayers ?? [], itemsMap })] : [];
}
