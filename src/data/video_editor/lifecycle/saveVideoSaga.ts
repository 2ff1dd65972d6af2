import type { Task } from 'redux-saga';
import type { Action } from '@reduxjs/toolkit';
import {
  call,
  cancel,
  delay,
  fork,
  put,
  select,
  spawn,
  take,
  type SagaGenerator,
} from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import { withRetry } from '@/core/http/withRetry';
import type { ProcessingTimelineItem } from '@/data/video_editor/editorRecords';
import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import { saveVideo, type SaveRequest } from '@/data/video_editor/videoEditorActions';
import {
  hasUnsavedChangesSelector,
  processingTimelineItemsSelector,
  videoSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import {
  setIsVideoSaving,
  setSavedVideo,
  setVideoSavingError,
} from '@/data/video_editor/videoEditorSlice';
import { createUuid } from '@/platform/random/createUuid';
import { sendInTurn } from './sendInTurn';
import { getVideoContent } from './videoContent';
import { keepWaitingItems } from './waitingItems';

const DELAY_MS = 3000;
/** By id: videos that were left and whose last changes the server may not have yet. */
export const leftVideos = new Map<string, TimelineVideo>();

/** After all attempts of a save have failed. */
const RETRY_MS = 15_000;

/**
 * The latest request for a save counts, 3 s after it. A video that is left with changes is saved at
 * once, as it was when it was left.
 */
export function* videoSavesSaga(): SagaGenerator<void> {
  let save: Task | undefined;
  let last: { video: TimelineVideo | null; isUnsaved: boolean; steps: ProcessingTimelineItem[] } = {
    video: null,
    isUnsaved: false,
    steps: [],
  };
  while (true) {
    const action = yield* take(isOfEditor);
    const video = yield* select(videoSeletor);
    const isLeft = Boolean(last.video?.id) && last.video?.id !== video?.id;
    if (save && (isLeft || saveVideo.match(action))) yield* cancel(save);
    if (isLeft) keepWaitingItems(last.video!, last.steps);
    if (isLeft && last.isUnsaved) yield* spawn(saveLeftVideo, last.video!);
    if (saveVideo.match(action)) save = yield* fork(saveVideoSaga, action);
    last = {
      video,
      isUnsaved: yield* select(hasUnsavedChangesSelector),
      steps: yield* select(processingTimelineItemsSelector),
    };
  }
}

const isOfEditor = ({ type }: Action) => type.startsWith('VIDEO_EDITOR/');

export function* saveVideoSaga({ payload }: { payload: SaveRequest }): SagaGenerator<void> {
  const { delay: wait = DELAY_MS, isManual = false, processId = createUuid() } = payload;
  let { onDone, onError } = payload;
  if (wait) yield* delay(wait);
  while (true) {
    const video = yield* select(videoSeletor);
    // A new video is saved once the server knows it.
    if (!video?.id) {
      onError?.(new Error('There is no video to save'));
      return;
    }
    yield* put(setIsVideoSaving({ isSaving: isManual, isAutoSaving: !isManual }));
    const error = yield* call(send, video, processId);
    if (!error) {
      yield* put(setSavedVideo(video));
      yield* put(setIsVideoSaving({ isSaving: false, isAutoSaving: false }));
      onDone?.();
      return;
    }
    yield* put(setVideoSavingError(error));
    onError?.(error);
    // Who asked has had the answer.
    onDone = onError = undefined;
    yield* delay(RETRY_MS);
  }
}

function* saveLeftVideo(video: TimelineVideo): SagaGenerator<void> {
  leftVideos.set(video.id!, video);
  const error = yield* call(send, video, createUuid());
  if (!error && leftVideos.get(video.id!) === video) leftVideos.delete(video.id!);
}

/** Gives the error that is left after all attempts. */
function* send(video: TimelineVideo, processId: string): SagaGenerator<unknown> {
  const errorContext = { data: { action: 'saveVideoSaga' } };
  const request = { filters: { id: video.id! }, update: getVideoContent(video) };
  yield* put(log({ event: 'saveVideoSaga: start', processId }));
  try {
    yield* call(() => withRetry(() => sendInTurn(request), { errorContext }));
    yield* put(log({ event: 'saveVideoSaga: done', processId }));
    return undefined;
  } catch (error) {
    yield* put(logError({ event: 'saveVideoSaga: error', processId, data: { error }, error }));
    return error;
  }
}
