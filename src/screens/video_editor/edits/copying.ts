import { cloneItem } from '@/data/video_editor/edits/cloneGroup';
import { getTimelineLayerForTimelineItem } from '@/data/video_editor/placement/layers';
import { pasteTimelineItem, refreshCanvas } from '@/data/video_editor/videoEditorActions';
import {
  timelineItemSeletor,
  videoConfigSeletor,
  videoTimelineLayersSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setCopiedTimelineItem, updateVideoConfig } from '@/data/video_editor/videoEditorSlice';
import type { EditorStore } from './editorStore';
import { pause } from './playback';
import { placeItem } from './placeItem';
import { getSelection, select } from './selection';

const getSelectedItem = (store: EditorStore) =>
  timelineItemSeletor(getSelection(store).at(-1))(store.getState());

export function copySelected(store: EditorStore) {
  const item = getSelectedItem(store);
  if (item) store.dispatch(setCopiedTimelineItem(item));
}

const getPlacedIds = (store: EditorStore) =>
  (videoTimelineLayersSeletor(store.getState()) ?? []).flatMap(({ timeline }) => timeline);

/** What was copied appears at the playhead, selected. */
export function paste(store: EditorStore) {
  if (!store.getState().videoEditor.copiedTimelineItem) return;
  pause(store);
  const before = new Set(getPlacedIds(store));
  store.dispatch(pasteTimelineItem());
  store.dispatch(refreshCanvas());
  select(store, ...getPlacedIds(store).filter(id => !before.has(id)));
}

/** A second one right behind the first; later items of the layer make room. */
export function duplicateSelected(store: EditorStore) {
  const config = videoConfigSeletor(store.getState());
  const item = getSelectedItem(store);
  if (!config || !item) return;
  const { timelineItem, items } = cloneItem(config.itemsMap, item);
  store.dispatch(updateVideoConfig({ itemsMap: { ...config.itemsMap, ...items } }));
  placeItem(store, timelineItem, {
    start: item.end,
    layerId: getTimelineLayerForTimelineItem(config, item.id)?.id,
  });
}
