/*
 * Looks for a track in the chosen language, has the server generate one if there is none, and
 * hands over to the poller with fresh options and meta. The intro run is read before the request
 * and compared after it, which tells whether the editor still has the same intro. The vesk's id
 * and the counter are read only after the request, so the poller starts from current values. One
 * process id ties the log entries and the tracking together.
 */
import { nanoid } from 'nanoid/non-secure';
import { call, put, select } from 'typed-redux-saga';
import { userIdSelector } from '@/accounts/auth/authSelectors';
import { log } from '@/app/core/activity/appActivitySlice';
import { type selectLocale, setIntroTask } from '@/content/create_vesk/createVeskActions';
import {
  introMediaProcessingStatusSelector,
  introSubtitlesSelector,
} from '@/content/create_vesk/createVeskSelectors';
import {
  EIntroMediaProcessingStatus,
  inactiveStages,
} from '@/content/create_vesk/introMediaProcessingStatus';
import { introRunSelector, isIntroRun } from '@/content/creation/introRun';
import { showFailure } from '@/content/creation/showFailure';
import { generateSubtitles } from '@/content/vesks/veskApi';
import { selectedVeskIdSelector } from '@/content/vesks/veskSelectors';
import type { IntroTrackingMeta, IntroTrackingOptions } from './introTracking';
import { trackIntroMediaProcessingSubtitles } from './trackIntroMediaProcessingSubtitles';

/** Orders subtitles in a language that has none yet, and follows them until they are there. */
export function* selectLocaleSaga({ payload }: ReturnType<typeof selectLocale>) {
  const { taskId, locale, sourceLocale, onError } = payload;
  const processId = nanoid(10);
  const introRun = yield* select(introRunSelector);
  const subtitles = yield* select(introSubtitlesSelector);
  const subtitlesByLocale = subtitles?.find(track => track.locale === locale);
  const order = { taskId, locale, sourceLocale };
  const data = { ...order, subtitles, subtitlesByLocale, onError: Boolean(onError) };
  yield* put(log({ event: 'selectLocaleSaga', processId, data }));
  // A track of this language ends the saga whatever its `upload_status` is, and `onError` is not
  // called.
  if (subtitlesByLocale) return;
  try {
    yield* call(generateSubtitles, order);
  } catch (error) {
    yield* call(showFailure, 'selectLocaleSaga', error);
    onError?.();
    return;
  }
  yield* put(log({ event: 'selectLocaleSaga: generateSubtitles done', processId }));
  // If another intro run has begun, the task must not be put into the store nor polled. `onError`
  // stays silent, since the order itself went through.
  if (!(yield* select(isIntroRun(introRun)))) return;

  const veskId = yield* select(selectedVeskIdSelector);
  const userId = yield* select(userIdSelector);
  const { counter } = yield* select(introMediaProcessingStatusSelector);
  // The poller takes another task in the store for the end of its run.
  yield* put(setIntroTask(taskId));
  yield* call(trackIntroMediaProcessingSubtitles, {
    processId,
    initialTaskId: taskId,
    initialCounter: counter,
    trackingOptions: newOptions(userId ?? null, veskId),
    trackingMeta: newMeta(veskId),
    targetLocale: locale,
    onError,
  });
}

const newOptions = (userId: number | null, veskId: number | null): IntroTrackingOptions => ({
  vesks_user_id: userId,
  vesk_id: veskId,
  task_id: null,
  feature: null,
  status: null,
  s3_ts: null,
  original_processing_ts: null,
  enhancements_processing_ts: null,
  subtitles_processing_ts: null,
  total_ts: null,
});

/**
 * The four stamps share one `Date.now()`, so times measured from them begin at the same moment.
 * `inactiveStages` is spread first, so that `all` and `subtitles` override it and the other stages
 * stay inactive.
 */
function newMeta(veskId: number | null): IntroTrackingMeta {
  const now = Date.now();
  const { PROCESSING } = EIntroMediaProcessingStatus;
  return {
    veskId,
    startTs: { start: now, s3: now, processing_subtitles: now, processing_enhancements: now },
    status: { ...inactiveStages, all: PROCESSING, subtitles: PROCESSING },
  };
}
