import { groupItems } from '@/data/video_editor/edits/groupItems';
import { ungroupItem } from '@/data/video_editor/edits/ungroupItem';
import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { timelineItemSeletor, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import {
  updateAcceptTypesForTimelineLayersInConfig,
  updateVideoConfig,
} from '@/data/video_editor/videoEditorSlice';
import { finishEdit, type EditorStore } from './editorStore';
import { pause } from './playback';
import { getSelection, select } from './selection';

/** For edits that change the layers themselves: each knows what it takes. */
export function applyConfig(store: EditorStore, config: TimelineVideoConfig) {
  pause(store);
  store.dispatch(updateVideoConfig(config));
  store.dispatch(updateAcceptTypesForTimelineLayersInConfig({ config }));
}

export function groupSelection(store: EditorStore) {
  const config = videoConfigSeletor(store.getState());
  const grouped = config && groupItems(config, getSelection(store));
  if (!grouped) return;
  applyConfig(store, grouped.config);
  select(store, grouped.groupId);
  finishEdit(store);
}

export function ungroupSelection(store: EditorStore) {
  const released: string[] = [];
  let isApart = false;
  for (const id of getSelection(store)) {
    const config = videoConfigSeletor(store.getState());
    if (timelineItemSeletor(id)(store.getState())?.type !== 'group' || !config) continue;
    const apart = ungroupItem(config, id);
    if (!apart) continue;
    applyConfig(store, apart.config);
    released.push(...apart.itemIds);
    isApart = true;
  }
  // Also of a group that showed nothing any more.
  if (!isApart) return;
  select(store, ...released);
  finishEdit(store);
}
