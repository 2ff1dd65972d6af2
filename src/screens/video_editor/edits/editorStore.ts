import type { Store } from '@reduxjs/toolkit';
import isEqual from 'fast-deep-equal';
import { useStore } from 'react-redux';
import { fitSounds } from '@/data/video_editor/edits/fitSounds';
import {
  refreshCanvas,
  saveVideo,
  updateVideoDuration,
} from '@/data/video_editor/videoEditorActions';
import { videoConfigSeletor, videoIdSelector } from '@/data/video_editor/videoEditorSelectors';
import { addUndo, updateVideoConfig } from '@/data/video_editor/videoEditorSlice';
import type { VideoEditorState } from '@/data/video_editor/videoEditorState';

export type EditorStore = Store<{ videoEditor: VideoEditorState }>;

/** For handlers, which read the state when they run and so need not be drawn anew with it. */
export const useEditorStore = () => useStore<{ videoEditor: VideoEditorState }>();

/** What takes its time asks at its end whether the creator has gone on to another film. */
export function noteOpenFilm({ getState }: EditorStore) {
  const id = videoIdSelector(getState());
  return () => videoIdSelector(getState()) === id;
}

/**
 * Ends an edit of the creator's: length, sounds and canvas follow it. It is one step of undo, by its id when it
 * has one, and is saved a little later.
 */
export function finishEdit({ dispatch, getState }: EditorStore, undoId?: string) {
  dispatch(updateVideoDuration());
  const config = videoConfigSeletor(getState());
  const fitted = config && fitSounds(config);
  if (fitted && fitted !== config) dispatch(updateVideoConfig(fitted));
  dispatch(refreshCanvas());
  // A cut beside an item, for one: nothing that could be undone.
  const { nextUndo } = getState().videoEditor;
  if (isEqual(nextUndo?.video.config, videoConfigSeletor(getState()))) return;
  dispatch(addUndo({ id: undoId }));
  dispatch(saveVideo({}));
}
