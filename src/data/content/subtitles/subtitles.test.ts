import { beforeEach, expect, jest, test } from '@jest/globals';
import { openTask } from '../../../../backend/processing/tasks';
import { usualPlan } from '../../../../backend/processing/processingPlan';
import * as actions from '@/data/content/open_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import { keptLinesSelector } from './keptLinesSelector';
import type { SubtitlesLine } from '@/data/content/records/veskRecords';
import { tellOverwritten } from '@/data/content/saving/tellOverwritten';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/data/content/vesks/veskActions';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';

jest.mock('@/ui/toasts/showToast');
jest.mock('@/data/content/saving/tellOverwritten');

const on = withCreator(createVeskSagaWatcher);
const { dispatch } = on;
let taskId: string;

const line = (num: number, text: string) => ({
  num,
  line: text,
  time_line: `00:00:0${num}.000 --> 00:00:0${num + 1}.000`,
});

beforeEach(() => {
  const { tasks, subtitles } = on.backend.store;
  taskId = openTask(12, 101, on.backend.store).id;
  const translation = usualPlan.translation.map(([ms, status]) => [ms / 20, status] as const);
  tasks.change(taskId, { plan: { ...usualPlan, translation: translation as never } });
  const lines = [line(1, 'Helo'), line(2, 'Goodby')];
  const track = { upload_status: 'done', enabled: true, s3_url: null, lines } as const;
  subtitles.put(1, { id: 1, task_id: taskId, locale: 'en', ...track, lines });
  dispatch(setVeskToEdit({ selectedVesk: { id: 50 } }));
  dispatch(actions.setIntroSubtitles([{ id: 1, locale: 'en', ...track }]));
});
const state = () => on.state().createVesk;
const requests = (path: RegExp) =>
  on.backend.requestLog.after(0).filter(each => path.test(each.path));

const correct = (corrected: SubtitlesLine, ...seen: string[]) =>
  dispatch(actions.saveIntroSubtitlesLines({ subtitlesId: 1, lines: [corrected], seen }));

test('lines load also when they are asked for twice', async () => {
  dispatch(actions.fetchIntroSubtitlesLines(1));
  dispatch(actions.fetchIntroSubtitlesLines(1));
  await until(() => state().introSubtitlesLines);
  expect(state().introSubtitlesLines?.lines).toHaveLength(2);
  expect(state().fetchingIntroSubtitlesLines).toEqual({});
});

test('lines still arrive when the end of a processing has reset the intro', async () => {
  dispatch(actions.setVeskIntro(null));
  dispatch(actions.fetchIntroSubtitlesLines(1));
  dispatch(actions.clearVeskMedia());
  await until(() => state().introSubtitlesLines);

  dispatch(actions.fetchIntroSubtitlesLines(1));
  dispatch(cleanEditAndCreateVeskState());
  await on.quiet();
  expect(state().introSubtitlesLines).toBeNull();
});

test('every corrected line is saved, and a refused one is kept', async () => {
  dispatch(actions.fetchIntroSubtitlesLines(1));
  await until(() => state().introSubtitlesLines);
  const [first, second] = [line(1, 'Hello'), line(2, 'Goodbye')];
  on.backend.rules.add({ path: '/api/subtitles/1/patch_lines/', times: 1, status: 500 });
  correct(first, 'Helo');
  correct(second, 'Goodby');
  await until(() => state().introSubtitlesLines?.lines?.[1].line === 'Goodbye');
  await on.quiet();
  const [refused] = Object.values(on.state().keptSaves);
  expect(keptLinesSelector(on.state(), 1).get(1)?.line).toBe('Hello');
  dispatch(refused.again);
  await until(() => state().introSubtitlesLines?.lines?.[0].line === 'Hello');
  expect(on.backend.store.subtitles.get(1)?.lines).toEqual([first, second]);
});

test('who overwrites another correction of the same line hears of it, and of no other', async () => {
  const { subtitles } = on.backend.store;
  subtitles.change(1, { lines: [line(1, 'Hallo'), line(2, 'Farewell')] });
  correct(line(1, 'Hello'), 'Helo', 'Hallo');
  await until(() => subtitles.get(1)?.lines[0].line === 'Hello');
  expect(tellOverwritten).not.toHaveBeenCalled();
  correct(line(2, 'Goodbye'), 'Goodby');
  await until(() => jest.mocked(tellOverwritten).mock.calls.length);
  expect(subtitles.get(1)?.lines).toEqual([line(1, 'Hello'), line(2, 'Goodbye')]);
});

test('the lines of a language just chosen still come after a late save of the one before', async () => {
  dispatch(actions.fetchIntroSubtitlesLines(1));
  await until(() => state().introSubtitlesLines);
  const track = on.backend.store.subtitles.get(1)!;
  on.backend.store.subtitles.put(2, { ...track, id: 2, locale: 'fr', lines: [line(1, 'Salut')] });
  dispatch(actions.setIntroSubtitles([track, { ...track, id: 2, locale: 'fr' }]));
  on.backend.rules.add({ path: '/api/subtitles/2/get_lines/', delayMs: 60 });
  correct(line(1, 'Hello'), 'Helo');
  dispatch(actions.fetchIntroSubtitlesLines(2));
  await until(() => state().introSubtitlesLines?.id === 2);
  expect(on.backend.store.subtitles.get(1)?.lines[0].line).toBe('Hello');
});

test('a language that could not be made is told, and can be ordered once more', async () => {
  const order = { taskId, sourceLocale: 'en', locale: 'fr' };
  const planned = on.backend.store.tasks.get(taskId)!.plan!;
  const fails = { ...planned, translation: [[0, 'failed']] as never };
  on.backend.store.tasks.change(taskId, { plan: fails });
  const onError = jest.fn();
  dispatch(actions.selectLocale({ ...order, onError }));
  await until(() => onError.mock.calls.length);

  on.backend.store.tasks.change(taskId, { plan: planned });
  dispatch(actions.selectLocale({ ...order, onError }));
  await until(
    () => state().introSubtitles?.find(({ locale }) => locale === 'fr')?.upload_status === 'done',
  );
  expect(onError).toHaveBeenCalledTimes(1);
});

test('a new language is ordered once and followed until its subtitles are ready', async () => {
  const onError = jest.fn();
  const order = { taskId, sourceLocale: 'en', onError };
  dispatch(actions.selectLocale({ ...order, locale: 'en' }));
  expect(requests(/translate/)).toHaveLength(0);

  const { subtitles, tasks } = on.backend.store;
  const translation = usualPlan.translation.slice(0, 1);
  tasks.change(taskId, { plan: { ...usualPlan, translation } });
  dispatch(actions.selectLocale({ ...order, locale: 'fr' }));
  const french = () => state().introSubtitles?.find(({ locale }) => locale === 'fr');
  await until(() => french()?.upload_status === 'in_progress');
  // The list has as many entries as before, but one is ready now.
  subtitles.change(french()!.id, { upload_status: 'done' });
  await until(() => french()?.upload_status === 'done');
  expect(onError).not.toHaveBeenCalled();

  on.backend.rules.add({ path: '/api/subtitles/translate/', status: 500 });
  dispatch(actions.selectLocale({ ...order, locale: 'he' }));
  await until(() => onError.mock.calls.length);
});
