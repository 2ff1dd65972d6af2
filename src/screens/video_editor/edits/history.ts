import { saveVideo } from '@/data/video_editor/videoEditorActions';
import { redo, undo } from '@/data/video_editor/videoEditorSlice';
import type { EditorStore } from './editorStore';

export function stepBack({ getState, dispatch }: EditorStore) {
  if (getState().videoEditor.undoStack.length === 0) return;
  dispatch(undo());
  dispatch(saveVideo({}));
}

export function stepForward({ getState, dispatch }: EditorStore) {
  if (getState().videoEditor.redoStack.length === 0) return;
  dispatch(redo());
  dispatch(saveVideo({}));
}
