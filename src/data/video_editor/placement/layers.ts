import {
  type AcceptGroup,
  timelineLayerAcceptByType,
} from '@/data/video_editor/model/layerAcceptGroups';
import type {
  TimelineItem,
  TimelineItems,
  TimelineLayer,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';

export type Layers = Pick<TimelineVideoConfig, 'timelineLayers' | 'itemsMap'>;

export const findItem = (itemsMap: TimelineItems, id: string): TimelineItem | undefined =>
  Object.hasOwn(itemsMap, id) ? itemsMap[id] : undefined;

/** In their order; ids without a record are nothing to build on. */
export const itemsOf = (
  layer: TimelineLayer | undefined,
  itemsMap: TimelineItems,
): TimelineItem[] => (layer?.timeline ?? []).flatMap(id => findItem(itemsMap, id) ?? []);

/** The video's own layers and those of its groups, to any depth. */
export const listLayers = ({ timelineLayers, itemsMap }: Layers): TimelineLayer[] =>
  timelineLayers.flatMap(layer => [
    layer,
    ...itemsOf(layer, itemsMap).flatMap(item =>
      listLayers({ timelineLayers: item.timelineLayers ?? [], itemsMap }),
    ),
  ]);

/** All that is on them. */
export const listItems = (layers: Layers): TimelineItem[] =>
  listLayers(layers).flatMap(layer => itemsOf(layer, layers.itemsMap));

/** Of the video's own layers the one that holds the item. */
export const getTimelineLayerForTimelineItem = (
  { timelineLayers }: Pick<Layers, 'timelineLayers'>,
  timelineItemId: string,
) => timelineLayers.find(({ timeline }) => timeline.includes(timelineItemId));

/** The layers with another record of one of them. */
export const replaceLayer = (layers: readonly TimelineLayer[], layer: TimelineLayer) =>
  layers.map(each => (each.id === layer.id ? layer : each));

/** The layer with more items, each at its time; all records stand in the map. */
export function joinLayer(
  layer: TimelineLayer,
  items: readonly TimelineItem[],
  itemsMap: TimelineItems,
): TimelineLayer {
  const ids = new Set([...layer.timeline, ...items.map(({ id }) => id)]);
  const sorted = itemsOf({ ...layer, timeline: [...ids] }, itemsMap).sort(
    (a, b) => a.start - b.start,
  );
  return { ...layer, timeline: sorted.map(({ id }) => id) };
}

export const itemsById = (items: readonly TimelineItem[]): TimelineItems =>
  Object.fromEntries(items.map(item => [item.id, item]));

/** The items' records stay: undo and whatever else names them finds them. */
export function takeOffLayers<Config extends Layers>(
  config: Config,
  ids: readonly string[],
): Config {
  const isTaken = (id: string) => ids.includes(id);
  if (!config.timelineLayers.some(({ timeline }) => timeline.some(isTaken))) return config;
  const timelineLayers = config.timelineLayers.map(layer =>
    layer.timeline.some(isTaken)
      ? { ...layer, timeline: layer.timeline.filter(id => !isTaken(id)) }
      : layer,
  );
  return { ...config, timelineLayers };
}

/** A video keeps its layers when all are empty. */
export function removeEmptyLayers<Config extends Layers>(config: Config): Config {
  const timelineLayers = config.timelineLayers.filter(({ timeline }) => timeline.length);
  const isSame = !timelineLayers.length || timelineLayers.length === config.timelineLayers.length;
  return isSame ? config : { ...config, timelineLayers };
}

/** The end of the last item, in seconds. */
export const getLayersDuration = ({ timelineLayers, itemsMap }: Layers) =>
  Math.max(0, ...timelineLayers.map(layer => itemsOf(layer, itemsMap).at(-1)?.end ?? 0));

/** What each layer takes goes by its first item; for empty ones by what is known of them. */
export const getAcceptTypes = (
  { timelineLayers, itemsMap }: Layers,
  known: Record<string, AcceptGroup> = {},
): Record<string, AcceptGroup> =>
  Object.fromEntries(
    timelineLayers.map(({ id, timeline }) => {
      const first = findItem(itemsMap, timeline[0] ?? '');
      const accepted = first
        ? timelineLayerAcceptByType[first.type]
        : (known[id] ?? timelineLayerAcceptByType.video);
      return [id, accepted];
    }),
  );
