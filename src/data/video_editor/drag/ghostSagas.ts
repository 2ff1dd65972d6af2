import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import type { LayerDisplayItem } from '@/data/video_editor/editorRecords';
import { getTimelineLayerVisualType } from '@/data/video_editor/model/layerAcceptGroups';
import { takeOffLayers } from '@/data/video_editor/placement/layers';
import type { AcceptTypes } from '@/data/video_editor/placement/placeItem';
import {
  keepPlacedSaga,
  updateTimelineMetaSaga,
} from '@/data/video_editor/placement/placementSagas';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import type {
  resetGhostTimelineLayerPrevState,
  timelineGhostItemHoverTimelineLayer,
} from '@/data/video_editor/videoEditorActions';
import { getState, timelineItemSeletor } from '@/data/video_editor/videoEditorSelectors';
import {
  setGhostTimelineItemMeta,
  setGhostTimelineLayerPrevState,
  updateVideoConfig,
} from '@/data/video_editor/videoEditorSlice';
import { hoverLayer, restoreGhostLayer } from './hoverGhost';

export function* timelineGhostItemHoverTimelineLayerSaga({
  payload,
}: Pick<ReturnType<typeof timelineGhostItemHoverTimelineLayer>, 'payload'>): SagaGenerator<void> {
  const { newGhostTimelineItemMeta: ghost, mouseSeconds, hoverLayerDisplayItem: over } = payload;
  const state = yield* select(getState);
  const { ghostTimelineItemMeta, ghostTimelineLayerPrevState, acceptTypesByTimelineLayerId } =
    state;
  const { timelineItemId } = ghostTimelineItemMeta ?? ghost;
  const timelineItem = yield* select(timelineItemSeletor(timelineItemId));
  const config = state.video.data?.config;
  if (!config || !timelineItem || !over) return;
  if (!isTaken(timelineItem, over, acceptTypesByTimelineLayerId)) return;

  yield* put(setGhostTimelineItemMeta(ghost));
  if (over.type === 'placeholder') {
    // Off the timeline until it is dropped.
    const restored = restoreGhostLayer(config, ghostTimelineLayerPrevState);
    yield* call(keepRestoredSaga, config, takeOffLayers(restored, [timelineItemId]));
    return;
  }
  const hovered = hoverLayer(config, acceptTypesByTimelineLayerId, {
    timelineItem,
    hoverLayerId: over.layer.id,
    start: ghost.seconds,
    mouseSeconds,
    prevState: ghostTimelineLayerPrevState,
  });
  if (!hovered) return;
  yield* call(keepPlacedSaga, hovered.placed);
  if (hovered.prevState !== ghostTimelineLayerPrevState) {
    yield* put(setGhostTimelineLayerPrevState(hovered.prevState));
  }
}

const isTaken = ({ type }: TimelineItem, over: LayerDisplayItem, acceptTypes: AcceptTypes) =>
  over.type === 'placeholder'
    ? over.accept.includes(getTimelineLayerVisualType([type]))
    : Boolean(acceptTypes[over.layer.id]?.includes(type));

function* keepRestoredSaga(
  config: TimelineVideoConfig,
  restored: TimelineVideoConfig,
): SagaGenerator<void> {
  if (restored === config) return;
  const { timelineLayers, itemsMap } = restored;
  yield* put(updateVideoConfig({ timelineLayers, itemsMap }));
  yield* call(updateTimelineMetaSaga);
  yield* put(setGhostTimelineLayerPrevState(null));
}

export function* resetGhostTimelineLayerPrevStateSaga({
  payload,
}: Partial<ReturnType<typeof resetGhostTimelineLayerPrevState>>): SagaGenerator<void> {
  const { video, ghostTimelineLayerPrevState } = yield* select(getState);
  const config = video.data?.config;
  if (config) {
    const restored = restoreGhostLayer(config, ghostTimelineLayerPrevState);
    yield* call(keepRestoredSaga, config, restored);
  }
  if (payload) yield* call(timelineGhostItemHoverTimelineLayerSaga, { payload });
}
