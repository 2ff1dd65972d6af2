import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { cloneCloudAssetCacheForTimelineItem } from '@/data/video_editor/assets/cloudAssetsSlice';
import { retryFunctions } from '@/data/video_editor/model/videoEditorData';
import { getLayersDuration, takeOffLayers } from '@/data/video_editor/placement/layers';
import {
  addToTimelineSaga,
  getAssetSecondsSaga,
  keepPlacedSaga,
  refreshCanvasSaga,
  updateTimelineMetaSaga,
} from '@/data/video_editor/placement/placementSagas';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import type {
  clearStateForTimelineItem,
  PlacedItem,
  removeTimelineItem,
  setGeneratedSubtitlesEnabledState,
  splitTimelineItem,
  trimTimelineItemEnd,
  trimTimelineItemStart,
  updateTimelineItemLayer,
  updateTimelineItemWithCloudAssetDuration,
} from '@/data/video_editor/videoEditorActions';
import { saveVideo } from '@/data/video_editor/videoEditorActions';
import {
  acceptTypesByTimelineLayerIdSelector,
  copiedTimelineItemSelector,
  processingTimelineItemSelector,
  timelineItemSeletor,
  trimTimelineItemMetaSelector,
  videoConfigSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import {
  addUndo,
  setIsSplitMode,
  updateTimelineItem,
  updateTimelineItemInItemsMap,
  updateVideoConfig,
} from '@/data/video_editor/videoEditorSlice';
import { cloneItem } from './cloneGroup';
import { enableSubtitles } from './generatedSubtitles';
import { moveToOwnLayer } from './moveToOwnLayer';
import { splitItem } from './splitItem';
import { trimEnd, trimStart } from './trimItem';

type Taken<Creator extends (...args: never[]) => { payload: unknown }> = Pick<
  ReturnType<Creator>,
  'payload'
>;

export function* trimTimelineItemStartSaga({
  payload: { start, onTrim },
}: Taken<typeof trimTimelineItemStart>): SagaGenerator<void> {
  const item = yield* trimSaga((config, trim) => trimStart(config, { ...trim, start }));
  if (item) onTrim?.({ start: item.start });
}

export function* trimTimelineItemEndSaga({
  payload: { end, onTrim },
}: Taken<typeof trimTimelineItemEnd>): SagaGenerator<void> {
  const item = yield* trimSaga((config, trim) => trimEnd(config, { ...trim, end }));
  if (item) onTrim?.({ end: item.end });
}

type Trim = Parameters<typeof trimStart>[1];

/** Of the item that the screen has named. */
function* trimSaga(
  trim: (config: TimelineVideoConfig, of: Omit<Trim, 'start'>) => TimelineItem,
): SagaGenerator<TimelineItem | undefined> {
  const config = yield* select(videoConfigSeletor);
  const meta = yield* select(trimTimelineItemMetaSelector);
  const item = yield* select(timelineItemSeletor(meta?.timelineItemId));
  if (!config || !meta || !item) return undefined;
  const assetSeconds = yield* call(getAssetSecondsSaga, item);
  const trimmed = trim(config, { item, timelineLayerId: meta.timelineLayerId, assetSeconds });
  if (trimmed !== item) {
    yield* put(updateTimelineItemInItemsMap(trimmed));
    yield* call(refreshCanvasSaga);
  }
  return trimmed;
}

export function* splitTimelineItemSaga({
  payload: { timelineItemId, timelineLayerId, seconds },
}: Taken<typeof splitTimelineItem>): SagaGenerator<void> {
  const config = yield* select(videoConfigSeletor);
  const item = yield* select(timelineItemSeletor(timelineItemId));
  if (config && item) {
    const acceptTypes = yield* select(acceptTypesByTimelineLayerIdSelector);
    const placed = splitItem(config, acceptTypes, { item, timelineLayerId, seconds });
    if (placed) {
      yield* call(keepPlacedSaga, placed);
      yield* call(openPlayersSaga, placed.timelineItem);
    }
  }
  yield* put(setIsSplitMode(false));
}

/** New items of films and sounds need players of their own, also those within a new group. */
function* openPlayersSaga(timelineItem: TimelineItem): SagaGenerator<void> {
  yield* put(cloneCloudAssetCacheForTimelineItem({ timelineItem }));
  for (const id of timelineItem.timelineLayers?.flatMap(({ timeline }) => timeline) ?? []) {
    const child = yield* select(timelineItemSeletor(id));
    if (child) yield* call(openPlayersSaga, child);
  }
}

export function* removeTimelineItemSaga({
  payload: { timelineItemId, fromTimeline },
}: Taken<typeof removeTimelineItem>): SagaGenerator<void> {
  const config = yield* select(videoConfigSeletor);
  if (!config || !fromTimeline) return;
  const { timelineLayers } = takeOffLayers(config, [timelineItemId]);
  if (timelineLayers !== config.timelineLayers) yield* put(updateVideoConfig({ timelineLayers }));
}

export function* pasteTimelineItemSaga(): SagaGenerator<void> {
  const config = yield* select(videoConfigSeletor);
  const copied = yield* select(copiedTimelineItemSelector);
  if (!config || !copied) return;
  const { timelineItem, items } = cloneItem(config.itemsMap, copied);
  yield* put(updateVideoConfig({ itemsMap: { ...config.itemsMap, ...items } }));
  yield* call(addToTimelineSaga, { payload: { timelineItem } });
  yield* call(openPlayersSaga, timelineItem);
  yield* put(addUndo({}));
  yield* put(saveVideo({}));
}

export function* updateTimelineItemLayerSaga({
  payload: { onChangeLayer, ...item },
}: Taken<typeof updateTimelineItemLayer>): SagaGenerator<PlacedItem | undefined> {
  const config = yield* select(videoConfigSeletor);
  const acceptTypes = yield* select(acceptTypesByTimelineLayerIdSelector);
  const placed = config && moveToOwnLayer(config, acceptTypes, item);
  return placed && (yield* call(keepPlacedSaga, placed, onChangeLayer));
}

export function* updateTimelineItemWithCloudAssetDurationSaga({
  payload: { timelineItemId },
}: Taken<typeof updateTimelineItemWithCloudAssetDuration>): SagaGenerator<void> {
  const item = yield* select(timelineItemSeletor(timelineItemId));
  const seconds = item && (yield* call(getAssetSecondsSaga, item));
  if (!seconds) return;
  const { cloudAssetId, start } = item;
  yield* put(updateTimelineItem({ id: timelineItemId, cloudAssetId, end: start + seconds }));
  yield* call(updateTimelineMetaSaga);
  yield* call(updateTimelineItemLayerSaga, { payload: { timelineItemId } });
}

export function* setGeneratedSubtitlesEnabledStateSaga({
  payload: { enabled },
}: Taken<typeof setGeneratedSubtitlesEnabledState>): SagaGenerator<void> {
  const itemsMap = (yield* select(videoConfigSeletor))?.itemsMap;
  if (itemsMap) yield* put(updateVideoConfig({ itemsMap: enableSubtitles(itemsMap, enabled) }));
}

export function* updateVideoDurationSaga(): SagaGenerator<void> {
  const config = yield* select(videoConfigSeletor);
  if (!config) return;
  const duration = getLayersDuration(config);
  if (duration !== config.duration) yield* put(updateVideoConfig({ duration }));
}

export function* clearStateForTimelineItemSaga({
  payload: { timelineItemId },
}: Taken<typeof clearStateForTimelineItem>): SagaGenerator<void> {
  const step = yield* select(processingTimelineItemSelector(timelineItemId));
  if (step?.retryFunctionId) delete retryFunctions[step.retryFunctionId];
}
