import { put, select, spawn, takeLatest, type SagaGenerator } from 'typed-redux-saga';
import { introRunSelector } from '@/data/content/intro/introRun';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import { reported } from '@/core/workflows/reported';
import {
  setIntroMediaProcessingStatus,
  setIntroTask,
  startIntroMediaProcessing,
} from '@/data/content/open_vesk/createVeskActions';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { newTrackingMeta, newTrackingOptions } from '@/data/content/subtitles/introTracking';
import { trackIntroMediaProcessingSubtitles } from '@/data/content/subtitles/trackIntroMediaProcessingSubtitles';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { trackIntroMediaProcessingEnhancements } from './trackIntroMediaProcessingEnhancements';

const { PROCESSING, SUCCESS } = EIntroMediaProcessingStatus;

export function* introMediaProcessingSagaWatcher() {
  yield* takeLatest(
    startIntroMediaProcessing,
    reported('startIntroMediaProcessingSaga', startIntroMediaProcessingSaga),
  );
}

/** Follows what the server still makes of an intro whose vesk was opened again. */
function* startIntroMediaProcessingSaga({
  payload: { taskId },
}: ReturnType<typeof startIntroMediaProcessing>): SagaGenerator<void> {
  const veskId = yield* select(selectedVeskIdSelector);
  const trackingMeta = newTrackingMeta(veskId, {
    all: PROCESSING,
    s3: SUCCESS,
    original: PROCESSING,
    enhancements: PROCESSING,
    subtitles: PROCESSING,
  });
  // All files are there: no later one can make up for a failure.
  trackingMeta.withStatusUpdateOnSubtitlesFailure = true;
  yield* put(setIntroMediaProcessingStatus({ ...trackingMeta.status, veskId }));
  yield* put(setIntroTask(taskId));

  const run = {
    initialTaskId: taskId,
    introRun: yield* select(introRunSelector),
    trackingMeta,
    trackingOptions: {
      ...newTrackingOptions(yield* select(userIdSelector), veskId),
      task_id: taskId,
    },
  };
  yield* spawn(trackIntroMediaProcessingEnhancements, run);
  yield* spawn(trackIntroMediaProcessingSubtitles, run);
}
