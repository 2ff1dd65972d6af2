import {
  removeEmptyTimelineLayers,
  removeTimelineItem,
} from '@/data/video_editor/videoEditorActions';
import { finishEdit, type EditorStore } from './editorStore';
import { pause } from './playback';
import { getSelection, select } from './selection';

export function removeItems(store: EditorStore, ids: readonly string[]) {
  if (ids.length === 0) return;
  const { dispatch } = store;
  pause(store);
  for (const timelineItemId of ids)
    dispatch(removeTimelineItem({ timelineItemId, fromTimeline: true }));
  dispatch(removeEmptyTimelineLayers());
  select(store);
  finishEdit(store);
}

export const removeSelection = (store: EditorStore) => removeItems(store, getSelection(store));
