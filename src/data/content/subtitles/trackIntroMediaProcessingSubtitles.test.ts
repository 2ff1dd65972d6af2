import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import type { AxiosResponse } from 'axios';
import { getCurrentRoutes } from '@/core/navigation/currentRoutes';
import { createAppStore } from '@/root/store/createAppStore';
import { setIntroTask, setVeskIntro } from '@/data/content/open_vesk/createVeskActions';
import { inactiveStages } from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { EUploadStatus, SubtitlesRecord } from '@/data/content/records/veskRecords';
import { introRunSelector } from '@/data/content/intro/introRun';
import { setVeskToEdit } from '@/data/content/vesks/veskActions';
import { getIntroMediaSubtitlesByTaskId } from '@/data/content/vesks/veskApi';
import type { IntroTrackingMeta } from './introTracking';
import {
  type SubtitlesRun,
  trackIntroMediaProcessingSubtitles,
} from './trackIntroMediaProcessingSubtitles';

jest.mock('@/data/content/vesks/veskApi');
jest.mock('@/core/navigation/currentRoutes');

let app: ReturnType<typeof createAppStore>;
const status = () => app.store.getState().createVesk.introMediaProcessingStatus;

/** The server's answer from now on; an Error stands for no connection. */
const answer = (uploadStatus?: EUploadStatus | Error) => {
  jest.mocked(getIntroMediaSubtitlesByTaskId).mockImplementation(async () => {
    if (uploadStatus instanceof Error) throw uploadStatus;
    const track = { id: 1, locale: 'en', upload_status: uploadStatus } as SubtitlesRecord;
    return { data: uploadStatus ? [track] : [] } as AxiosResponse<SubtitlesRecord[]>;
  });
};
const asked = () => jest.mocked(getIntroMediaSubtitlesByTaskId).mock.calls.length;

function follow(flags: Partial<IntroTrackingMeta> = {}, more: Partial<SubtitlesRun> = {}) {
  const now = Date.now();
  const startTs = { start: now, s3: now, processing_subtitles: now, processing_enhancements: now };
  const run: SubtitlesRun = {
    initialTaskId: 'task',
    introRun: introRunSelector(app.store.getState()),
    trackingOptions: {
      vesks_user_id: 1,
      vesk_id: 5,
      task_id: 'task',
      feature: null,
      status: null,
      s3_ts: null,
      // The other results came at once.
      original_processing_ts: 0,
      enhancements_processing_ts: 0,
      subtitles_processing_ts: null,
      total_ts: null,
    },
    trackingMeta: {
      veskId: 5,
      startTs,
      status: { ...inactiveStages, all: 'PROCESSING', subtitles: 'PROCESSING' },
      withStatusUpdateOnSubtitlesFailure: true,
      ...flags,
    },
    ...more,
  };
  return app.runSaga(trackIntroMediaProcessingSubtitles, run);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(getCurrentRoutes).mockReturnValue(['CreateVeskStack', 'AddQuestion']);
  app = createAppStore();
  app.store.dispatch(setVeskToEdit({ selectedVesk: { id: 5 } }));
  app.store.dispatch(setIntroTask('task'));
});
afterEach(() => {
  jest.useRealTimers();
});

test('ready subtitles end the processing and start the suggestions, in the creation only', async () => {
  const applySuggestions = jest.fn(function* () {});
  answer();
  const run = follow({ withSuggestions: true }, { applySuggestions });
  await jest.advanceTimersByTimeAsync(3500);
  expect(asked()).toBe(4);
  answer('done');
  await jest.advanceTimersByTimeAsync(1000);
  expect(run.isRunning()).toBe(false);
  expect(status()).toMatchObject({
    all: 'SUCCESS',
    subtitles: 'SUCCESS',
    coverSuggestion: 'PROCESSING',
  });
  expect(applySuggestions).toHaveBeenCalledTimes(1);

  jest.mocked(getCurrentRoutes).mockReturnValue(['EditVeskStack', 'EditMain']);
  follow({ withSuggestions: true }, { applySuggestions });
  await jest.advanceTimersByTimeAsync(0);
  expect(applySuggestions).toHaveBeenCalledTimes(1);
  expect(status().coverSuggestion).toBe('INACTIVE');
});

test.each<[EUploadStatus, boolean, Record<string, string>]>([
  ['failed', true, { subtitles: 'ERROR', all: 'ERROR' }],
  ['not_applicable', true, { subtitles: 'NOT_APPLICABLE', all: 'SUCCESS' }],
  // The video that follows the sound may still bring subtitles.
  ['failed', false, { subtitles: 'INACTIVE', all: 'INACTIVE' }],
])('%s subtitles, reported %s: %j', async (result, isReported, shown) => {
  answer(result);
  const run = follow({ withStatusUpdateOnSubtitlesFailure: isReported });
  await jest.advanceTimersByTimeAsync(0);
  expect(run.isRunning()).toBe(false);
  expect(status()).toMatchObject(shown);
});

test('without a result in time it gives up, later when an upload has given it more time', async () => {
  const onError = jest.fn();
  answer('in_progress');
  const run = follow({}, { onError });
  const longer = follow({ subtitlesProcessingTimeout: Date.now() + 90_000 });
  await jest.advanceTimersByTimeAsync(59_000);
  expect(onError).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(3000);
  expect(onError).toHaveBeenCalledTimes(1);
  expect([run.isRunning(), longer.isRunning()]).toEqual([false, true]);
  expect(status()).toMatchObject({ subtitles: 'ERROR', all: 'ERROR' });
});

test('it goes on through a lost connection, and ends with the intro it works for', async () => {
  answer(new Error('Network Error'));
  const run = follow();
  await jest.advanceTimersByTimeAsync(5000);
  expect(run.isRunning()).toBe(true);
  answer('done');
  app.store.dispatch(setVeskIntro(null));
  const before = app.store.getState().createVesk;
  await jest.advanceTimersByTimeAsync(1000);
  expect(run.isRunning()).toBe(false);
  expect(app.store.getState().createVesk).toBe(before);
});
