import { playVideo, updateCanvas } from '@/data/video_editor/videoEditorActions';
import {
  currentSecondsWithIsPlayingSeletor,
  isPlayingSeletor,
  videoDurationSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { setCurrentSeconds, setIsPlaying } from '@/data/video_editor/videoEditorSlice';
import type { EditorStore } from './editorStore';

/** Of the keys that step through the film. */
export const FRAMES_PER_SECOND = 30;

export const getPlayhead = (store: EditorStore) =>
  currentSecondsWithIsPlayingSeletor(store.getState());

/** A sound begins at the playhead; when the film was played to its end, with the film. */
export function getSoundStart(store: EditorStore, seconds = getPlayhead(store)) {
  return seconds < (videoDurationSeletor(store.getState()) ?? 0) ? seconds : 0;
}

export function pause({ getState, dispatch }: EditorStore) {
  if (isPlayingSeletor(getState())) dispatch(setIsPlaying(false));
}

export function togglePlaying(store: EditorStore) {
  if (isPlayingSeletor(store.getState())) pause(store);
  else store.dispatch(playVideo());
}

/** Puts the playhead somewhere, and the canvas with it. */
export function seek(store: EditorStore, seconds: number) {
  pause(store);
  const end = videoDurationSeletor(store.getState()) ?? 0;
  store.dispatch(setCurrentSeconds(Math.min(Math.max(seconds, 0), end)));
  store.dispatch(updateCanvas());
}
