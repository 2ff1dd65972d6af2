import {
  call,
  cancel,
  fork,
  put,
  spawn,
  type FixedTask,
  type SagaGenerator,
} from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { coreHost } from '@/core/host/host';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { Routes } from '@/core/routes/Routes';
import { holdUnsavedWork } from '@/core/unsaved_work/unsavedWork';
import { holdLock } from '@/platform/page/tabLock';
import { askBeforeLeaving } from '@/platform/page/askBeforeLeaving';
import { switchChoicesOn } from '../keptChoices';
import { forgetUpload, noteBrokenFilm } from '../uploads/lostUploads';
import { setUploadShare } from '../uploads/uploadShares';
import { noteFilmSaga, webVideoExportSaga } from '../webVideoExportSaga';
import { editVeskIntroVideoSaga } from './editVeskIntroVideoSaga';
import { isOnScreen } from '../suggestions/suggestionStage';
import { isCurrentRun, type IntroPipelineState, type IntroVideo } from './introPipelineState';
import { retryIntroVideo } from './introVideoActions';
import { reportError, setStages } from './runRecords';

const { ERROR } = EIntroMediaProcessingStatus;

export interface IntroRun {
  state: IntroPipelineState;
  video: IntroVideo;
  /** Absent once it has failed: the video then waits for another try. */
  task?: FixedTask<void>;
}

/** The videos on their way to the server, at most one for each vesk. */
const runs = new Set<IntroRun>();

export const findRun = (isMeant: (run: IntroRun) => boolean) => [...runs].find(isMeant);
export const forgetRuns = () => runs.clear();

/** What has become of the film of the timeline editor. A broken one can't be made as it is. */
export function filmStateOf(veskNumber: number) {
  const state = findRun(each => each.state.veskNumber === veskNumber)?.state;
  if (!state?.videoId) return undefined;
  return state.isFilmBroken ? 'broken' : 'refused';
}

export function* startRun(state: IntroPipelineState, video: IntroVideo): SagaGenerator<void> {
  const run: IntroRun = { state, video };
  runs.add(run);
  run.task = yield* fork(untilSignOut('editVeskIntroVideoSaga', work), run);
}

/** Their vesks get another intro, or none: what is on its way for them is given up. */
export function* endRuns(isMeant: (run: IntroRun) => boolean): SagaGenerator<void> {
  for (const run of [...runs].filter(isMeant)) {
    runs.delete(run);
    yield* call(settle, run.state);
    if (run.task) yield* cancel(run.task);
  }
}

/** It has arrived, or is wanted no longer: nobody has to bring it any more. */
export function* settle({ veskId, videoId, film }: IntroPipelineState) {
  if (veskId) forgetUpload(veskId);
  if (videoId && film) yield* spawn(noteFilmSaga, videoId, film);
}

function* work(run: IntroRun): SagaGenerator<void> {
  // The server makes a film to its end, and the next page takes it up.
  const isCutOff = () => !run.state.film;
  const stopAsking = askBeforeLeaving(isCutOff);
  const letGo = holdUnsavedWork({
    getParts: () => (isCutOff() ? ['upload'] : []),
    isOfSession: true,
  });
  const unlock = holdLock(run.state.processId);
  setUploadShare(run.state, {});
  try {
    const { state, video } = run;
    if (video.timelineVideo === undefined) yield* call(editVeskIntroVideoSaga, state, video);
    else yield* call(webVideoExportSaga, state, video.timelineVideo);
    runs.delete(run);
    yield* call(settle, state);
    if (state.veskId) yield* spawn(untilSignOut('switchChoicesOn', switchChoicesOn), state.veskId);
  } catch (error) {
    yield* call(fail, run, error);
  } finally {
    stopAsking();
    letGo();
    unlock();
    setUploadShare(run.state, null);
  }
}

/** They say themselves what has become of the video in front, and offer another try. */
const WAITING_SCREENS = [
  Routes.CreateVeskStack.AIExpectationFirst,
  Routes.CreateVeskStack.AIExpectationSecond,
];

/** Whatever has failed, no screen may wait any longer, and the creator can try again from anywhere. */
function* fail(run: IntroRun, error: unknown) {
  const { state } = run;
  run.task = undefined;
  // What the editor has exported by now need not be exported again.
  const { audioUri, videoUri, videoId, film } = state;
  run.video = { ...run.video, audioUri, videoUri, film };
  if (state.isFilmBroken && videoId && film) {
    run.video.film = undefined;
    noteBrokenFilm(film.veskId);
    yield* spawn(noteFilmSaga, videoId, film);
  }
  yield* reportError(state, 'editVeskIntroVideoSaga: failed', error);
  yield* setStages(state, { all: ERROR, s3: ERROR });
  if (WAITING_SCREENS.some(isOnScreen) && (yield* isCurrentRun(state))) return;
  const onRetry = () => coreHost().dispatch(retryIntroVideo(state.processId));
  yield* put(displayAppModal({ type: EAppModalStackItemType.UPLOAD_ERROR, data: { onRetry } }));
}
