import { moveItems } from '@/data/video_editor/edits/moveItems';
import { swapWithNext } from '@/data/video_editor/edits/swapWithNext';
import {
  acceptTypesByTimelineLayerIdSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import type { EditorStore } from '../edits/editorStore';
import { finishRepeatedEdit } from '../edits/finishRepeatedEdit';
import { applyConfig } from '../edits/groups';
import { getSelection } from '../edits/selection';
import { showItem } from '../edits/showItem';

/** Moves what is selected along the timeline. */
export const moveInTime = (store: EditorStore, seconds: number) =>
  move(store, 'moveInTime', { seconds, layers: 0 });

/** Moves what is selected to the next layers, or to new ones. */
export const moveToLayer = (store: EditorStore, way: 'up' | 'down') =>
  move(store, 'moveToLayer', { layers: way === 'up' ? 1 : -1 });

function move(store: EditorStore, what: string, way: Parameters<typeof moveItems>[3]) {
  const config = videoConfigSeletor(store.getState());
  const ids = getSelection(store);
  if (!config || ids.length === 0) return;
  const accepted = acceptTypesByTimelineLayerIdSelector(store.getState());
  let moved = moveItems(config, accepted, ids, way);
  const { seconds = 0 } = way;
  const [id] = ids;
  // Where there is no room, a clip goes past its neighbour.
  const isStuck = seconds !== 0 && moved.itemsMap[id].start === config.itemsMap[id].start;
  if (isStuck && ids.length === 1) moved = swapWithNext(config, id, seconds < 0 ? 'left' : 'right');
  if (moved === config || (isStuck && ids.length > 1)) return;
  applyConfig(store, moved);
  finishRepeatedEdit(store, what);
  showItem(store, id);
}
