import isEqual from 'fast-deep-equal';
import type { Task } from 'redux-saga';
import type { Action } from '@reduxjs/toolkit';
import {
  call,
  cancel,
  delay,
  fork,
  put,
  type SagaGenerator,
  select,
  spawn,
  take,
} from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import { failureOf } from '@/core/errors/failureOf';
import { i18n } from '@/core/texts/i18n';
import type { ProcessingTimelineItem } from '@/data/video_editor/editorRecords';
import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import { type SaveRequest, saveVideo } from '@/data/video_editor/videoEditorActions';
import {
  hasUnsavedChangesSelector,
  processingTimelineItemsSelector,
  videoSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import {
  setIsVideoSaving,
  setSavedVideo,
  setVideoSavingError,
  takeStoredVideo,
} from '@/data/video_editor/videoEditorSlice';
import { askBeforeLeaving } from '@/platform/page/askBeforeLeaving';
import { createUuid } from '@/platform/random/createUuid';
import { refreshCanvasSaga } from '@/data/video_editor/placement/placementSagas';
import { toast } from '@/ui/toasts/toast';
import { sendInTurn, type Sent } from './sendInTurn';
import { getVideoContent } from './videoContent';
import { keepWaitingItems } from './waitingItems';
import { retried } from '@/core/workflows/retried';

const DELAY_MS = 3000;
/** By id: videos that were left and whose last changes the server may not have yet. */
export const leftVideos = new Map<string, TimelineVideo>();

/** After all attempts of a save have failed. */
const RETRY_MS = 15_000;

/** Who wants to hear how a save ends, also when a newer one takes its place. */
let waiting: Pick<SaveRequest, 'onDone' | 'onError'>[] = [];

function answer(error?: unknown) {
  const asked = waiting;
  waiting = [];
  for (const { onDone, onError } of asked) {
    if (error) onError?.(error);
    else onDone?.();
  }
}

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
    // Whoever waited has gone with the video.
    if (isLeft) waiting = [];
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

function* saveVideoSaga({ payload }: { payload: SaveRequest }): SagaGenerator<void> {
  const { isManual = false, processId = createUuid(), onDone, onError } = payload;
  if (onDone || onError) waiting.push({ onDone, onError });
  const { delay: wait = DELAY_MS } = waiting.length > 0 ? { delay: 0 } : payload;
  if (wait) yield* delay(wait);
  while (true) {
    const video = yield* select(videoSeletor);
    // A new video is saved once the server knows it.
    if (!video?.id) {
      answer(new Error('There is no video to save'));
      return;
    }
    const isShown = isManual || (yield* select(hasUnsavedChangesSelector));
    if (isShown) yield* put(setIsVideoSaving({ isSaving: isManual, isAutoSaving: !isManual }));
    const { sent, error } = yield* call(send, video, processId);
    if (sent) {
      yield* call(takeSentSaga, video, sent);
      yield* put(setIsVideoSaving({ isSaving: false, isAutoSaving: false }));
      answer();
      return;
    }
    yield* put(setVideoSavingError(error));
    answer(error);
    yield* delay(RETRY_MS);
  }
}

/** The server may have got changes of another tab meanwhile: they belong to this one, too. */
function* takeSentSaga(video: TimelineVideo, { content, overruled }: Sent): SagaGenerator<void> {
  const sent = getVideoContent(video);
  const isEdited = (yield* select(videoSeletor)) !== video;
  if (!isEqual(sent, content)) {
    yield* put(takeStoredVideo({ sent, stored: content }));
    yield* call(refreshCanvasSaga);
  }
  yield* put(setSavedVideo(isEdited ? video : yield* select(videoSeletor)));
  const { itemsMap } = video.config;
  for (const id of overruled) {
    const name = itemsMap[id].text?.trim() || i18n.t(`videoEditor.kinds.${itemsMap[id].type}`);
    toast(i18n.t('videoEditor.changedElsewhere', { name }));
  }
}

/** Tried as long as the page is open. Who opens the video again takes it from here, and saves it. */
function* saveLeftVideo(video: TimelineVideo): SagaGenerator<void> {
  const id = video.id!;
  leftVideos.set(id, video);
  const isLeft = () => leftVideos.get(id) === video;
  const stopAsking = askBeforeLeaving(isLeft);
  while (isLeft()) {
    const { sent, error } = yield* call(send, video, createUuid(), isLeft);
    if (sent && isLeft()) leftVideos.delete(id);
    if (error && !['connection', 'server'].includes(failureOf(error))) break;
    if (isLeft()) yield* delay(RETRY_MS);
  }
  stopAsking();
}

/** Gives the error that is left after all attempts. */
function* send(
  video: TimelineVideo,
  processId: string,
  isWanted = () => true,
): SagaGenerator<{ sent?: Sent; error?: unknown }> {
  const errorContext = { data: { action: 'saveVideoSaga' } };
  const request = { filters: { id: video.id! }, update: getVideoContent(video) };
  yield* put(log({ event: 'saveVideoSaga: start', processId }));
  try {
    const sent = yield* retried(async () => (isWanted() ? sendInTurn(request) : undefined), {
      errorContext,
    });
    yield* put(log({ event: 'saveVideoSaga: done', processId }));
    return { sent };
  } catch (error) {
    yield* put(logError({ event: 'saveVideoSaga: error', processId, data: { error }, error }));
    return { error };
  }
}
