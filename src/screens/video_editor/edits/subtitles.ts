import { createSelector } from '@reduxjs/toolkit';
import { isGeneratedSubtitle } from '@/data/video_editor/edits/generatedSubtitles';
import { usedItemsSelector } from '@/data/video_editor/edits/getItemsMapFromTimelineLayers';
import { setGeneratedSubtitlesEnabledState } from '@/data/video_editor/videoEditorActions';
import { finishEdit, type EditorStore } from './editorStore';

/** Whether the generated subtitles show; null for a film without any. */
export const subtitlesSelector = createSelector([usedItemsSelector], items => {
  const subtitles = items.filter(isGeneratedSubtitle);
  return subtitles.length === 0 ? null : subtitles.some(({ enabled }) => enabled !== false);
});

export function toggleSubtitles(store: EditorStore) {
  const areShown = subtitlesSelector(store.getState());
  if (areShown === null) return;
  store.dispatch(setGeneratedSubtitlesEnabledState({ enabled: !areShown }));
  finishEdit(store);
}
