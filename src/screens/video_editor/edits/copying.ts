import { cloneItem } from '@/data/video_editor/edits/cloneGroup';
import { getTimelineLayerForTimelineItem } from '@/data/video_editor/placement/layers';
import { pasteTimelineItem } from '@/data/video_editor/videoEditorActions';
import { timelineItemSeletor, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { setCopiedTimelineItem, updateVideoConfig } from '@/data/video_editor/videoEditorSlice';
import type { EditorStore } from './editorStore';
import { pause } from './playback';
import { placeItem } from './placeItem';
import { getSelection } from './selection';

const getSelectedItem = (store: EditorStore) =>
  timelineItemSeletor(getSelection(store).at(-1))(store.getState());

export function copySelected(store: EditorStore) {
  const item = getSelectedItem(store);
  if (item) store.dispatch(setCopiedTimelineItem(item));
}

export function paste(store: EditorStore) {
  if (!store.getState().videoEditor.copiedTimelineItem) return;
  pause(store);
  store.dispatch(pasteTimelineItem());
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
