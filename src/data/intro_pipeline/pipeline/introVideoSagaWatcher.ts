import { call, put, type SagaGenerator, select, spawn, takeEvery } from 'typed-redux-saga';
import { initAuthSuccess, loginSuccess, logout } from '@/data/accounts/auth/authSlice';
import { log } from '@/core/activity/appActivitySlice';
import { reported } from '@/core/workflows/reported';
import {
  clearIntroResults,
  clearVeskMedia,
  deleteVeskIntro,
  editVeskIntroMediaData,
  editVeskIntroVideo,
  setIntroMediaProcessingStatus,
  setIntroTask,
  setIntroVideoMediaUri,
  setVeskIntro,
} from '@/data/content/open_vesk/createVeskActions';
import { selectVeskIntroMedia } from '@/data/content/open_vesk/createVeskSelectors';
import { nameOfIntro } from '@/data/content/intro/nameOfIntro';
import { inactiveStages } from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { introRunSelector } from '@/data/content/intro/introRun';
import {
  deleteVesk,
  setSelectedVeskIntroVideo,
  setVeskToEdit,
} from '@/data/content/vesks/veskActions';
import {
  selectedVeskIdSelector,
  selectedVeskNumberSelector,
  selectedVeskSelector,
} from '@/data/content/vesks/veskSelectors';
import { webVideoExport } from '@/data/video_editor/videoEditorActions';
import { readVideo } from '@/data/video_editor/lifecycle/readVideo';
import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import { videoSeletor } from '@/data/video_editor/videoEditorSelectors';
import { followAgain } from '../tracking/followSagas';
import { holdChoices, resumeChoices } from '../keptChoices';
import { forgetUpload } from '../uploads/lostUploads';
import { tellUploadShares } from '../uploads/uploadShares';
import { nextEdit } from './exportSagas';
import { type IntroVideo, isCurrentRun, prepareState } from './introPipelineState';
import { endRuns, findRun, forgetRuns, type IntroRun, startRun } from './introRuns';
import { remakeFilm, retryIntroVideo } from './introVideoActions';
import { takeUpFilm, takeUpFilms } from './leftFilms';
import { setStages } from './runRecords';
import { retried } from '@/core/workflows/retried';

/** Takes intro videos to the server, and ends what is no longer wanted there. */
export function* introVideoSagaWatcher() {
  yield* takeEvery(editVeskIntroVideo, reported('editVeskIntroVideoSaga', takeVideo));
  yield* takeEvery(webVideoExport, reported('webVideoExportSaga', takeTimelineVideo));
  yield* takeEvery(remakeFilm, reported('remakeFilmSaga', remake));
  yield* takeEvery(retryIntroVideo, reported('retryIntroVideoSaga', retry));
  yield* takeEvery([editVeskIntroMediaData, deleteVeskIntro], giveWay);
  yield* takeEvery(clearVeskMedia, endRunOfNewVesk);
  yield* takeEvery(deleteVesk, ({ payload }) => endRuns(({ state }) => state.veskId === payload));
  yield* takeEvery(setVeskToEdit, reported('showIntroVideoSaga', showAgain));
  yield* takeEvery(setSelectedVeskIntroVideo, reported('takeUpFilmSaga', takeUpFilmOfOpenVesk));
  yield* takeEvery(logout, forgetRuns);
  yield* takeEvery([initAuthSuccess, loginSuccess], resume);
  yield* spawn(resume);
}

/** What a reload or a sign-out has cut off. */
function* resume() {
  yield* call(resumeChoices);
  yield* call(takeUpFilms);
}

function* isOfVeskInFront(): SagaGenerator<(run: IntroRun) => boolean> {
  const veskId = yield* select(selectedVeskIdSelector);
  const veskNumber = yield* select(selectedVeskNumberSelector);
  return ({ state }) =>
    state.veskNumber === veskNumber || (veskId !== null && state.veskId === veskId);
}

/** The creator chose another intro for the vesk in front, or none. */
function* endRunInFront(): SagaGenerator<void> {
  const isInFront = yield* isOfVeskInFront();
  if (!findRun(isInFront)) return;
  yield* call(endRuns, isInFront);
  yield* put(setIntroMediaProcessingStatus(inactiveStages));
}

/** The same for a vesk that was left: its save is tried again. */
function* giveWay({ payload: { veskId } }: { payload: { veskId?: number | null } }) {
  const inFront = yield* select(selectedVeskIdSelector);
  if (!veskId || veskId === inFront) yield* call(endRunInFront);
  else yield* call(endRuns, ({ state }: IntroRun) => state.veskId === veskId);
}

/** As long as the server has no vesk, there is no intro to delete there. */
function* endRunOfNewVesk(): SagaGenerator<void> {
  if (!(yield* select(selectedVeskIdSelector))) yield* call(endRunInFront);
}

function* takeVideo({ payload }: ReturnType<typeof editVeskIntroVideo>) {
  const { isCancel, ...video } = payload;
  yield* call(endRunInFront);
  if (isCancel) {
    yield* put(log({ event: 'editVeskIntroVideoSaga: Cancelling...', data: { isCancel } }));
    const veskId = yield* select(selectedVeskIdSelector);
    if (veskId) forgetUpload(veskId);
    yield* call(startOver);
    return;
  }
  const isExported = Boolean(video.videoUri ?? video.file);
  yield* call(begin, isExported ? video : { ...video, edit: nextEdit() });
}

function* takeTimelineVideo() {
  yield* call(beginFilm, yield* select(videoSeletor));
}

function* remake({ payload: videoId }: ReturnType<typeof remakeFilm>) {
  const veskNumber = yield* select(selectedVeskNumberSelector);
  const video = yield* retried(() => readVideo(videoId));
  if ((yield* select(selectedVeskNumberSelector)) === veskNumber) yield* call(beginFilm, video);
}

function* beginFilm(timelineVideo: TimelineVideo | null) {
  yield* call(endRunInFront);
  const videoMeta = { duration: timelineVideo?.config.duration };
  yield* call(begin, { timelineVideo, videoMeta });
}

/** Nothing works on the intro any more. The one that the vesk has stands until another has arrived. */
function* startOver() {
  const hasIntro = nameOfIntro(yield* select(selectedVeskSelector)) !== '';
  yield* put(setVeskIntro(hasIntro ? yield* select(selectVeskIntroMedia) : null));
  if (!hasIntro) yield* put(clearIntroResults());
}

/** The vesk in front gets a new intro. */
function* begin(video: IntroVideo) {
  yield* call(holdChoices);
  yield* call(startOver);
  const state = yield* call(prepareState, video);
  yield* call(setStages, state);
  yield* call(startRun, state, video);
  const { timelineVideo = null } = video;
  yield* put(setSelectedVeskIntroVideo({ video: timelineVideo, isLoading: false, error: null }));
}

/** Another device may have ordered it. */
function* takeUpFilmOfOpenVesk({ payload }: ReturnType<typeof setSelectedVeskIntroVideo>) {
  const vesk = yield* select(selectedVeskSelector);
  if (!vesk?.id || !payload.video) return;
  yield* call(takeUpFilm, vesk as VeskRecord, payload.video);
  yield* call(showRunOf, vesk.id);
}

function* showAgain({ payload }: ReturnType<typeof setVeskToEdit>) {
  yield* call(showRunOf, payload.selectedVesk.id);
}

/** A vesk that is opened again shows that its video is still on its way. */
function* showRunOf(id?: number) {
  const run = id && findRun(({ state, task }) => state.veskId === id && task !== undefined);
  if (!run || (yield* isCurrentRun(run.state))) return;
  const { state } = run;
  state.introRun = yield* select(introRunSelector);
  tellUploadShares();
  state.veskNumber = yield* select(selectedVeskNumberSelector);
  // First: whoever opens the vesk would otherwise follow the task as if its video were there.
  if (state.taskId) yield* put(setIntroTask(state.taskId));
  if (state.videoUri && !state.introBefore) {
    yield* put(setIntroVideoMediaUri(state.videoUri));
  }
  yield* call(setStages, state);
  yield* call(followAgain, state);
}

function* retry({ payload: processId }: ReturnType<typeof retryIntroVideo>) {
  const isInFront = yield* isOfVeskInFront();
  const run = findRun(each => (processId ? each.state.processId === processId : isInFront(each)));
  if (!run || run.task) return;
  yield* call(endRuns, (each: IntroRun) => each === run);
  if (isInFront(run)) {
    yield* call(begin, run.video);
    return;
  }
  // Its vesk has been left. One that was never made can't get the video any more, unless a quiz waits for it.
  if (!run.state.veskId && !run.video.inQuiz) return;
  const state = yield* call(prepareState, run.video, run.state);
  yield* call(startRun, state, run.video);
}
