import isEqual from 'fast-deep-equal';
import { getTimelineLayerVisualType } from '@/data/video_editor/model/layerAcceptGroups';
import { isOverlapping } from '@/data/video_editor/placement/freeRoom';
import {
  itemsOf,
  joinLayer,
  removeEmptyLayers,
  replaceLayer,
  takeOffLayers,
} from '@/data/video_editor/placement/layers';
import type { AcceptTypes } from '@/data/video_editor/placement/placeItem';
import type { TimelineLayer, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { createUuid } from '@/platform/random/createUuid';
import { shiftBy, shiftItems } from './shiftItems';

interface Move {
  seconds?: number;
  /** How many layers up, which is towards the viewer; down when negative. */
  layers: number;
  /** By the layer that its items come from. */
  newLayerId?: (from: string) => string;
}

/**
 * Moves items together. Each goes to the layer that lies so many further when that takes it and is free,
 * else to a new one behind it; sounds stay among sounds. The same record when all keep their places.
 */
export function moveItems(
  config: TimelineVideoConfig,
  acceptTypes: AcceptTypes,
  ids: readonly string[],
  { seconds = 0, layers: steps, newLayerId = createUuid }: Move,
): TimelineVideoConfig {
  if (steps === 0)
    return seconds === 0 ? config : { ...config, itemsMap: shiftItems(config, ids, seconds) };
  const markedOn = (layer: TimelineLayer, { itemsMap }: Pick<TimelineVideoConfig, 'itemsMap'>) =>
    itemsOf(layer, itemsMap).filter(({ id }) => ids.includes(id));
  const kindOf = ({ id }: TimelineLayer) => getTimelineLayerVisualType(acceptTypes[id] ?? []);

  const marked = config.timelineLayers.flatMap(layer => markedOn(layer, config));
  const by = Math.max(seconds, -Math.min(...marked.map(({ start }) => start)));
  const itemsMap = { ...config.itemsMap, ...shiftBy(marked, by) };
  let moved = takeOffLayers({ ...config, itemsMap }, ids);

  const sources = config.timelineLayers.filter(({ timeline }) =>
    timeline.some(id => ids.includes(id)),
  );
  // Those in front go first, so that all keep their order.
  for (const source of steps > 0 ? sources.toReversed() : sources) {
    const items = markedOn(source, moved);
    const rows = config.timelineLayers.filter(each => kindOf(each) === kindOf(source));
    const target = rows[rows.indexOf(source) + steps] as TimelineLayer | undefined;
    const isFree =
      target &&
      acceptTypes[target.id]?.includes(items[0].type) &&
      !items.some(({ start, end }) =>
        isOverlapping(moved, { timelineLayerId: target.id, start, end }),
      );
    const { timelineLayers } = moved;
    if (isFree) {
      const own = timelineLayers.find(({ id }) => id === target.id)!;
      const layer = joinLayer(own, items, itemsMap);
      moved = { ...moved, timelineLayers: replaceLayer(timelineLayers, layer) };
      continue;
    }
    const neighbour = target ?? rows.at(steps > 0 ? -1 : 0)!;
    const index = timelineLayers.findIndex(({ id }) => id === neighbour.id);
    const layer = { id: newLayerId(source.id), timeline: items.map(({ id }) => id) };
    moved = {
      ...moved,
      timelineLayers: timelineLayers.toSpliced(index + (steps > 0 ? 1 : 0), 0, layer),
    };
  }
  moved = removeEmptyLayers(moved);
  const timelinesOf = ({ timelineLayers }: TimelineVideoConfig) =>
    timelineLayers.map(({ timeline }) => timeline);
  const isSame = by === 0 && isEqual(timelinesOf(moved), timelinesOf(config));
  return isSame ? config : moved;
}
