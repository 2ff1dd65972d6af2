/*
 * Connects the pure placement functions to the store. Adding an item reads the config, the
 * playhead and the file's length, has the new config worked out, then writes it and renews the
 * positions maps. Refreshing the canvas first brings the playhead back into the video, then renews
 * the maps, then works out which items are on screen. The sagas read the store again at each step,
 * so the order of their calls matters.
 */
import isEqual from 'fast-deep-equal';
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { cloudAssetSelector } from '@/data/video_editor/assets/cloudAssetsSlice';
import { timelineLayerAcceptByType } from '@/data/video_editor/model/layerAcceptGroups';
import { replacePositionsMaps } from '@/data/video_editor/model/videoEditorData';
import type { TimelineItem, TimelineVideoConfig } from '@/data/video_editor/timelineVideoRecords';
import type {
  addToTimeline,
  PlacedItem,
  refreshCanvas,
  updateTimelineMeta,
} from '@/data/video_editor/videoEditorActions';
import {
  acceptTypesByTimelineLayerIdSelector,
  canvasItemsSeletor,
  currentSecondsSeletor,
  currentSecondsWithIsPlayingSeletor,
  isPlayingSeletor,
  videoConfigSeletor,
  videoDurationSeletor,
  videoSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import {
  setAcceptTypesByTimelineLayerId,
  setCanvasItems,
  setCurrentSeconds,
  updateVideoConfig,
} from '@/data/video_editor/videoEditorSlice';
import { createUuid } from '@/platform/random/createUuid';
import { removeEmptyLayers } from './layers';
import { placeItem, type PlaceResult } from './placeItem';
import { getCanvasItemsMeta, getPositionsMapForTimelineLayers } from './positionsMaps';

export function* addToTimelineSaga({
  payload,
}: Pick<ReturnType<typeof addToTimeline>, 'payload'>): SagaGenerator<PlacedItem | undefined> {
  const config = yield* select(videoConfigSeletor);
  if (!config) return undefined;
  // The callback is kept out of the request because it may run only once the result is in the
  // store.
  const { onAddToTimeline, ...request } = payload;
  const placed = placeItem(config, yield* select(acceptTypesByTimelineLayerIdSelector), {
    ...request,
    start: request.start ?? (yield* select(currentSecondsWithIsPlayingSeletor)),
    assetSeconds: yield* call(getAssetSecondsSaga, request.timelineItem),
  });
  return yield* call(keepPlacedSaga, placed, onAddToTimeline);
}

/** Writes what a placement has made of the video. */
export function* keepPlacedSaga(
  { config, faults, ...placed }: PlaceResult,
  onAddToTimeline?: (placed: PlacedItem) => void,
): SagaGenerator<PlacedItem> {
  // Faults do not stop the placement; each is logged under a process id of its own.
  for (const { event, data } of faults) {
    const processId = createUuid();
    const videoId = (yield* select(videoSeletor))?.id;
    yield* put(logError({ event, processId, data: { videoId, ...data } }));
  }
  const { timelineItem, timelineLayer } = placed;
  const acceptTypes = timelineLayerAcceptByType[timelineItem.type];
  const known = yield* select(acceptTypesByTimelineLayerIdSelector);
  // A drag comes here in every frame, and each change is heard by all that is on the timeline.
  if (known[timelineLayer.id] !== acceptTypes) {
    const timelineLayerId = timelineLayer.id;
    yield* put(setAcceptTypesByTimelineLayerId({ timelineLayerId, acceptTypes }));
  }
  // The config has to be written first, because the next saga reads it back from the store to
  // prepare the maps. The callback comes last, when both are up to date.
  yield* put(updateVideoConfig(config));
  yield* call(updateTimelineMetaSaga);
  onAddToTimeline?.(placed);
  return placed;
}

/** Of films and sounds whose file is known. */
export function* getAssetSecondsSaga({ cloudAssetId }: Partial<TimelineItem>) {
  const asset = yield* select(cloudAssetSelector(cloudAssetId));
  const isTimed = asset?.fileType === 'video' || asset?.fileType === 'audio';
  // Null makes the placement fall back on the default length, as it does for images.
  return isTimed ? asset.fileMeta.duration : null;
}

export function* removeEmptyTimelineLayersSaga(): SagaGenerator<void> {
  const config = yield* select(videoConfigSeletor);
  if (!config) return;
  const { timelineLayers } = removeEmptyLayers(config);
  // The same array comes back when there is nothing to remove, so comparing identities is enough
  // to spare an update.
  if (timelineLayers !== config.timelineLayers) yield* put(updateVideoConfig({ timelineLayers }));
}

export function* updateTimelineMetaSaga({
  payload,
}: Partial<ReturnType<typeof updateTimelineMeta>> = {}): SagaGenerator<void> {
  // A config in the payload takes precedence over the one in the store.
  const config = payload?.videoConfig ?? (yield* select(videoConfigSeletor));
  // The function holds on to this config. Later changes of the store do not reach the maps until
  // this saga runs again.
  if (config) replacePositionsMaps(() => getPositionsMapForTimelineLayers(config));
}

export function* updateCanvasSaga({
  payload,
}: Partial<ReturnType<typeof refreshCanvas>> = {}): SagaGenerator<void> {
  const config = yield* select(videoConfigSeletor);
  // A time at or past the duration is drawn as 0.001 s before it. Items no longer count as shown
  // at their own end, so second 10 of a 10 s video would otherwise be empty; 9.999 still finds the
  // last item.
  const seconds = payload?.seconds ?? (yield* select(currentSecondsSeletor));
  const shown = yield* select(canvasItemsSeletor);
  // What stays as it was keeps its record, so that the canvas draws only the others anew.
  const items = (config ? getCanvasItemsMeta(config, shownSecond(config, seconds)) : []).map(
    item => shown.find(each => isEqual(each, item)) ?? item,
  );
  // Identity is enough here, since equal records were swapped for the shown ones above. A change
  // of order alone still counts as a change.
  const isSame =
    items.length === shown.length && items.every((item, index) => item === shown[index]);
  if (!isSame) yield* put(setCanvasItems(items));
}

/** At its very end a film still shows what came last. */
const shownSecond = ({ duration }: TimelineVideoConfig, seconds: number) =>
  seconds >= duration ? duration - 0.001 : seconds;

export function* refreshCanvasSaga(
  action: Partial<ReturnType<typeof refreshCanvas>> = {},
): SagaGenerator<void> {
  // The canvas reads the playhead when the action names no second, so it has to be corrected
  // before.
  yield* call(keepPlayheadInFilmSaga);
  yield* call(updateTimelineMetaSaga);
  yield* call(updateCanvasSaga, action);
}

/** The film may have become shorter; what is added next would stand far behind it. */
function* keepPlayheadInFilmSaga(): SagaGenerator<void> {
  const duration = yield* select(videoDurationSeletor);
  // During playback the playhead is left alone.
  if (duration === undefined || (yield* select(isPlayingSeletor))) return;
  if ((yield* select(currentSecondsSeletor)) > duration) yield* put(setCurrentSeconds(duration));
}
