import { canvasItemsSeletor, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import { updateTimelineItem } from '@/data/video_editor/videoEditorSlice';
import type { EditorStore } from '../edits/editorStore';
import { finishRepeatedEdit } from '../edits/finishRepeatedEdit';
import { getSelection } from '../edits/selection';
import { turn } from './drag/geometry';
import { fitToBox } from './itemBox';
import { findOnScreen } from './selectedItems';

/** Of one press, in pixels of the frame. */
const STEP = 10;

/** Moves what is selected by a small step, for hands that have no mouse. */
export function nudgeSelection(store: EditorStore, across: number, down: number) {
  const state = store.getState();
  const config = videoConfigSeletor(state);
  if (!config) return;
  const placed = findOnScreen(getSelection(store), canvasItemsSeletor(state), config);
  for (const { item, box, space } of placed) {
    const arm = turn({ x: across * STEP, y: down * STEP }, -space.rotation);
    const moved = { ...box, x: box.x + arm.x / space.scale, y: box.y + arm.y / space.scale };
    const look = fitToBox(item, box, moved, config.resolution);
    store.dispatch(updateTimelineItem({ id: item.id, ...look }));
  }
  if (placed.length > 0) finishRepeatedEdit(store, 'nudge');
}
