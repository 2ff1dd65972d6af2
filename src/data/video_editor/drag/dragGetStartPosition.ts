import {
  getMaxNoOverlapPosition,
  getMinNoOverlapPosition,
} from '@/data/video_editor/placement/freeRoom';
import type { Layers } from '@/data/video_editor/placement/layers';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';

interface Drag {
  hoverLayerId: string;
  timelineItem: TimelineItem;
  /** Where the dragged item would start if the layer were empty. */
  start: number;
  mouseSeconds: number;
}

/**
 * Where a dragged item starts so that it runs into no neighbour: before the item under the pointer
 * when that is over its first half, else behind it.
 */
export function dragGetStartPosition(
  config: Layers,
  { hoverLayerId: timelineLayerId, timelineItem, start, mouseSeconds }: Drag,
): number {
  const length = timelineItem.end - timelineItem.start;
  const except = (...items: (TimelineItem | undefined)[]) =>
    [timelineItem, ...items].flatMap(item => item?.id ?? []);
  const leftOf = (from: number, min: number, exceptIds: string[]) =>
    getMinNoOverlapPosition(config, { timelineLayerId, from, min, exceptIds });

  const under = leftOf(mouseSeconds, start, except());
  let { position } = under;
  let exceptIds = except(under.item);
  if (under.item && (under.item.end - under.item.start) / 2 > mouseSeconds - under.item.start) {
    const { start: from } = under.item;
    const before = leftOf(from, from - length, except(under.item));
    ({ position } = before);
    exceptIds = except(before.item);
  }

  const max = position + length;
  const next = getMaxNoOverlapPosition(config, { timelineLayerId, from: position, max, exceptIds });
  if (max <= next.position) return position;
  return leftOf(next.position, next.position - length, except(next.item)).position;
}
