import {
  getTimelineLayerForTimelineItem,
  itemsOf,
  replaceLayer,
} from '@/data/video_editor/placement/layers';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';

/** An item and its neighbour on the layer change places within the time that both take; the same record without one. */
export function swapWithNext(
  config: TimelineVideoConfig,
  id: string,
  way: 'left' | 'right',
): TimelineVideoConfig {
  const layer = getTimelineLayerForTimelineItem(config, id);
  const items = itemsOf(layer, config.itemsMap);
  const own = items.findIndex(item => item.id === id);
  const [first, second] = way === 'left' ? [items[own - 1], items[own]] : items.slice(own, own + 2);
  if (!layer || !first || !second) return config;
  const middle = first.start + second.end - second.start;
  const swapped = {
    [second.id]: { ...second, start: first.start, end: middle },
    [first.id]: { ...first, start: second.end - (first.end - first.start), end: second.end },
  };
  const { timeline } = layer;
  const at = timeline.indexOf(first.id);
  const next = { ...layer, timeline: timeline.toSpliced(at, 2, second.id, first.id) };
  return {
    ...config,
    itemsMap: { ...config.itemsMap, ...swapped },
    timelineLayers: replaceLayer(config.timelineLayers, next),
  };
}
