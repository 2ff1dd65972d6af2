import { removeUndoRedoById } from '@/data/video_editor/videoEditorSlice';
import { createUuid } from '@/platform/random/createUuid';
import { finishEdit, type EditorStore } from './editorStore';

/** Between two presses of a held key there is less, in ms. */
const PAUSE = 800;

let last = { what: '', id: '', at: 0 };

/** Presses that follow each other are one step of undo: each takes the place of the one before. */
export function finishRepeatedEdit(store: EditorStore, what: string) {
  const { dispatch, getState } = store;
  const now = Date.now();
  const goesOn =
    last.what === what && now - last.at < PAUSE && getState().videoEditor.nextUndo?.id === last.id;
  last = { what, id: goesOn ? last.id : createUuid(), at: now };
  if (goesOn) dispatch(removeUndoRedoById({ id: last.id }));
  finishEdit(store, last.id);
}
