import type { Store } from '@reduxjs/toolkit';
import { useStore } from 'react-redux';
import { addUndo } from '@/data/video_editor/videoEditorSlice';
import { saveVideo } from '@/data/video_editor/videoEditorActions';
import type { VideoEditorState } from '@/data/video_editor/videoEditorState';

export type EditorStore = Store<{ videoEditor: VideoEditorState }>;

/** For handlers, which read the state when they run and so need not be drawn anew with it. */
export const useEditorStore = () => useStore<{ videoEditor: VideoEditorState }>();

/** Ends an edit of the creator's: one step of undo, and a save a little later. */
export function finishEdit({ dispatch }: EditorStore) {
  dispatch(addUndo({}));
  dispatch(saveVideo({}));
}
