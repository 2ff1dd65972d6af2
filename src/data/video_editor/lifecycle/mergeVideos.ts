/*
 * Merges two versions of a video that grew from one base. listChanged finds the items that differ
 * between the base and this tab; mergeConfigs takes them off the server's layers and hands those
 * that still exist here to putBack, each call working on the result of the one before. The order
 * of layers and the removal of emptied ones come after that, since both depend on the layers that
 * the merge ended up with.
 */
import isEqual from 'fast-deep-equal';
import { partsOf } from '@/data/video_editor/edits/partsOf';
import { isOverlapping } from '@/data/video_editor/placement/freeRoom';
import {
  getAcceptTypes,
  getLayersDuration,
  itemsById,
  itemsOf,
  takeOffLayers,
} from '@/data/video_editor/placement/layers';
import { placeItem } from '@/data/video_editor/placement/placeItem';
import type {
  TimelineItem,
  TimelineVideo,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';

type Mergeable = Pick<TimelineVideo, 'config' | 'usedIn' | 'isDraft'>;

/**
 * The same video may be open in another tab. What was changed there since `base` stays; only what was changed
 * here goes over what the server has, item by item. The same record when nothing came from elsewhere.
 */
export function mergeVideos<Video extends Mergeable>(
  base: Mergeable,
  stored: Mergeable,
  here: Video,
): Video {
  const pick = <Field extends keyof Mergeable>(field: Field) =>
    isEqual(here[field], base[field]) ? stored[field] : here[field];
  const isSame = (['config', 'usedIn', 'isDraft'] as const).every(field =>
    isEqual(base[field], stored[field]),
  );
  if (isSame) return here;
  const config = mergeConfigs(base.config, stored.config, here.config);
  return { ...here, config, usedIn: pick('usedIn'), isDraft: pick('isDraft') };
}

/** The items on the layers that one version has otherwise than the other, or that only one of them has. */
export function listChanged(from: TimelineVideoConfig, to: TimelineVideoConfig): string[] {
  const placesOf = ({ timelineLayers }: TimelineVideoConfig) =>
    new Map(
      timelineLayers.flatMap(({ id, timeline }) => timeline.map(item => [item, id] as const)),
    );
  const [old, now] = [placesOf(from), placesOf(to)];
  // An id that one side lacks gives undefined there, so added and deleted items are listed as well
  // as moved ones.
  return [...new Set([...old.keys(), ...now.keys()])].filter(
    id =>
      old.get(id) !== now.get(id) || !isEqual(partsOf(from.itemsMap, id), partsOf(to.itemsMap, id)),
  );
}

function mergeConfigs(
  base: TimelineVideoConfig,
  stored: TimelineVideoConfig,
  here: TimelineVideoConfig,
): TimelineVideoConfig {
  const mine = listChanged(base, here);
  const parts = itemsById(mine.flatMap(id => partsOf(here.itemsMap, id)));
  // Later maps win: what was changed here goes over the server's items, and those go over the rest
  // of this tab's.
  const itemsMap = { ...here.itemsMap, ...stored.itemsMap, ...parts };
  // An item deleted here is in `mine`, too. It leaves the server's layers at this step and, being
  // on no layer of `here`, isn't put back below.
  let merged = takeOffLayers({ ...stored, itemsMap }, mine);
  for (const layer of here.timelineLayers) {
    for (const item of itemsOf(layer, here.itemsMap)) {
      if (mine.includes(item.id)) merged = putBack(merged, here, layer.id, item);
    }
  }

  const isIn = (layers: TimelineVideoConfig['timelineLayers'], id: string) =>
    layers.some(layer => layer.id === id);
  const common = ({ timelineLayers }: TimelineVideoConfig) =>
    timelineLayers
      .map(({ id }) => id)
      .filter(id => [base, here, merged].every(each => isIn(each.timelineLayers, id)));
  const order = common(here);
  let { timelineLayers } = merged;
  // Only an order changed here is applied, and only to layers that all versions share; others keep
  // their index. With order B, C, A and merged layers A, X, B, C the result is B, X, C, A.
  if (!isEqual(order, common(base))) {
    const moved = order.map(id => timelineLayers.find(layer => layer.id === id)!);
    timelineLayers = timelineLayers.map(layer =>
      order.includes(layer.id) ? moved.shift()! : layer,
    );
  }
  const isRemovedHere = (id: string) =>
    isIn(base.timelineLayers, id) && !isIn(here.timelineLayers, id);
  // A layer removed here stays if the other tab has put something on it.
  timelineLayers = timelineLayers.filter(
    ({ id, timeline }) => timeline.length || !isRemovedHere(id),
  );
  const { resolution } = isEqual(base.resolution, here.resolution) ? stored : here;
  return { ...merged, timelineLayers, resolution, duration: getLayersDuration(merged) };
}

/** On its own layer; where something else has come there, on a new one above it. */
function putBack(
  merged: TimelineVideoConfig,
  here: TimelineVideoConfig,
  layerId: string,
  item: TimelineItem,
) {
  const { start, end } = item;
  // A layer may have become empty just now.
  const accepted = getAcceptTypes(merged, getAcceptTypes(here));
  const isThere = Object.hasOwn(accepted, layerId);
  const isFree =
    isThere &&
    accepted[layerId].includes(item.type) &&
    !isOverlapping(merged, { timelineLayerId: layerId, start, end });
  // The nearest layer, from the item's own one downwards, that the merge knows. If the own layer
  // is there but taken, that is the own layer itself, and the new one goes right after it.
  const own = here.timelineLayers.findIndex(({ id }) => id === layerId);
  const below = here.timelineLayers
    .slice(0, own + 1)
    .findLast(({ id }) => Object.hasOwn(accepted, id))?.id;
  const place = below ? { afterLayerId: below } : { beforeLayerId: merged.timelineLayers[0]?.id };
  return placeItem(merged, accepted, {
    timelineItem: item,
    start,
    ...(isFree ? { layerId } : { ...place, newTimelineId: isThere ? undefined : layerId }),
  }).config;
}
