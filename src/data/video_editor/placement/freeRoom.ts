import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { itemsOf, type Layers } from './layers';

interface Search {
  from: number;
  timelineLayerId: string;
  exceptIds?: readonly string[];
}

interface Room {
  position: number;
  /** What is in the way there. */
  item?: TimelineItem;
}

function othersOnLayer(config: Layers, { timelineLayerId, exceptIds = [] }: Omit<Search, 'from'>) {
  const layer = config.timelineLayers.find(({ id }) => id === timelineLayerId);
  return itemsOf(layer, config.itemsMap).filter(({ id }) => !exceptIds.includes(id));
}

/** How far to the left there is room on a layer, at most to `min`. */
export function getMinNoOverlapPosition(
  config: Layers,
  { min, from, ...search }: Search & { min: number },
): Room {
  const bound = Math.max(0, min);
  const item = othersOnLayer(config, search).findLast(
    ({ start, end }) => start <= from && end > Math.min(bound, from),
  );
  return item ? { position: item.end, item } : { position: bound };
}

/** How far to the right there is room on a layer, at most to `max`. */
export function getMaxNoOverlapPosition(
  config: Layers,
  { max, from, ...search }: Search & { max: number },
): Room {
  const item = othersOnLayer(config, search).find(
    ({ start, end }) => end > from && (start <= from || start < max),
  );
  return item ? { position: item.start, item } : { position: max };
}

/** Whether a time on a layer is taken; items that only touch it leave it free. */
export const isOverlapping = (
  config: Layers,
  { start, end, ...search }: Omit<Search, 'from'> & { start: number; end: number },
) => othersOnLayer(config, search).some(item => item.start < end && item.end > start);
