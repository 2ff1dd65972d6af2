import { createUuid } from '@/platform/random/createUuid';
import { getItemLook, type ItemLook } from '@/data/video_editor/look/getItemLook';
import { placeInGroup } from '@/data/video_editor/look/getLookInGroups';
import { timelineLayerAcceptByType } from '@/data/video_editor/model/layerAcceptGroups';
import { roundSeconds } from '@/data/video_editor/model/roundSeconds';
import { isOverlapping } from '@/data/video_editor/placement/freeRoom';
import {
  findItem,
  getTimelineLayerForTimelineItem,
  itemsById,
  itemsOf,
  joinLayer,
  removeEmptyLayers,
  replaceLayer,
  takeOffLayers,
} from '@/data/video_editor/placement/layers';
import type {
  Size,
  TimelineItem,
  TimelineItemLook,
  TimelineLayer,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';

/**
 * Takes a group apart. What could be seen of its items stays where it was, on the canvas and in time;
 * what the group's edges cut off is gone. Undefined for what is no group on the video's own layers.
 */
export function ungroupItem(config: TimelineVideoConfig, groupId: string) {
  const group = findItem(config.itemsMap, groupId);
  const layer = getTimelineLayerForTimelineItem(config, groupId);
  if (group?.type !== 'group' || !layer) return undefined;
  const released = (group.timelineLayers ?? [])
    .map(inner =>
      itemsOf(inner, config.itemsMap).flatMap(
        item => release(item, group, config.resolution) ?? [],
      ),
    )
    .filter(items => items.length);

  // An empty layer in the group's place, below which its own ones go one by one.
  const mark = { id: createUuid(), timeline: [] };
  const own = config.timelineLayers.indexOf(layer);
  const { timelineLayers } = takeOffLayers(config, [groupId]);
  const marked = timelineLayers
    .toSpliced(own + 1, 0, mark)
    .filter(({ id, timeline }) => timeline.length || id === mark.id);
  const apart = released.reduce((left, items) => putBack(left, items, mark.id), {
    ...config,
    timelineLayers: marked,
  });
  return { config: removeEmptyLayers(apart), itemIds: released.flat().map(({ id }) => id) };
}

/** An inner item on the layers around the group, cut to what the group showed of it. */
function release(item: TimelineItem, group: TimelineItem, frame: Size): TimelineItem | undefined {
  const offset = group.start - (group.trimStart ?? 0);
  const start = roundSeconds(Math.max(group.start, item.start + offset));
  const end = roundSeconds(Math.min(group.end, item.end + offset));
  if (end <= start) return undefined;
  const cut = roundSeconds(start - item.start - offset);
  return {
    ...item,
    ...changedLook(item, group, frame),
    start,
    end,
    ...(cut > 0 && { trimStart: (item.trimStart ?? 0) + cut }),
  };
}

/** Only what the group's own place, size and sound make different. */
function changedLook(item: TimelineItem, group: TimelineItem, frame: Size) {
  const before = getItemLook(item, frame);
  const after = placeInGroup(before, getItemLook(group, frame), frame);
  const names = Object.keys(before) as (keyof ItemLook)[];
  return Object.fromEntries(
    names.filter(name => after[name] !== before[name]).map(name => [name, after[name]]),
  ) as TimelineItemLook;
}

/**
 * The items of one inner layer: onto a layer further down when that takes them all and nothing between
 * would cover them, so that grouping and taking apart leaves the layers as they were; else onto a new
 * one. Sounds go to the sounds.
 */
function putBack(config: TimelineVideoConfig, items: TimelineItem[], markId: string) {
  const { timelineLayers } = config;
  const itemsMap = { ...config.itemsMap, ...itemsById(items) };
  const accepted = timelineLayerAcceptByType[items[0].type];
  const takes = ({ timeline }: TimelineLayer) =>
    timeline.length > 0 && accepted.includes(itemsMap[timeline[0]]?.type);
  const isFree = ({ id }: TimelineLayer) =>
    !items.some(({ start, end }) => isOverlapping(config, { timelineLayerId: id, start, end }));

  const place =
    items[0].type === 'audio'
      ? timelineLayers.findLastIndex(takes) + 1
      : timelineLayers.findIndex(({ id }) => id === markId);
  const below = timelineLayers.slice(0, place);
  const covered = below.findLastIndex(layer => !isFree(layer));
  const target = below.slice(covered + 1).findLast(takes);
  if (!target) {
    const layer = { id: createUuid(), timeline: items.map(({ id }) => id) };
    return { ...config, itemsMap, timelineLayers: timelineLayers.toSpliced(place, 0, layer) };
  }
  const layer = joinLayer(target, items, itemsMap);
  return { ...config, itemsMap, timelineLayers: replaceLayer(timelineLayers, layer) };
}
