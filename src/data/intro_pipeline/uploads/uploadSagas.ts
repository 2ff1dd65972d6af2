import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { setIntroTask } from '@/data/content/open_vesk/createVeskActions';
import { EFileType } from '@/data/content/records/veskRecords';
import { uploadToS3 } from '@/data/uploads/uploader/uploadToS3';
import { videoEndpoints } from '@/data/uploads/uploader/videoEndpoints';
import type { UploadProgress, UploadRequest } from '@/data/uploads/uploader/uploadRecords';
import { durations } from '../pipeline/durations';
import { type IntroPipelineState, isCurrentRun } from '../pipeline/introPipelineState';
import { report, reportError, step } from '../pipeline/runRecords';
import { setUploadShare } from './uploadShares';

/** The first file opens the server's task, the next one joins it. */
function* uploadFileSaga(
  run: IntroPipelineState,
  what: Omit<UploadRequest, 'processId' | 'orgId'>,
): SagaGenerator<void> {
  const { processId, organizationId: orgId } = run;
  const { uri, file, endpoint, mediaType } = what;
  const data = { fileUri: uri, file: Boolean(file), endpoint, mediaType, orgId };
  yield* report(run, 'uploadFileSaga: start', { data });
  const { taskId } = yield* call(uploadToS3, { ...what, processId, orgId });
  if (run.taskId) return;
  run.taskId = taskId;
  run.trackingOptions.task_id = taskId;
  if (yield* isCurrentRun(run)) yield* put(setIntroTask(taskId));
}

/** Ahead of the video, so that the server can begin with the subtitles. The video goes on without it. */
export function* uploadAudioSaga(run: IntroPipelineState): SagaGenerator<void> {
  const start = Date.now();
  run.trackingMeta.startTs.s3_audio = start;
  yield* report(run, 'uploadAudioSaga');
  try {
    yield* call(uploadFileSaga, run, {
      uri: run.audioUri,
      endpoint: '/s3_upload_url/audio/',
      multiPartEndpoints: { preSignEndpoint: null, completeEndpoint: null },
      mediaType: EFileType.AUDIO,
    });
    const ms = Date.now() - start;
    run.trackingOptions.s3_audio_ts = ms;
    const metrics = durations('uploadAudio', ms, run.videoMeta);
    yield* report(run, 'uploadAudioSaga: done', { metrics });
  } catch (error) {
    yield* reportError(run, 'uploadAudioSaga: failed', error);
    run.audioUri = undefined;
  }
}

export function* uploadVideoSaga(run: IntroPipelineState, file?: File): SagaGenerator<void> {
  const start = Date.now();
  run.trackingMeta.startTs.s3 = start;
  yield* report(run, 'uploadVideoSaga', { data: { file: Boolean(file) } });
  let furthest = 0;
  const upload = call(uploadFileSaga, run, {
    uri: run.videoUri,
    file,
    ...videoEndpoints(run.taskId),
    mediaType: EFileType.VIDEO,
    onProgress({ sent, total }: UploadProgress) {
      const percent = total ? Math.min(99, Math.floor((100 * sent) / total)) : 0;
      const isFurther = percent > furthest;
      furthest = Math.max(furthest, percent);
      // Parts that are sent again would take the number back.
      setUploadShare(run, { percent: furthest, ...(isFurther && { isTryingAgain: false }) });
    },
    onTryAgain: () => setUploadShare(run, { isTryingAgain: true }),
  });
  try {
    yield* step(run, 'uploadVideoSaga: failed', upload);
  } finally {
    setUploadShare(run, null);
  }
  const ms = Date.now() - start;
  run.trackingOptions.s3_ts = ms;
  const metrics = durations('uploadVideo', ms, run.videoMeta);
  yield* report(run, 'uploadVideoSaga: done', { metrics });
}
