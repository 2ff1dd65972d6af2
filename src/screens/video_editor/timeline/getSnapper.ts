import { timelineSnapSelector, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import type { EditorStore } from '../edits/editorStore';
import { getPlayhead } from '../edits/playback';
import { getSnapTargets, snapEdges } from './snapping';

/** For one gesture: the targets are those of its beginning. */
export function getSnapper(store: EditorStore, movedIds: readonly string[], scale: number) {
  const config = videoConfigSeletor(store.getState());
  const isOn = timelineSnapSelector(store.getState()) !== false;
  const targets = config && isOn ? getSnapTargets(config, movedIds, getPlayhead(store)) : [];
  return (edges: readonly number[]) => snapEdges(edges, targets, scale);
}
