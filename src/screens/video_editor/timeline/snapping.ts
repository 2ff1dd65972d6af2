import type { TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import { timelineSnapSelector, videoConfigSeletor } from '@/data/video_editor/videoEditorSelectors';
import type { EditorStore } from '../edits/editorStore';
import { getPlayhead } from '../edits/playback';

/** How near an edge has to come, in pixels. */
const REACH = 10;

/** Where edges hold: the start, the playhead, and those of all items on the layers but the moved ones. */
export function getSnapTargets(
  { timelineLayers, itemsMap }: TimelineVideoConfig,
  movedIds: readonly string[],
  playhead: number,
): number[] {
  const others = timelineLayers
    .flatMap(({ timeline }) => timeline)
    .filter(id => !movedIds.includes(id) && Object.hasOwn(itemsMap, id));
  return [0, playhead, ...others.flatMap(id => [itemsMap[id].start, itemsMap[id].end])];
}

interface Snap {
  /** Added to what is moved. */
  by: number;
  /** Where it then holds; null when nothing is near. */
  at: number | null;
}

/** Brings the nearest of some edges to a target within reach. */
export function snapEdges(
  edges: readonly number[],
  targets: readonly number[],
  scale: number,
): Snap {
  let nearest: Snap = { by: 0, at: null };
  let distance = REACH / scale;
  for (const edge of edges) {
    for (const target of targets) {
      if (Math.abs(target - edge) > distance) continue;
      distance = Math.abs(target - edge);
      nearest = { by: target - edge, at: target };
    }
  }
  return nearest;
}

/** For one gesture: the targets are those of its beginning. */
export function getSnapper(store: EditorStore, movedIds: readonly string[], scale: number) {
  const config = videoConfigSeletor(store.getState());
  const isOn = timelineSnapSelector(store.getState()) !== false;
  const targets = config && isOn ? getSnapTargets(config, movedIds, getPlayhead(store)) : [];
  return (edges: readonly number[]) => snapEdges(edges, targets, scale);
}
