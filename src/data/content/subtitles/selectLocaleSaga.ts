import { nanoid } from 'nanoid/non-secure';
import { call, put, select } from 'typed-redux-saga';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import { log, logError } from '@/core/activity/appActivitySlice';
import { type selectLocale } from '@/data/content/open_vesk/createVeskActions';
import { introSubtitlesSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { EUploadStatus } from '@/data/content/records/veskRecords';
import { introRunSelector, isIntroRun } from '@/data/content/intro/introRun';
import { showFailure } from '@/data/content/saving/showFailure';
import { generateSubtitles } from '@/data/content/vesks/veskApi';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { newTrackingMeta, newTrackingOptions } from './introTracking';
import { trackIntroMediaProcessingSubtitles } from './trackIntroMediaProcessingSubtitles';

const { PROCESSING } = EIntroMediaProcessingStatus;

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
  if (subtitlesByLocale && subtitlesByLocale.upload_status !== EUploadStatus.failed) return;
  try {
    yield* call(generateSubtitles, order);
  } catch (error) {
    // Who waits for the language tells it there.
    if (onError) yield* put(logError({ event: 'selectLocaleSaga: error', processId, error }));
    else yield* call(showFailure, 'selectLocaleSaga', error);
    onError?.();
    return;
  }
  yield* put(log({ event: 'selectLocaleSaga: generateSubtitles done', processId }));
  if (!(yield* select(isIntroRun(introRun)))) return;

  const veskId = yield* select(selectedVeskIdSelector);
  const userId = yield* select(userIdSelector);
  yield* call(trackIntroMediaProcessingSubtitles, {
    processId,
    initialTaskId: taskId,
    introRun,
    trackingOptions: newTrackingOptions(userId, veskId),
    trackingMeta: newTrackingMeta(veskId, { all: PROCESSING, subtitles: PROCESSING }),
    targetLocale: locale,
    onError,
  });
}
