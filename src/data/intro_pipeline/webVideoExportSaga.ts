import { call, delay, put, type SagaGenerator, select, spawn } from 'typed-redux-saga';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import { getErrorMessage } from '@/core/errors/describeError';
import { failureOf } from '@/core/errors/failureOf';
import { reported } from '@/core/workflows/reported';
import { writeError } from '@/core/tracking/consoleLines';
import { setIntroTask } from '@/data/content/open_vesk/createVeskActions';
import type {
  OrderedFilm,
  TimelineVideo,
  VideoUsage,
} from '@/data/video_editor/timelineVideoRecords';
import { downloadImage } from '@/data/uploads/media_files/downloadImage';
import {
  prepareS3SinglePartUploadDetails,
  type S3SinglePartUploadDetails,
} from '@/data/uploads/uploader/prepareS3SinglePartUploadDetails';
import { noteFilm, sendInTurn } from '@/data/video_editor/lifecycle/sendInTurn';
import { getVideoContent } from '@/data/video_editor/lifecycle/videoContent';
import { videoSeletor } from '@/data/video_editor/videoEditorSelectors';
import { setUsedIn } from '@/data/video_editor/videoEditorSlice';
import {
  createExportedVideoService,
  type ExportedVideo,
  getExportedVideoService,
} from '@/data/video_editor/videoServices';
import { type IntroPipelineState, isCurrentRun } from './pipeline/introPipelineState';
import { prepareVeskSaga } from './pipeline/prepareVeskSaga';
import { report, reportError } from './pipeline/runRecords';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { processThumbnailSaga } from './processThumbnailSaga';
import { followVideo } from './tracking/followSagas';
import { setVeskIntroSection } from './uploads/setVeskIntroSection';
import { retried } from '@/core/workflows/retried';

const POLL_PAUSE_MS = 1000;
/** A video that takes longer than this many polls will not come any more. */
const MOST_POLLS = 30 * 60;

/**
 * The road of a timeline video: the server renders it straight into a slot of the storage, from where
 * on it is an uploaded video like any other. A film that was ordered before is only waited for.
 */
export function* webVideoExportSaga(
  run: IntroPipelineState,
  video: TimelineVideo | null,
): SagaGenerator<void> {
  if (!video?.id) throw new Error('There is no timeline video to export');
  yield* report(run, 'webVideoExportSaga');
  yield* call(prepareVeskSaga, run);
  run.film ??= yield* call(orderFilm, run, video);
  yield* call(takeTask, run, run.film.taskId);
  const { thumbnail } = yield* call(waitUntilRendered, run, run.film);

  // First: once the film is in its vesk, no other page would bring the cover.
  if (thumbnail) yield* call(processExportedVideoThumbnail, run, thumbnail.url);
  yield* call(setVeskIntroSection, run);
  yield* call(followVideo, run);
}

function* orderFilm(run: IntroPipelineState, video: TimelineVideo): SagaGenerator<OrderedFilm> {
  const usage: VideoUsage = { type: 'VESK_INTRO', id: run.veskId! };
  const {
    config: { film: _, ...config },
    assetIds,
  } = getVideoContent(video);
  yield* call(noteUsage, video, usage);

  const slot = yield* call(openSlot, run);
  const exportedVideo: Omit<ExportedVideo, 'id'> = {
    config,
    videoId: video.id!,
    storage: storageOf(slot),
    assetIds,
    usedIn: [usage],
    orgId: run.organizationId,
    creatorId: (yield* select(userIdSelector)) ?? 0,
    exportStatus: 'PENDING',
  };
  // Ordered twice, it is rendered into the same slot: only one film comes of it.
  const { data } = yield* retried(() => createExportedVideoService({ exportedVideo }));
  const { veskId, introBefore, coverBefore } = run;
  const film = { exportId: data.exportedVideo.id, taskId: slot.task_id, veskId: veskId! };
  yield* spawn(noteFilmSaga, video.id!, { ...film, introBefore, coverBefore });
  return film;
}

export const noteFilmSaga = reported('noteFilmSaga', function* (id: string, film: OrderedFilm) {
  yield* retried(() => noteFilm(id, film));
});

/** The timeline video knows the vesks that it is used in, whatever becomes of this export. */
function* noteUsage(video: TimelineVideo, usage: VideoUsage) {
  const isUse = (each: VideoUsage) => each.type === usage.type && each.id === usage.id;
  if (video.usedIn.some(isUse)) return;
  const usedIn = [...video.usedIn, usage];
  // The creator may have gone on to another one.
  if ((yield* select(videoSeletor))?.id === video.id) yield* put(setUsedIn(usedIn));
  const update = getVideoContent({ ...video, usedIn });
  yield* retried(() => sendInTurn({ filters: { id: video.id! }, update }));
}

/** Nothing is uploaded to it from here: its name alone counts. */
function* openSlot(run: IntroPipelineState): SagaGenerator<S3SinglePartUploadDetails> {
  const { s3UploadDetails } = yield* call(prepareS3SinglePartUploadDetails, {
    file: new File([], 'video.mp4', { type: 'video/mp4' }),
    processId: run.processId,
    orgId: run.organizationId,
    endpoint: '/s3_upload_url/',
  });
  return s3UploadDetails;
}

function* takeTask(run: IntroPipelineState, taskId: string) {
  run.taskId = taskId;
  run.trackingOptions.task_id = taskId;
  if (yield* isCurrentRun(run)) yield* put(setIntroTask(taskId));
}

function storageOf(slot: S3SinglePartUploadDetails): ExportedVideo['storage'] {
  const { key } = slot.fields;
  return {
    type: 's3',
    url: `${slot.url.replace(/\/$/, '')}/${key}`,
    bucket: new URL(slot.url).hostname.split('.')[0],
    key,
    taskId: slot.task_id,
    s3UploadDetails: slot,
  };
}

function* waitUntilRendered(
  run: IntroPipelineState,
  { exportId }: OrderedFilm,
): SagaGenerator<ExportedVideo> {
  for (let poll = 0; poll < MOST_POLLS; poll += 1) {
    yield* delay(POLL_PAUSE_MS);
    let exportedVideo: ExportedVideo | undefined;
    try {
      ({ exportedVideo } = (yield* call(getExportedVideoService, exportId)).data);
    } catch (error) {
      writeError('webVideoExportSaga: getExportedVideoService error', getErrorMessage(error));
      // Another try orders it anew.
      if (failureOf(error) === 'gone') {
        run.film = undefined;
        break;
      }
    }
    if (exportedVideo?.exportStatus === 'DONE') return exportedVideo;
    if (exportedVideo?.exportStatus === 'FAILED') {
      run.isFilmBroken = true;
      break;
    }
  }
  throw new Error('The timeline video could not be rendered');
}

function* processExportedVideoThumbnail(run: IntroPipelineState, url: string) {
  try {
    const { address: thumbnail } = yield* retried(() => downloadImage(url));
    if (!(yield* call(processThumbnailSaga, run, { thumbnail }))) yield* call(tellFailure);
  } catch (error) {
    yield* reportError(run, 'processExportedVideoThumbnail: error', error);
  }
}
