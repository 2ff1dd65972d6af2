import { getTimelineLayerVisualType } from '@/data/video_editor/model/layerAcceptGroups';
import type { TimelineLayer } from '@/data/video_editor/timelineVideoRecords';
import {
  acceptTypesByTimelineLayerIdSelector,
  videoTimelineLayersSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { updateVideoConfig } from '@/data/video_editor/videoEditorSlice';
import { finishEdit, type EditorStore } from './editorStore';

export type LayerStep = 'front' | 'forward' | 'backward' | 'back';

/**
 * Layers after a step of one among those that can be seen; layers of sound keep their places. The
 * last one is drawn on top.
 */
function stepLayer(
  layers: readonly TimelineLayer[],
  layerId: string,
  step: LayerStep,
  isSeen: (layer: TimelineLayer) => boolean,
) {
  const seen = layers.filter(isSeen);
  const from = seen.findIndex(({ id }) => id === layerId);
  const last = seen.length - 1;
  const to = { front: last, forward: from + 1, backward: from - 1, back: 0 }[step];
  if (from < 0 || to === from || to < 0 || to > last) return null;
  seen.splice(to, 0, ...seen.splice(from, 1));
  return layers.map(layer => (isSeen(layer) ? seen.shift()! : layer));
}

/** An item is drawn with its layer: both come forward, or go back. */
export function moveLayer(store: EditorStore, itemId: string, step: LayerStep) {
  const state = store.getState();
  const accepted = acceptTypesByTimelineLayerIdSelector(state);
  const layers = videoTimelineLayersSeletor(state) ?? [];
  const own = layers.find(({ timeline }) => timeline.includes(itemId));
  const timelineLayers =
    own &&
    stepLayer(
      layers,
      own.id,
      step,
      ({ id }) => getTimelineLayerVisualType(accepted[id] ?? []) === 'visual',
    );
  if (!timelineLayers) return;
  store.dispatch(updateVideoConfig({ timelineLayers }));
  finishEdit(store);
}
