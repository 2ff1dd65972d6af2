import { saveVideo } from '@/data/video_editor/videoEditorActions';
import { videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { redo, undo } from '@/data/video_editor/videoEditorSlice';
import type { VideoEditorState } from '@/data/video_editor/videoEditorState';
import type { EditorStore } from './editorStore';
import { pause } from './playback';
import { showChange } from './showChange';

type Stack = 'undoStack' | 'redoStack';

/** Not while something is recorded: it has no place in the steps yet, and would be lost. */
export const canStepSelector =
  (stack: Stack) =>
  ({ videoEditor }: { videoEditor: VideoEditorState }) =>
    videoEditor[stack].length > 0 && videoEditor.recordingTimelineItemId === null;

function step(store: EditorStore, stack: Stack, change: typeof undo | typeof redo) {
  if (!canStepSelector(stack)(store.getState())) return;
  pause(store);
  const before = videoConfigSeletor(store.getState())!;
  store.dispatch(change());
  showChange(store, before, videoConfigSeletor(store.getState())!);
  store.dispatch(saveVideo({}));
}

export const stepBack = (store: EditorStore) => step(store, 'undoStack', undo);
export const stepForward = (store: EditorStore) => step(store, 'redoStack', redo);
