import type { GhostTimelineLayerPrevState } from '@/data/video_editor/editorRecords';
import {
  findItem,
  getTimelineLayerForTimelineItem,
  type Layers,
  takeOffLayers,
} from '@/data/video_editor/placement/layers';
import {
  type AcceptTypes,
  placeItem,
  type PlaceResult,
} from '@/data/video_editor/placement/placeItem';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import {
  getMaxNoOverlapPosition,
  getMinNoOverlapPosition,
} from '@/data/video_editor/placement/freeRoom';

type PrevState = GhostTimelineLayerPrevState | null;

/** What a dragged item pushed aside goes back; all else that happened to the items since then stays. */
export function restoreGhostLayer(
  config: TimelineVideoConfig,
  prevState: PrevState,
): TimelineVideoConfig {
  if (!prevState) return config;
  const { timelineLayerId, timeline, itemsMap: before } = prevState;
  const itemsMap = { ...config.itemsMap };
  for (const id of timeline) {
    const [item, old] = [findItem(itemsMap, id), findItem(before, id)];
    if (item && old) itemsMap[id] = { ...item, start: old.start, end: old.end };
  }
  const timelineLayers = config.timelineLayers.map(layer =>
    layer.id === timelineLayerId ? { ...layer, timeline } : layer,
  );
  return { ...config, timelineLayers, itemsMap };
}

interface Hover {
  timelineItem: TimelineItem;
  hoverLayerId: string;
  /** Where the pointer would have the item start. */
  start: number;
  mouseSeconds: number;
  prevState: PrevState;
}

/** The dragged item on the layer under the pointer; undefined while it lies right already. */
export function hoverLayer(
  config: TimelineVideoConfig,
  acceptTypes: AcceptTypes,
  { prevState, ...drag }: Hover,
): { placed: PlaceResult; prevState: PrevState } | undefined {
  const { timelineItem, hoverLayerId } = drag;
  const isOnLayer = getTimelineLayerForTimelineItem(config, timelineItem.id)?.id === hoverLayerId;
  // What was pushed is judged as it is seen, so the item doesn't jump to and fro.
  if (isOnLayer && dragGetStartPosition(config, drag) === timelineItem.start) return undefined;
  const restored = restoreGhostLayer(config, prevState);
  const base = isOnLayer ? restored : takeOffLayers(restored, [timelineItem.id]);
  const placed = placeItem(base, acceptTypes, {
    timelineItem,
    duration: timelineItem.end - timelineItem.start,
    layerId: hoverLayerId,
    start: dragGetStartPosition(base, drag),
  });
  const timeline = base.timelineLayers.find(({ id }) => id === hoverLayerId)?.timeline ?? [];
  const pushed = { timelineLayerId: hoverLayerId, timeline, itemsMap: base.itemsMap };
  return { placed, prevState: placed.withTimelineItemsShift ? pushed : null };
}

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
function dragGetStartPosition(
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
