import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import type { AxiosResponse } from 'axios';
import { createAppStore } from '@/root/store/createAppStore';
import {
  setVeskIntro,
  startIntroMediaProcessing,
} from '@/data/content/open_vesk/createVeskActions';
import type { EUploadStatus } from '@/data/content/records/veskRecords';
import { setVeskToEdit } from '@/data/content/vesks/veskActions';
import * as veskApi from '@/data/content/vesks/veskApi';
import { introMediaProcessingSagaWatcher } from './introMediaProcessingSagaWatcher';

jest.mock('@/data/content/vesks/veskApi');
jest.mock('@/core/navigation/currentRoutes', () => ({ getCurrentRoutes: () => ['EditMain'] }));

/** Seconds from the start, and what the server says from then on; nothing: no such record yet. */
type Course = [from: number, status?: EUploadStatus][];
interface Courses {
  original?: Course;
  speech?: Course;
  subtitles?: Course;
}

const DONE: Course = [[0, 'done']];
let app: ReturnType<typeof createAppStore>;
const status = () => app.store.getState().createVesk.introMediaProcessingStatus;
const asked = () => jest.mocked(veskApi.getIntroMediaEnhancementsByTaskId).mock.calls.length;
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

/** A vesk is opened whose intro the server still works on. */
function open({ original = DONE, speech = DONE, subtitles = DONE }: Courses) {
  const start = Date.now();
  const record = (course: Course, fields: object) => {
    const upload_status = course.findLast(([from]) => Date.now() >= start + from * 1000)?.[1];
    return upload_status ? [{ ...fields, upload_status }] : [];
  };
  const answer = (data: unknown) => ({ data }) as AxiosResponse;
  jest
    .mocked(veskApi.getIntroMediaEnhancementsByTaskId)
    .mockImplementation(async () =>
      answer([
        ...record(original, { id: 1, enhance_type: 'original' }),
        ...record(speech, { id: 2, enhance_type: 'speech_enhancement' }),
      ]),
    );
  jest
    .mocked(veskApi.getIntroMediaSubtitlesByTaskId)
    .mockImplementation(async () => answer(record(subtitles, { id: 3, locale: 'en' })));
  app.store.dispatch(startIntroMediaProcessing({ taskId: 'task' }));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  app = createAppStore();
  app.runSaga(introMediaProcessingSagaWatcher);
  app.store.dispatch(setVeskToEdit({ selectedVesk: { id: 5 } }));
});
afterEach(() => void jest.useRealTimers());

test.each<[string, Courses, Record<string, string>]>([
  // A result in the very first millisecond counts as well.
  ['all done at once', {}, { original: 'SUCCESS', enhancements: 'SUCCESS', all: 'SUCCESS' }],
  [
    'clearer speech that fails ahead of the original',
    { speech: [[0, 'failed']], original: [[4, 'done']] },
    { original: 'SUCCESS', enhancements: 'ERROR', subtitles: 'SUCCESS', all: 'ERROR' },
  ],
  [
    'an original that fails after the subtitles',
    { original: [[4, 'failed']], speech: [[0, 'in_progress']] },
    { original: 'ERROR', subtitles: 'SUCCESS', all: 'ERROR' },
  ],
  [
    'subtitles that fail last',
    { subtitles: [[4, 'failed']] },
    { original: 'SUCCESS', subtitles: 'ERROR', all: 'ERROR' },
  ],
  [
    'a silent film',
    { speech: [[2, 'not_applicable']], subtitles: [[3, 'not_applicable']] },
    { enhancements: 'NOT_APPLICABLE', subtitles: 'NOT_APPLICABLE', all: 'SUCCESS' },
  ],
])('%s: every stage ends, and so does the asking', async (_, courses, end) => {
  open(courses);
  expect(status()).toMatchObject({ all: 'PROCESSING', s3: 'SUCCESS', veskId: 5 });
  await pass(6);
  expect(status()).toMatchObject(end);
  const before = asked();
  await pass(5);
  expect(asked()).toBe(before);
});

test('versions that never come are given up: after 2 minutes the original, else after 5', async () => {
  open({ original: [], speech: DONE });
  await pass(119);
  expect(status()).toMatchObject({ original: 'PROCESSING', enhancements: 'SUCCESS' });
  await pass(3);
  expect(status()).toMatchObject({ original: 'ERROR', enhancements: 'ERROR', all: 'ERROR' });

  open({ speech: [[0, 'in_progress']] });
  await pass(299);
  expect(status()).toMatchObject({ original: 'SUCCESS', enhancements: 'PROCESSING' });
  await pass(3);
  expect(status()).toMatchObject({ enhancements: 'ERROR', all: 'ERROR' });
});

test('records reach the store as they change; with another intro the asking ends', async () => {
  const versions = () => app.store.getState().createVesk.introEnhancements;
  open({
    original: [
      [0, 'in_progress'],
      [2, 'done'],
    ],
    speech: [[1, 'in_progress']],
  });
  await pass(0.5);
  expect(versions()).toMatchObject([{ id: 1, upload_status: 'in_progress' }]);
  await pass(3);
  expect(versions()).toHaveLength(2);
  expect(versions()).toContainEqual(expect.objectContaining({ id: 1, upload_status: 'done' }));

  app.store.dispatch(setVeskIntro(null));
  const [before, count] = [app.store.getState().createVesk, asked()];
  await pass(3);
  expect(app.store.getState().createVesk).toBe(before);
  expect(asked()).toBe(count);
});
