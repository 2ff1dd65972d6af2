import { findItem } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';

/** An item with all that is in it, should it be a group. */
export function partsOf(itemsMap: TimelineVideoConfig['itemsMap'], id: string): TimelineItem[] {
  const item = findItem(itemsMap, id);
  if (!item) return [];
  const inner = (item.timelineLayers ?? []).flatMap(({ timeline }) => timeline);
  return [item, ...inner.flatMap(each => partsOf(itemsMap, each))];
}
