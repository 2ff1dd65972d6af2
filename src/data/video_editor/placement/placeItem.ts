/*
 * Works out what a video's config becomes when one item is put on its timeline, without touching
 * the store or changing the records passed in. The item first gets its id and times, then a layer
 * is looked for, and the later items of that layer are pushed out of the way. Only when no layer
 * was found is an index for a new one worked out. What looks irregular on the way is collected in
 * one list of faults and handed back, so the caller decides what becomes of it.
 */
import { createUuid } from '@/platform/random/createUuid';
import { DEFAULT_ITEM_SECONDS } from '@/data/video_editor/model/editorConstants';
import {
  type AcceptGroup,
  getTimelineLayerVisualType,
  timelineLayerAcceptByType,
} from '@/data/video_editor/model/layerAcceptGroups';
import type {
  TimelineItem,
  TimelineItems,
  TimelineLayer,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';
import type { PlacedItem, Placement } from '@/data/video_editor/videoEditorActions';
import { isOverlapping } from './freeRoom';
import { findItem, getLayersDuration, replaceLayer } from './layers';

/**
 * By layer id.
 */
export type AcceptTypes = Record<string, AcceptGroup>;

export interface PlaceRequest extends Omit<Placement, 'onAddToTimeline'> {
  start: number;
  /** Of the item's film or sound; null while nobody knows. */
  assetSeconds?: number | null;
}

export interface PlaceResult extends PlacedItem {
  /**
   * A new object; items and layers that did not change are shared with the config passed in.
   */
  config: TimelineVideoConfig;
  /** What the video or the request had wrong. */
  faults: { event: string; data: object }[];
}

/**
 * Puts an item on a layer: on the one asked for, else on the last one that takes its kind and is free,
 * else on a new one. Later items of the layer make room.
 */
export function placeItem(
  config: TimelineVideoConfig,
  acceptTypes: AcceptTypes,
  request: PlaceRequest,
): PlaceResult {
  const { start, timelineItem: given } = request;
  // The first length that is neither 0, null nor missing wins, which is why this uses `||`: with a
  // duration of 0 and a file of 3 s, an item placed at 0 ends at 3.
  const end =
    start + (request.duration || ownLength(given) || request.assetSeconds || DEFAULT_ITEM_SECONDS);
  // The given times only supply a length: an item given as 3-5 and requested at 0 becomes 0-2. A
  // given id is kept, so placing an item again replaces its record.
  const timelineItem: TimelineItem = { ...given, id: given.id ?? createUuid(), start, end };
  const faults: PlaceResult['faults'] = [];

  const target = findTarget(config, acceptTypes, request, timelineItem);
  const layer = target ?? { id: request.newTimelineId ?? createUuid(), timeline: [] };
  const { timeline, pushed, isUnsorted } = insert(layer.timeline, config.itemsMap, timelineItem);
  if (isUnsorted) {
    const data = { timeline: layer.timeline, timelineLayers: config.timelineLayers };
    faults.push({ event: 'addToTimelineSaga: items are not sorted', data });
  }

  const timelineLayer = { ...layer, timeline };
  const accepted = timelineLayerAcceptByType[timelineItem.type];
  const timelineLayers = target
    ? replaceLayer(config.timelineLayers, timelineLayer)
    : config.timelineLayers.toSpliced(
        findNewPlace(config.timelineLayers, acceptTypes, request, accepted, faults),
        0,
        timelineLayer,
      );
  // Pushed records must come after the old ones to replace them.
  const itemsMap = { ...config.itemsMap, ...pushed, [timelineItem.id]: timelineItem };
  const withTimelineItemsShift = Object.keys(pushed).length > 0;
  // A push can move the last item, so the layers are measured again. Without one, only the placed
  // item can reach further than before, and the duration never shrinks here.
  const duration = withTimelineItemsShift
    ? getLayersDuration({ timelineLayers, itemsMap })
    : Math.max(config.duration, end);
  return {
    config: { ...config, timelineLayers, itemsMap, duration },
    timelineItem,
    timelineLayer,
    withTimelineItemsShift,
    faults,
  };
}

const ownLength = ({ start = 0, end }: Partial<TimelineItem>) => (end ? end - start : 0);

function findTarget(
  config: TimelineVideoConfig,
  acceptTypes: AcceptTypes,
  { layerId, beforeLayerId, afterLayerId }: PlaceRequest,
  { type, start, end }: TimelineItem,
) {
  const { timelineLayers } = config;
  const accepts = (timelineLayerId: string) => acceptTypes[timelineLayerId]?.includes(type);
  // Free room is not checked on a layer that was asked for, because the insertion pushes what
  // follows.
  if (layerId && accepts(layerId)) {
    return timelineLayers.find(layer => layer.id === layerId) ?? timelineLayers[0];
  }
  // Asking for a place next to a layer means a new layer, even if an existing one has room.
  if (beforeLayerId || afterLayerId) return undefined;
  const last = timelineLayers.findLast(layer => accepts(layer.id));
  const isTaken = last && isOverlapping(config, { timelineLayerId: last.id, start, end });
  return isTaken ? undefined : last;
}

/** Keeps the layer in the order of the items' starts, and pushes those that are in the way. */
function insert(old: readonly string[], itemsMap: TimelineItems, placed: TimelineItem) {
  // An item that moves within its layer must not be listed twice.
  const others = old.filter(id => id !== placed.id);
  // An id without a record counts as starting at -1, so it does not end the search.
  const found = others.findIndex(id => (findItem(itemsMap, id)?.start ?? -1) >= placed.start);
  const index = found < 0 ? others.length : found;
  const pushed: Record<string, TimelineItem> = {};
  let isUnsorted = false;
  let busyUntil = placed.end;
  for (const id of others.slice(index)) {
    const item = findItem(itemsMap, id);
    if (!item) continue;
    if (item.start < placed.start) isUnsorted = true;
    // The first item with enough room ends the chain, and those behind it keep their records. With
    // a new item at 2-6, b 4-7 moves to 6-9 and c 7-9 to 9-11, while d at 12 stays.
    if (busyUntil <= item.start) break;
    const shift = busyUntil - item.start;
    pushed[id] = { ...item, start: busyUntil, end: item.end + shift };
    busyUntil = pushed[id].end;
  }
  return { timeline: others.toSpliced(index, 0, placed.id), pushed, isUnsorted };
}

/** The index for a new layer: where it is asked for, else beside its kind, with sounds first. */
function findNewPlace(
  layers: readonly TimelineLayer[],
  acceptTypes: AcceptTypes,
  { beforeLayerId, afterLayerId }: PlaceRequest,
  accepted: AcceptGroup,
  faults: PlaceResult['faults'],
) {
  const indexOf = (layerId?: string) => layers.findIndex(({ id }) => id === layerId);
  const beforeLayerIndex = indexOf(beforeLayerId);
  const afterLayerIndex = indexOf(afterLayerId);
  // An unknown neighbour is only noted; the search goes on as if it had not been named.
  if ((beforeLayerId && beforeLayerIndex < 0) || (afterLayerId && afterLayerIndex < 0)) {
    faults.push({
      event: 'addToTimelineSaga: before-after layer not found',
      data: {
        beforeLayerId,
        afterLayerId,
        beforeLayerIndex,
        afterLayerIndex,
        timelineLayers: layers,
      },
    });
  }
  if (beforeLayerIndex >= 0) return beforeLayerIndex;
  if (afterLayerIndex >= 0) return afterLayerIndex + 1;
  const kind = getTimelineLayerVisualType(accepted);
  // A layer missing from the accept types counts as visual. Text and video are both visual, so a
  // new video layer can land behind a text layer.
  const lastOfKind = layers.findLastIndex(
    ({ id }) => getTimelineLayerVisualType(acceptTypes[id] ?? []) === kind,
  );
  if (lastOfKind >= 0) return lastOfKind + 1;
  return kind === 'audio' ? 0 : layers.length;
}
