import { findItem, listItems } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';

/** An item with all that is in it, should it be a group. */
export function partsOf(itemsMap: TimelineVideoConfig['itemsMap'], id: string): TimelineItem[] {
  const item = findItem(itemsMap, id);
  return item ? [item, ...listItems({ timelineLayers: item.timelineLayers ?? [], itemsMap })] : [];
}
