import { DEFAULT_ITEM_SECONDS } from '@/data/video_editor/model/editorConstants';
import { isOverlapping } from '@/data/video_editor/placement/freeRoom';
import { getAcceptTypes, itemsOf } from '@/data/video_editor/placement/layers';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import {
  addToTimeline,
  type NewTimelineItem,
  type Placement,
} from '@/data/video_editor/videoEditorActions';
import {
  acceptTypesByTimelineLayerIdSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { findFreeSpot } from '../canvas/findFreeSpot';
import { edgesOf } from '@/screens/video_editor/canvas/drag/geometry';
import { getItemBox } from '../canvas/itemBox';
import { type EditorStore, finishEdit } from './editorStore';
import { isSmall, newItemTimes } from './newItemTimes';
import { getPlayhead, getSoundStart, pause } from './playback';
import { select } from './selection';
import { showItem } from './showItem';

/** Puts something new where newcomers look for it, in time and on the frame. */
export function placeNew(
  store: EditorStore,
  item: NewTimelineItem,
  { start, duration = DEFAULT_ITEM_SECONDS }: { start?: number; duration?: number } = {},
) {
  const config = videoConfigSeletor(store.getState());
  if (!config) return undefined;
  const from = start ?? (item.type === 'audio' ? getSoundStart(store) : getPlayhead(store));
  const times = newItemTimes(config, item, duration, from);
  if (item.type === 'audio') {
    const freeEnd = { at: times.duration, latest: duration };
    return placeItem(store, { ...item, freeEnd }, times);
  }
  const end = times.start + times.duration;
  const placed = { id: '', ...item, start: times.start, end };
  const small = findSmallItems(config, placed);
  const { resolution: frame } = config;
  const box = getItemBox(placed, config);
  if (!isSmall(box, frame)) {
    const accepted = acceptTypesByTimelineLayerIdSelector(store.getState());
    const isLayerOpen = !times.layerId && small.length > 0;
    const layer = isLayerOpen && findLayerBelow(config, accepted, placed, small[0].row);
    return placeItem(store, item, { ...times, ...layer });
  }
  // Texts stand well on shapes, and below other texts.
  const isText = item.type === 'text';
  const others = small.filter(({ type }) => !(isText && type === 'shape'));
  const edges = others.map(other => edgesOf(other.box));
  const spot = findFreeSpot(box, edges, frame, isText ? 'below' : 'above');
  const isInMiddle = spot.x === frame.width / 2 && spot.y === frame.height / 2;
  return placeItem(store, isInMiddle ? item : { ...item, ...spot }, times);
}

/** Those that are seen at the time of an item, from the lowest to the one on top. */
function findSmallItems(config: TimelineVideoConfig, { start, end }: TimelineItem) {
  const seen = config.timelineLayers.flatMap((layer, row) =>
    itemsOf(layer, config.itemsMap)
      .filter(other => other.type !== 'audio' && other.start < end && other.end > start)
      .map(other => ({ type: other.type, row, box: getItemBox(other, config) })),
  );
  const lastLarge = seen.findLastIndex(({ box }) => !isSmall(box, config.resolution));
  return seen.slice(lastLarge + 1);
}

/** What is large would hide what is small: it comes below that. */
function findLayerBelow(
  config: TimelineVideoConfig,
  known: Parameters<typeof getAcceptTypes>[1],
  { type, start, end }: TimelineItem,
  row: number,
): Pick<Placement, 'layerId' | 'beforeLayerId'> {
  const accepted = getAcceptTypes(config, known);
  const free = config.timelineLayers
    .slice(0, row)
    .findLast(
      ({ id }) =>
        accepted[id].includes(type) && !isOverlapping(config, { timelineLayerId: id, start, end }),
    );
  return free ? { layerId: free.id } : { beforeLayerId: config.timelineLayers[row].id };
}

/** Puts something new into the film, at the playhead unless told otherwise, and selects it. */
function placeItem(
  store: EditorStore,
  timelineItem: NewTimelineItem,
  place: Omit<Placement, 'timelineItem' | 'onAddToTimeline'> = {},
) {
  pause(store);
  let placed: TimelineItem | undefined;
  store.dispatch(
    addToTimeline({
      ...place,
      timelineItem,
      onAddToTimeline: added => {
        placed = added.timelineItem;
      },
    }),
  );
  finishEdit(store);
  if (placed) {
    select(store, placed.id);
    showItem(store, placed.id);
  }
  return placed;
}
