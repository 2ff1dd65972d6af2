import { itemsOf } from '@/data/video_editor/placement/layers';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { toRows } from './timelineLayout';

/** Where an arrow key leads from a clip: along its layer, or to what is nearest in time above or below. */
export function findNeighbour(config: TimelineVideoConfig, id: string, key: string) {
  const rows = toRows(config.timelineLayers).map(layer => itemsOf(layer, config.itemsMap));
  const row = rows.findIndex(items => items.some(item => item.id === id));
  if (row < 0) return undefined;
  const at = rows[row].findIndex(item => item.id === id);
  if (key === 'ArrowLeft') return rows[row][at - 1]?.id;
  if (key === 'ArrowRight') return rows[row][at + 1]?.id;

  const { start } = rows[row][at];
  const others = key === 'ArrowUp' ? rows.slice(0, row).reverse() : rows.slice(row + 1);
  const next = others.find(items => items.length > 0) ?? [];
  const distance = (item: (typeof next)[number]) =>
    Math.max(item.start - start, start - item.end + 1e-6, 0);
  return next.toSorted((a, b) => distance(a) - distance(b))[0]?.id;
}
