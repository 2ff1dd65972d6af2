import { call, put } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import { setIntroSubtitles } from '@/data/content/open_vesk/createVeskActions';
import type { SubtitlesRecord } from '@/data/content/records/veskRecords';
import { defineSubtitlesLocale } from '@/data/content/vesks/veskApi';
import { getIsNewVesk, type IntroTrackingRun } from './introTracking';

/** Has the server name the language of subtitles that have none yet. */
export function* defineSubtitlesLocaleSaga(
  { initialTaskId, processId, trackingMeta }: IntroTrackingRun,
  subtitles?: SubtitlesRecord,
) {
  if (!subtitles || subtitles.locale !== null) return;
  try {
    const start = Date.now();
    yield* put(log({ event: 'defineSubtitlesLocaleSaga', processId }));
    const { data } = yield* call(defineSubtitlesLocale, initialTaskId);
    if (yield* getIsNewVesk(trackingMeta)) return;
    yield* put(setIntroSubtitles(data.subtitles));
    const metrics = { defineSubtitlesLocaleMs: Date.now() - start };
    yield* put(log({ event: 'defineSubtitlesLocaleSaga: done', processId, metrics }));
  } catch (error) {
    yield* put(logError({ event: 'defineSubtitlesLocaleSaga: error', processId, error }));
  }
}
