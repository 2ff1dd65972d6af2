import { itemsById, itemsOf, type Layers } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineItems } from '@/data/video_editor/timelineVideoRecords';

/** Moves items in time together, only as far as there is room for all of them. */
export function shiftItems(config: Layers, ids: readonly string[], seconds: number): TimelineItems {
  let [least, most] = [-Infinity, Infinity];
  const moved = config.timelineLayers.flatMap(layer => {
    const items = itemsOf(layer, config.itemsMap);
    return items.filter((item, index) => {
      if (!ids.includes(item.id)) return false;
      const [before, after] = [items[index - 1], items[index + 1]];
      if (!before || !ids.includes(before.id))
        least = Math.max(least, (before?.end ?? 0) - item.start);
      if (after && !ids.includes(after.id)) most = Math.min(most, after.start - item.end);
      return true;
    });
  });
  const by = Math.max(least, Math.min(most, seconds));
  return { ...config.itemsMap, ...shiftBy(moved, by) };
}

export const shiftBy = (items: readonly TimelineItem[], seconds: number) =>
  itemsById(items.map(item => ({ ...item, start: item.start + seconds, end: item.end + seconds })));
