/*
 * Translates item times into times of the whole video and answers what is there at a second or in
 * each bucket of seconds. One generator walks the layers and gives every item a meta record that
 * carries its place, meaning the time offset, the enclosing groups and the visible limits. Both
 * the canvas list and the positions maps are built on it and enter groups by themselves, passing a
 * new place down at each level.
 */
import type { PositionsMap, TimelineItemMeta } from '@/data/video_editor/editorRecords';
import { POSITIONS_MAP_STEP } from '@/data/video_editor/model/editorConstants';
import type { PositionsMaps } from '@/data/video_editor/model/videoEditorData';
import type {
  TimelineItem,
  TimelineItems,
  TimelineLayer,
  TimelineVideoConfig,
} from '@/data/video_editor/timelineVideoRecords';
import { findItem } from './layers';

type Value = number | null | undefined;
/**
 * Math.min and Math.max would give NaN for an undefined value.
 */
const given = (values: Value[]) => values.filter(value => typeof value === 'number');
/** Absent values don't count. */
const getMathMin = (...values: Value[]) => Math.min(...given(values));
const getMathMax = (...values: Value[]) => Math.max(...given(values));

/**
 * Second 3.2 gives 3-4. Whoever looks something up in the maps has to form the key in the same
 * way.
 */
const positionsMapKey = (seconds: number) => {
  const start = Math.floor(seconds / POSITIONS_MAP_STEP) * POSITIONS_MAP_STEP;
  return `${start}-${start + POSITIONS_MAP_STEP}`;
};

/** From where the items of some layers count, and what of them can be seen. */
export type Place = Pick<
  TimelineItemMeta,
  'startSecondsOffset' | 'parentGroupsPath' | 'minStart' | 'maxEnd'
>;
/**
 * Compared by identity further down, so walks over the video's own layers must pass this very
 * object and not a copy.
 */
export const ROOT: Place = { startSecondsOffset: 0, parentGroupsPath: [] };

/** Within a group. */
export const placeIn = (group: TimelineItem, meta: TimelineItemMeta): Place => ({
  startSecondsOffset: meta.startSecondsOffset + group.start - (group.trimStart ?? 0),
  parentGroupsPath: [...meta.parentGroupsPath, meta],
  minStart: getMathMax(meta.minStart, meta.startSecondsOffset + group.start),
  maxEnd: getMathMin(meta.maxEnd, meta.startSecondsOffset + group.end),
});

/** When an item is on screen, in seconds of the video. */
export const visibleTimes = (
  { start, end }: TimelineItem,
  { startSecondsOffset, minStart = -Infinity, maxEnd = Infinity }: Place,
) => ({
  start: Math.max(minStart, start + startSecondsOffset),
  end: Math.min(maxEnd, end + startSecondsOffset),
});

/** All items of some layers with their places, or those on screen at a second; groups are not entered. */
export function* metasOf(
  timelineLayers: readonly TimelineLayer[],
  itemsMap: TimelineItems,
  place: Place = ROOT,
  at?: number,
): Generator<{ item: TimelineItem; meta: TimelineItemMeta }> {
  for (const [timelineLayerIndex, layer] of timelineLayers.entries()) {
    for (const [timelineItemIndex, timelineItemId] of layer.timeline.entries()) {
      const item = findItem(itemsMap, timelineItemId);
      // Ids without a record are skipped but still counted, so the index stays the position in the
      // layer's timeline.
      if (!item) continue;
      const times = visibleTimes(item, place);
      // The start belongs to an item and the end does not: of two neighbours 0-4 and 4-8, only the
      // second is found at 4.
      if (at !== undefined && !(times.start <= at && at < times.end)) continue;
      const ids = { timelineLayerId: layer.id, timelineLayerIndex, timelineItemId };
      // The place is spread into the record, which lets the meta itself serve as a place later on.
      yield { item, meta: { ...ids, timelineItemIndex, ...place } };
    }
  }
}

/** What can be drawn at a second: groups are replaced by their items. */
export function getCanvasItemsMeta(
  { timelineLayers, itemsMap }: Pick<TimelineVideoConfig, 'timelineLayers' | 'itemsMap'>,
  seconds: number,
): TimelineItemMeta[] {
  // A group that is not on screen is dropped before its layers are walked. The items of one that
  // is take its position in the list, which keeps the order of the layers.
  const walk = (layers: readonly TimelineLayer[], place: Place): TimelineItemMeta[] =>
    Array.from(metasOf(layers, itemsMap, place, seconds)).flatMap(({ item, meta }) =>
      item.type === 'group' ? walk(item.timelineLayers ?? [], placeIn(item, meta)) : meta,
    );
  return walk(timelineLayers, ROOT);
}

export function getPositionsMapForTimelineLayers({
  timelineLayers,
  itemsMap,
  duration,
}: TimelineVideoConfig): PositionsMaps {
  const maps: PositionsMaps = {
    rootTimelineItemsPositionsMap: {},
    timelineItemsPositionsMap: {},
    rootStartTimelineItemsPositionsMap: {},
    rootEndTimelineItemsPositionsMap: {},
  };
  const root = {
    map: maps.rootTimelineItemsPositionsMap,
    startMap: maps.rootStartTimelineItemsPositionsMap,
    endMap: maps.rootEndTimelineItemsPositionsMap,
  };
  // Without start and end maps, as those two are kept for the video's own layers only.
  const drawn = { map: maps.timelineItemsPositionsMap };
  const walk = (layers: readonly TimelineLayer[], place: Place) => {
    for (const { item, meta } of metasOf(layers, itemsMap, place)) {
      if (place === ROOT) updatePositionsMapForTimelineItem(item, meta, duration, root);
      // A group at 2-10 with 1 s trimmed gives its items an offset of 1 and limits of 2 and 10, so
      // an inner item at 0-3 is seen from 2 to 4.
      if (item.type === 'group') walk(item.timelineLayers ?? [], placeIn(item, meta));
      else updatePositionsMapForTimelineItem(item, meta, duration, drawn);
    }
  };
  walk(timelineLayers, ROOT);
  return maps;
}

/** Notes an item in every second that it covers, and in those of its ends. */
function updatePositionsMapForTimelineItem(
  item: TimelineItem,
  meta: TimelineItemMeta,
  duration: number,
  {
    map,
    startMap,
    endMap,
  }: Record<'map', PositionsMap> & Partial<Record<'startMap' | 'endMap', PositionsMap>>,
) {
  const { start, end } = visibleTimes(item, meta);
  // Rounds outwards to whole seconds, which relies on a step of 1: an item at 1.5-3.2 gets first 1
  // and behindLast 4, so it is noted in 1-2, 2-3 and 3-4.
  const first = Math.floor(Math.max(start, 0));
  const behindLast = Math.ceil(Math.min(end, duration));
  const add = (to: PositionsMap, second: number) => {
    // The buckets share one meta object, so changing it in one would change it in all.
    (to[positionsMapKey(second)] ??= []).push(meta);
  };
  for (let second = first; second < behindLast; second += POSITIONS_MAP_STEP) add(map, second);
  // The ends are noted even if the loop found nothing to cover: in a video of 8 s, an item at
  // 10-12 has its start in 10-11 and its end in 7-8.
  if (startMap) add(startMap, first);
  if (endMap) add(endMap, behindLast - POSITIONS_MAP_STEP);
}
