import { createSelector } from '@reduxjs/toolkit';
import { isGeneratedSubtitle } from '@/data/video_editor/edits/generatedSubtitles';
import { getItemsMapFromTimelineLayers } from '@/data/video_editor/edits/getItemsMapFromTimelineLayers';
import { setGeneratedSubtitlesEnabledState } from '@/data/video_editor/videoEditorActions';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { finishEdit, type EditorStore } from './editorStore';

/** Whether the generated subtitles show; null for a film without any. */
export const subtitlesSelector = createSelector([videoConfigSeletor], config => {
  if (!config) return null;
  const subtitles = Object.values(getItemsMapFromTimelineLayers(config)).filter(
    isGeneratedSubtitle,
  );
  return subtitles.length === 0 ? null : subtitles.some(({ enabled }) => enabled !== false);
});

export function toggleSubtitles(store: EditorStore) {
  const areShown = subtitlesSelector(store.getState());
  if (areShown === null) return;
  store.dispatch(setGeneratedSubtitlesEnabledState({ enabled: !areShown }));
  finishEdit(store);
}
