import { shiftItems } from '@/data/video_editor/edits/shiftItems';
import { isOverlapping } from '@/data/video_editor/placement/freeRoom';
import {
  addToTimeline,
  refreshCanvas,
  removeEmptyTimelineLayers,
  removeTimelineItem,
  updateVideoDuration,
} from '@/data/video_editor/videoEditorActions';
import {
  acceptTypesByTimelineLayerIdSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { updateVideoConfig } from '@/data/video_editor/videoEditorSlice';
import { getTimelineLayerVisualType } from '@/data/video_editor/model/layerAcceptGroups';
import type { EditorStore } from '../edits/editorStore';
import { finishRepeatedEdit } from '../edits/finishRepeatedEdit';
import { pause } from '../edits/playback';
import { getSelection } from '../edits/selection';

/** Moves what is selected along the timeline, as far as there is room. */
export function moveInTime(store: EditorStore, seconds: number) {
  const config = videoConfigSeletor(store.getState());
  const ids = getSelection(store);
  if (!config || ids.length === 0) return;
  pause(store);
  store.dispatch(updateVideoConfig({ itemsMap: shiftItems(config, ids, seconds) }));
  store.dispatch(updateVideoDuration());
  store.dispatch(refreshCanvas());
  finishRepeatedEdit(store, 'moveInTime');
}

/** Onto the next layer when that takes the item and is free at its time, else onto a new one behind it. */
export function moveToLayer(store: EditorStore, way: 'up' | 'down') {
  const state = store.getState();
  const config = videoConfigSeletor(state);
  const accepted = acceptTypesByTimelineLayerIdSelector(state);
  const id = getSelection(store).at(-1);
  const own = config?.timelineLayers.findIndex(({ timeline }) => timeline.includes(id ?? '')) ?? -1;
  if (!config || !id || own < 0) return;
  const item = config.itemsMap[id];
  const next = config.timelineLayers[own + (way === 'up' ? 1 : -1)];
  const kindOf = (layerId: string) => getTimelineLayerVisualType(accepted[layerId] ?? []);
  const isAlone = config.timelineLayers[own].timeline.length === 1;
  const isInReach = next && kindOf(next.id) === getTimelineLayerVisualType([item.type]);
  // At the edge it gets a layer of its own, unless it has one.
  if (!isInReach && isAlone) return;
  const { start, end } = item;
  const isFree =
    isInReach &&
    accepted[next.id]?.includes(item.type) &&
    !isOverlapping(config, { timelineLayerId: next.id, start, end });
  const neighbour = isInReach ? next.id : config.timelineLayers[own].id;
  const place = way === 'up' ? { afterLayerId: neighbour } : { beforeLayerId: neighbour };

  pause(store);
  store.dispatch(removeTimelineItem({ timelineItemId: id, fromTimeline: true }));
  store.dispatch(
    addToTimeline({ timelineItem: item, start, ...(isFree ? { layerId: next.id } : place) }),
  );
  store.dispatch(removeEmptyTimelineLayers());
  store.dispatch(refreshCanvas());
  finishRepeatedEdit(store, 'moveToLayer');
}
