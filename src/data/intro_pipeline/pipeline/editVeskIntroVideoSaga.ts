import {
  call,
  cancel,
  fork,
  join,
  put,
  select,
  take,
  type FixedTask,
  type SagaGenerator,
} from 'typed-redux-saga';
import { currentFlowSelector } from '@/core/activity/appActivitySelectors';
import { setCurrentFlow } from '@/core/activity/appActivitySlice';
import { getIsFeatureEnabledForCurrentState } from '@/core/flags/featureFlags';
import {
  setIntroVideoMediaUri,
  setVeskIntroDuration,
} from '@/data/content/open_vesk/createVeskActions';
import { introMediaDurationSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { processThumbnailSaga } from '@/data/intro_pipeline/processThumbnailSaga';
import { followSound, followVideo } from '@/data/intro_pipeline/tracking/followSagas';
import { setVeskIntroSection } from '@/data/intro_pipeline/uploads/setVeskIntroSection';
import { uploadAudioSaga, uploadVideoSaga } from '@/data/intro_pipeline/uploads/uploadSagas';
import { isWeb } from '@/platform/os';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { exportAudioSaga, exportVideoSaga } from './exportSagas';
import { isCurrentRun, type IntroPipelineState, type IntroVideo } from './introPipelineState';
import { prepareVeskSaga } from './prepareVeskSaga';
import { report } from './runRecords';

/**
 * The road of an intro video to the server. What runs beside it is forked and ends with it; a step
 * that fails ends them all. Nothing here asks whether the creator is still there: the vesk gets its
 * intro in any case, and only `isCurrentRun` may touch the screen.
 */
export function* editVeskIntroVideoSaga(
  run: IntroPipelineState,
  video: IntroVideo,
): SagaGenerator<void> {
  const isReplacement = run.introBefore !== '';
  // The first file that arrives becomes the intro: sound alone must not take the place of a film.
  const withSound = !isWeb && !isReplacement && getIsFeatureEnabledForCurrentState('aiWithAudio');
  if (!withSound) run.audioUri = undefined;
  const { file, thumbnail, withThumbnailUpdate } = video;
  const given = {
    file: Boolean(file),
    thumbnail: Boolean(thumbnail),
    withThumbnailUpdate: Boolean(withThumbnailUpdate),
  };
  const { duration: videoDuration, size: videoFileSize } = run.videoMeta;
  const metrics = { videoDuration, videoFileSize };
  yield* report(run, 'editVeskIntroVideoSaga', { data: given, metrics });

  const measuring = yield* fork(waitAndSetVideoDuration, run);
  const vesk = yield* fork(prepareVeskSaga, run, video.inQuiz);

  const isExported = Boolean(run.videoUri ?? file);
  const flags = { isWeb, isAiWithAudioEnabled: withSound };
  yield* report(run, 'editVeskIntroVideoSaga: exportAudioSaga?', { data: flags });
  if (withSound && !isExported && !run.audioUri) yield* call(exportAudioSaga, run);
  yield* report(run, 'editVeskIntroVideoSaga: uploadAudioSaga?', { data: flags });
  yield* report(run, 'editVeskIntroVideoSaga: exportVideoSaga?', { data: { isWeb } });
  // The video is exported while the sound goes up.
  const exporting = isExported ? undefined : yield* fork(exportVideoSaga, run);
  if (run.audioUri) yield* call(uploadAudioSaga, run);
  const sound = run.taskId ? yield* fork(takeSound, run, vesk) : undefined;

  if (exporting) yield* join(exporting);
  if (run.videoUri && !isReplacement && (yield* isCurrentRun(run))) {
    yield* put(setIntroVideoMediaUri(run.videoUri));
  }
  // A cover goes ahead of the first video only: the one that a vesk has stays with its film.
  const covering =
    withThumbnailUpdate === true && !isReplacement
      ? yield* fork(processThumbnailSaga, run, video, vesk)
      : undefined;

  yield* call(uploadVideoSaga, run, file);
  if (yield* isCurrentRun(run)) yield* call(noteUpload);
  if (sound) yield* join(sound);
  else yield* call(attach, run, vesk);
  yield* call(followVideo, run);
  // Whatever kept the picture back, the film has come through since.
  const isCovered = covering !== undefined && (yield* join(covering));
  if (!isCovered && (yield* call(async () => withThumbnailUpdate))) {
    if (!(yield* call(processThumbnailSaga, run, video, vesk))) yield* call(tellFailure);
  }
  yield* cancel(measuring);
  yield* report(run, 'editVeskIntroVideoSaga: done');
}

/** The first file that arrives makes the task the vesk's intro. */
function* attach(run: IntroPipelineState, vesk: FixedTask<void>) {
  yield* join(vesk);
  yield* call(setVeskIntroSection, run);
}

function* takeSound(run: IntroPipelineState, vesk: FixedTask<void>) {
  yield* call(attach, run, vesk);
  yield* call(followSound, run);
}

/** After a restart nobody has to be asked for this video any more. */
function* noteUpload() {
  if (yield* select(currentFlowSelector)) {
    yield* put(setCurrentFlow({ videoUploadedToS3: true }));
  }
}

/** The length of the video, for the records alone. The player of the intro step may tell it late. */
function* waitAndSetVideoDuration(run: IntroPipelineState): SagaGenerator<void> {
  const start = Date.now();
  while (!run.videoMeta.duration && (yield* isCurrentRun(run))) {
    run.videoMeta.duration = (yield* select(introMediaDurationSelector)) ?? undefined;
    if (!run.videoMeta.duration) yield* take(setVeskIntroDuration);
  }
  const metrics = { videoDuration: run.videoMeta.duration };
  const data = { waitTs: Date.now() - start };
  yield* report(run, 'waitAndSetVideoDuration: set video duration', { data, metrics });
}
