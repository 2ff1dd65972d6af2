import { timelineItemSeletor } from '@/data/video_editor/videoEditorSelectors';
import type { EditorStore } from '../edits/editorStore';
import { pause } from '../edits/playback';
import { showItem } from '../edits/showItem';
import { editedTextId } from './canvasState';

/** Begins to write in an item on the canvas, when it is a text. */
export function writeInText(store: EditorStore, id: string | undefined) {
  if (!id || timelineItemSeletor(id)(store.getState())?.type !== 'text') return;
  pause(store);
  showItem(store, id);
  editedTextId.set(id);
}
