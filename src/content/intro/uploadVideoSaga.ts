/*
 * Takes one intro video from the `uploadVideo` callback to the stored section. It marks the media
 * as processing, waits for the upload, links the resulting task to the vesk if the action brought
 * an id, and then updates the edit state. The intro run, the vesk number and the name of the intro
 * are read before the upload, because the later checks compare against them. Without a vesk id the
 * task goes to the edit state alone.
 */
import { call, put, select } from 'typed-redux-saga';
import { log, logError } from '@/app/core/activity/appActivitySlice';
import {
  setIntroMediaProcessingStatus,
  setIntroTask,
  setIntroVideoMediaUri,
  type setVeskIntroUploading,
} from '@/content/create_vesk/createVeskActions';
import { EIntroMediaProcessingStatus } from '@/content/create_vesk/introMediaProcessingStatus';
import { introRunSelector, isIntroRun } from '@/content/creation/introRun';
import { storeSection } from '@/content/creation/storeSection';
import { ESectionType, type VeskRecord } from '@/content/records/veskRecords';
import { editVeskIntro, fetchVesk } from '@/content/vesks/veskApi';
import { selectedVeskNumberSelector, selectedVeskSelector } from '@/content/vesks/veskSelectors';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';

const { INACTIVE, PROCESSING, SUCCESS, ERROR } = EIntroMediaProcessingStatus;

/**
 * Uploads the intro video of a quiz. A vesk that exists gets the video even when the creator has
 * left it by then, unless it has got another intro; the edit state changes only for the intro that
 * is still being worked on.
 */
export function* uploadVideoSaga({ payload }: ReturnType<typeof setVeskIntroUploading>) {
  const { uploadVideo, isEditMode, onSuccess, onError } = payload;
  const veskId = payload.veskId ?? null;
  const introRun = yield* select(introRunSelector);
  const veskNumber = yield* select(selectedVeskNumberSelector);
  const introBefore = nameOfIntro(yield* select(selectedVeskSelector));
  const details = { vesk_id: String(veskId), is_edit_mode: isEditMode };
  try {
    yield* put(log({ event: 'upload_video_start', data: details }));
    yield* put(
      setIntroMediaProcessingStatus({
        veskId,
        all: PROCESSING,
        s3: PROCESSING,
        original: INACTIVE,
      }),
    );
    const upload = yield* call(uploadVideo);
    // Lands in the catch below, so an upload that answers nothing is logged and marked as an error
    // like a failed one.
    if (!upload) throw new Error('No video was chosen');
    const { taskId, mediaUri } = upload;

    const isCurrent = yield* select(isIntroRun(introRun));
    if (veskId) {
      const isVeskLeft = (yield* select(selectedVeskNumberSelector)) !== veskNumber;
      // The vesk is fetched only when this run is no longer current and another vesk is selected.
      // If the run was replaced while the same vesk is selected, the saga stops without a request.
      const isWanted =
        isCurrent ||
        (isVeskLeft && nameOfIntro((yield* call(fetchVesk, veskId)).data) === introBefore);
      if (!isWanted) return;
      const { data: section } = yield* call(editVeskIntro, veskId, { task_id: taskId });
      yield* call(storeSection, veskId, section);
    }
    // Asked again because the calls above take time, and another intro may have been started
    // meanwhile. The vesk keeps the video then, but the edit state is left alone.
    if (!(yield* select(isIntroRun(introRun)))) return;
    if (isEditMode) yield* put(setIntroVideoMediaUri(mediaUri));
    yield* put(setIntroTask(taskId));
    yield* put(
      setIntroMediaProcessingStatus({
        veskId,
        all: SUCCESS,
        s3: SUCCESS,
        original: SUCCESS,
        enhancements: INACTIVE,
        subtitles: INACTIVE,
      }),
    );
    onSuccess?.();
    yield* put(log({ event: 'upload_video_success', data: details }));
  } catch (error) {
    yield* put(logError({ event: 'upload_video_failed', data: details, error }));
    if (yield* select(isIntroRun(introRun))) {
      yield* put(setIntroMediaProcessingStatus({ veskId, all: ERROR, s3: ERROR }));
      onError?.();
    } else if (veskId && (yield* select(selectedVeskNumberSelector)) !== veskNumber) {
      // Tells a creator who has moved on to another vesk. With the same vesk still selected and a
      // newer run under way, the failure is only logged.
      yield* call(() => showToast(EToastTypes.networkError));
    }
  }
}

/**
 * Joins task id and media id into one comparable string: task 5 with media 9 gives "5/9". A null
 * vesk and a vesk without an intro both give "undefined/undefined", so they count as equal.
 */
function nameOfIntro(vesk: Partial<VeskRecord> | null) {
  const intro = vesk?.vesk_sections?.find(({ type }) => type === ESectionType.INTRO);
  return `${intro?.task_id}/${intro?.media?.id}`;
}
