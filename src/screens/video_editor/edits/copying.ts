import { cloneItem } from '@/data/video_editor/edits/cloneGroup';
import {
  findItem,
  getTimelineLayerForTimelineItem,
  itemsOf,
} from '@/data/video_editor/placement/layers';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import {
  addToTimeline,
  pasteTimelineItem,
  refreshCanvas,
} from '@/data/video_editor/videoEditorActions';
import {
  videoConfigSeletor,
  videoTimelineLayersSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setCopiedTimelineItem, updateVideoConfig } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, type EditorStore } from './editorStore';
import { getPlayhead, pause } from './playback';
import { getSelection, select } from './selection';
import { showItem } from './showItem';

/** In the order of their layers, then of time, so that copies lie over each other as these do. */
function findItems(store: EditorStore, ids: readonly string[]) {
  const config = videoConfigSeletor(store.getState());
  const placed = config?.timelineLayers.flatMap(({ timeline }) => timeline) ?? [];
  return ids
    .toSorted((a, b) => placed.indexOf(a) - placed.indexOf(b))
    .flatMap(id => (config && findItem(config.itemsMap, id)) ?? []);
}

/** Of several items; the store knows the one that was copied alone. */
let copiedIds: readonly string[] = [];

export function copySelected(store: EditorStore) {
  const items = findItems(store, getSelection(store));
  if (items.length === 0) return;
  copiedIds = items.map(({ id }) => id);
  store.dispatch(setCopiedTimelineItem(items.at(-1)!));
}

const getPlacedIds = (store: EditorStore) =>
  (videoTimelineLayersSeletor(store.getState()) ?? []).flatMap(({ timeline }) => timeline);

/** What was copied appears at the playhead, selected. */
export function paste(store: EditorStore) {
  if (!store.getState().videoEditor.copiedTimelineItem) return;
  pause(store);
  if (copiedIds.length > 1) {
    const config = videoConfigSeletor(store.getState());
    const items = copiedIds.flatMap(id => (config && findItem(config.itemsMap, id)) ?? []);
    placeCopies(store, items, getPlayhead(store));
    return;
  }
  const before = new Set(getPlacedIds(store));
  store.dispatch(pasteTimelineItem());
  store.dispatch(refreshCanvas());
  const pasted = getPlacedIds(store).filter(id => !before.has(id));
  select(store, ...pasted);
  for (const id of pasted) showItem(store, id);
}

/** Second ones right behind the first; later items of their layers make room. */
export function duplicateSelected(store: EditorStore) {
  const items = findItems(store, getSelection(store));
  const end = Math.max(...items.map(item => item.end));
  placeCopies(store, items, end, ({ id }, start) => {
    const config = videoConfigSeletor(store.getState())!;
    const layer = getTimelineLayerForTimelineItem(config, id);
    // Only later items make room.
    const isTaken = itemsOf(layer, config.itemsMap).some(
      other => other.start < start && other.end > start,
    );
    return isTaken ? undefined : layer?.id;
  });
}

/** From a second on, as far apart as their originals, in one step of undo. */
function placeCopies(
  store: EditorStore,
  originals: readonly TimelineItem[],
  from: number,
  findLayer: (original: TimelineItem, start: number) => string | undefined = () => undefined,
) {
  if (originals.length === 0) return;
  pause(store);
  const first = Math.min(...originals.map(({ start }) => start));
  const copies = originals.map(original => {
    const { itemsMap } = videoConfigSeletor(store.getState())!;
    const { timelineItem, items } = cloneItem(itemsMap, original);
    store.dispatch(updateVideoConfig({ itemsMap: { ...itemsMap, ...items } }));
    const start = from + (original.start - first);
    store.dispatch(addToTimeline({ timelineItem, start, layerId: findLayer(original, start) }));
    return timelineItem.id;
  });
  select(store, ...copies);
  finishEdit(store);
  showItem(store, copies[0]);
}
