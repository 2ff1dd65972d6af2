/*
 * Opens a video in the editor in three ways: as a new one, as an existing one, or as a copy of an
 * existing one. Each runs inside reportedLoad, which logs it and turns a failure into the loading
 * error in the store. Loading and cloning share `read` and end in showVideo, which fills the store
 * first and fetches media and fonts afterwards. A new video skips showVideo, because it is on
 * screen before the server has answered.
 */
import { all, call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { loadVideoAssetsSaga } from '@/data/video_editor/assets/cache/loadVideoAssetsSaga';
import { loadTextFonts } from '@/data/video_editor/fonts/loadTextFonts';
import { itemDefaults } from '@/data/video_editor/look/getItemLook';
import { refreshCanvasSaga } from '@/data/video_editor/placement/placementSagas';
import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import {
  type cloneExistingVideo,
  type loadVideo,
  saveVideo,
} from '@/data/video_editor/videoEditorActions';
import {
  currentSecondsWithIsPlayingSeletor,
  videoConfigSeletor,
  videoSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import {
  addUndo,
  setProcessingTimelineItemState,
  setSavedVideo,
  setVideo,
  setVideoLoaded,
  setVideoLoadingError,
  updateAcceptTypesForTimelineLayersInConfig,
} from '@/data/video_editor/videoEditorSlice';
import { createVideoService } from '@/data/video_editor/videoServices';
import { createUuid } from '@/platform/random/createUuid';
import { asLeft } from './readVideo';
import { leftVideos } from './saveVideoSaga';
import { noteStoredVideo, readInTurn } from './sendInTurn';
import { dropMissingItems, getVideoContent } from './videoContent';
import { returnWaitingItems } from './waitingItems';
import { retried } from '@/core/workflows/retried';

/** The new video is in the store already, and may be edited while the server makes its record. */
export function* createVideoSaga(): SagaGenerator<void> {
  const run = { name: 'createVideoSaga', processId: createUuid() };
  yield* call(reportedLoad, run, function* () {
    const begun = yield* select(videoSeletor);
    // Without a video in the store this ends quietly, and the run still counts as done.
    if (!begun) return;
    const { id: orgId = null } = yield* select(activeOrganizationSelector);
    const creatorId = (yield* select(userSelector))?.id ?? null;
    const content = { ...getVideoContent(begun), usedIn: [], isDraft: true };
    const { video } = yield* call(create, run, { orgId, creatorId, ...content }, run.name);
    const edited = (yield* select(videoConfigSeletor)) ?? begun.config;
    // An edit replaces the config object, so comparing references is enough. Edits made during the
    // request win over the config in the server's answer.
    const isEdited = edited !== begun.config;
    const made = { ...video, config: isEdited ? edited : video.config };
    yield* put(updateAcceptTypesForTimelineLayersInConfig({ config: made.config }));
    // The server has only the content from before the request. After an edit there is thus no
    // saved version to name, and a save is asked for at the end.
    yield* put(setSavedVideo(isEdited ? null : made));
    yield* put(setVideo(made));
    yield* put(setVideoLoaded());
    yield* put(addUndo({}));
    if (isEdited) yield* put(saveVideo({}));
  });
}

export function* loadVideoSaga({
  payload: { videoId },
}: Pick<ReturnType<typeof loadVideo>, 'payload'>): SagaGenerator<void> {
  const run = { name: 'loadVideoSaga', processId: createUuid() };
  yield* call(reportedLoad, run, function* () {
    yield* call(showVideo, yield* call(read, run, videoId), run);
  });
}

export function* cloneExistingVideoSaga({
  payload: { videoId, isLook = false },
}: Pick<ReturnType<typeof cloneExistingVideo>, 'payload'>): SagaGenerator<void> {
  const run = { name: 'cloneExistingVideoSaga', processId: createUuid() };
  yield* call(reportedLoad, run, function* () {
    // The old id is dropped, as the server's answer brings the copy's own. Because `read` includes
    // changes still on their way, the copy has them, too.
    const { id: _, ...original } = yield* call(read, run, videoId);
    // It belongs to no vesk until it is finished into one.
    const copy = { ...original, usedIn: [], isDraft: !isLook, clonedFromVideoId: videoId };
    const { video } = yield* call(create, run, copy, `${run.name}: clone`);
    yield* put(log({ event: `${run.name}: video cloned`, processId: run.processId }));
    yield* call(showVideo, video, run);
  });
}

interface Run {
  name: string;
  processId: string;
}

/**
 * Nothing thrown by `load` gets past this point, so the sagas above can throw freely, as `read`
 * does for a video that doesn't exist.
 */
function* reportedLoad(run: Run, load: () => SagaGenerator<void>): SagaGenerator<void> {
  const { name, processId } = run;
  yield* put(log({ event: `${name}: start`, processId }));
  try {
    yield* call(load);
    yield* put(log({ event: `${name}: done`, processId }));
  } catch (error) {
    yield* put(logError({ event: `${name}: error`, processId, error }));
    yield* put(setVideoLoadingError(error));
  }
}

function* read({ name, processId }: Run, id: string): SagaGenerator<TimelineVideo> {
  const { data } = yield* call(readInTurn, id);
  if (!data.video) throw new Error('There is no such video');
  yield* put(log({ event: `${name}: video loaded`, processId }));
  // The server's own record is noted, before asLeft lays changes over it that the server may not
  // have yet.
  noteStoredVideo(data.video);
  return asLeft(data.video);
}

function* create({ processId }: Run, video: Omit<TimelineVideo, 'id'>, action: string) {
  const errorContext = { processId, data: { action } };
  const { data } = yield* retried(() => createVideoService({ video }), { errorContext });
  noteStoredVideo(data.video);
  return data;
}

/** Whatever of its media and fonts can't be had, the video opens. */
function* showVideo(received: TimelineVideo, { processId }: Run): SagaGenerator<void> {
  // `known` is kept for the comparison below: a config other than this one means that waiting
  // items have come back into the video.
  const known = { ...received, config: dropMissingItems(received.config) };
  const { config, steps } = returnWaitingItems(known);
  const video = { ...known, config };
  yield* put(updateAcceptTypesForTimelineLayersInConfig({ config: video.config }));
  // What has just come back may have got its file meanwhile, and no save of its own any more.
  const isSaved = !leftVideos.delete(video.id!) && config === known.config;
  yield* put(setSavedVideo(isSaved ? video : null));
  yield* put(setVideo(video));
  yield* all(steps.map(step => put(setProcessingTimelineItemState(step))));
  // It can be seen and edited while its media come.
  yield* call(refreshCanvasSaga, { payload: { seconds: 0 } });
  yield* put(addUndo({}));
  // Both run side by side, and the video counts as loaded only when both have ended.
  yield* all([
    call(loadVideoAssetsSaga, { payload: { processId } }),
    call(loadFontsSaga, { processId }),
  ]);
  yield* put(setVideoLoaded());
  // The creator may be playing it already.
  const seconds = yield* select(currentSecondsWithIsPlayingSeletor);
  yield* call(refreshCanvasSaga, { payload: { seconds } });
  yield* put(saveVideo({}));
}

function* loadFontsSaga({ processId }: { processId: string }): SagaGenerator<void> {
  // Read from the store, not from the received video, so texts added meanwhile are included. Going
  // through itemsMap instead of the layers also reaches texts inside groups.
  const items = Object.values((yield* select(videoConfigSeletor))?.itemsMap ?? {});
  const texts = items.filter(({ type }) => type === 'text');
  // The defaults come first, so they fill in only fields that the text doesn't have.
  yield* all(texts.map(text => call(loadFontsOf, { ...itemDefaults, ...text }, processId)));
}

function* loadFontsOf(text: Parameters<typeof loadTextFonts>[0], processId: string) {
  // Caught for each text on its own: an error passed on would make `all` cancel the other fonts
  // and would end the opening of the video with a loading error.
  try {
    yield* call(loadTextFonts, text);
  } catch (error) {
    const data = { error, fontFamily: text.fontFamily };
    yield* put(logError({ event: 'loadFontsSaga: error', processId, data, error }));
  }
}
