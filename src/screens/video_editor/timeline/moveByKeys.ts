import { moveItems } from '@/data/video_editor/edits/moveItems';
import { updateVideoDuration } from '@/data/video_editor/videoEditorActions';
import {
  acceptTypesByTimelineLayerIdSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import type { EditorStore } from '../edits/editorStore';
import { finishRepeatedEdit } from '../edits/finishRepeatedEdit';
import { applyConfig } from '../edits/groups';
import { getSelection } from '../edits/selection';

/** Moves what is selected along the timeline, as far as there is room. */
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
  const moved = moveItems(config, accepted, ids, way);
  if (moved === config) return;
  applyConfig(store, moved);
  store.dispatch(updateVideoDuration());
  finishRepeatedEdit(store, what);
}
