import { call, put, select } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import {
  setIntroMediaProcessingStatus,
  setIntroTask,
  setIntroVideoMediaUri,
  type setVeskIntroUploading,
} from '@/data/content/open_vesk/createVeskActions';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { isIntroRun } from '@/data/content/saving/introRun';
import { storeSection } from '@/data/content/saving/storeSection';
import { editVeskIntro } from '@/data/content/vesks/veskApi';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { isIntroWanted, isVeskLeft, noteIntro } from './isIntroWanted';

const { INACTIVE, PROCESSING, SUCCESS, ERROR } = EIntroMediaProcessingStatus;

/**
 * Uploads the intro video of a quiz. A vesk that exists gets the video even when the creator has
 * left it by then; the edit state changes only for the intro that is still being worked on.
 */
export function* uploadQuizIntroSaga({ payload }: ReturnType<typeof setVeskIntroUploading>) {
  const { uploadVideo, isEditMode, onSuccess, onError } = payload;
  const veskId = payload.veskId ?? null;
  const note = yield* call(noteIntro);
  const details = { vesk_id: String(veskId), is_edit_mode: isEditMode };
  try {
    yield* put(log({ event: 'upload_video_start', data: details }));
    const started = { all: PROCESSING, s3: PROCESSING, original: INACTIVE };
    yield* put(setIntroMediaProcessingStatus({ veskId, ...started }));
    const upload = yield* call(uploadVideo);
    if (!upload) throw new Error('No video was chosen');

    if (veskId) {
      if (!(yield* call(isIntroWanted, veskId, note))) return;
      const { data } = yield* call(editVeskIntro, veskId, { task_id: upload.taskId });
      yield* call(storeSection, veskId, data);
    }
    if (!(yield* select(isIntroRun(note.introRun)))) return;
    if (isEditMode) yield* put(setIntroVideoMediaUri(upload.mediaUri));
    yield* put(setIntroTask(upload.taskId));
    const ended = { all: SUCCESS, s3: SUCCESS, original: SUCCESS };
    yield* put(setIntroMediaProcessingStatus({ veskId, ...ended }));
    onSuccess?.();
    yield* put(log({ event: 'upload_video_success', data: details }));
  } catch (error) {
    yield* put(logError({ event: 'upload_video_failed', data: details, error }));
    if (yield* select(isIntroRun(note.introRun))) {
      yield* put(setIntroMediaProcessingStatus({ veskId, all: ERROR, s3: ERROR }));
      onError?.();
    } else if (veskId && (yield* call(isVeskLeft, note))) {
      yield* call(tellFailure, error);
    }
  }
}
