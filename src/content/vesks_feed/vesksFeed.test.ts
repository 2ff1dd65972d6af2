/*
 * Takes the vesk list through its life in one test: paging to the end, a deletion and two
 * searches, with the real saga and slice against a test backend. The steps build on each other in
 * a single app, so their order matters.
 */
import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { blankVesk } from '../../../backend/content/newVesk';
import { fillScenario } from '../../../backend/scenarios/scenarios';
import { EQuestionType, ESectionType } from '@/content/records/veskRecords';
import { deleteVesk } from '@/content/vesks/veskActions';
import { signInAs } from '@/test/signInAs';
import { startTestApp, startTestBackend, until } from '@/test/startTestApp';
import { vesksFeedSagaWatcher } from './vesksFeedSagaWatcher';
import { canLoadMoreSelector } from './vesksFeedSelectors';
import { loadNextPage, setSearchStr } from './vesksFeedSlice';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let app: ReturnType<typeof startTestApp>;

beforeAll(async () => {
  backend = await startTestBackend();
  fillScenario('empty', backend);
  app = startTestApp(vesksFeedSagaWatcher);
  signInAs(app, backend);
});
afterAll(async () => {
  app.stop();
  await backend.stop();
});

const section = {
  type: ESectionType.QUESTION,
  media: null,
  task_id: null,
  summary_cards: [],
  questions: [
    {
      id: 1,
      type: EQuestionType.OPEN_ENDED,
      text: 'Why?',
      choices: [],
      is_multi_choice: false,
      correct_choice_id: null,
    },
  ],
};

test('lists the vesks that have content, page by page, and finds them by name', async () => {
  const { store } = backend;
  for (let id = 1; id <= 33; id += 1) {
    const vesk = blankVesk(id, 12, store.users.get(101), store);
    // Vesks 1 to 31 get a question; 32 and 33 stay empty and must not be listed.
    const vesk_sections = id <= 31 ? [section] : [];
    store.vesks.put(id, { ...vesk, subject: `Vesk ${id}`, vesk_sections });
  }
  const list = () => app.getState().vesksFeed;
  const load = async (request: Parameters<typeof loadNextPage>[0]) => {
    app.dispatch(loadNextPage(request));
    await until(() => !list().isLoading);
    // Gives the length of the whole list, not of the page: 15, then 15 more, then the last one
    // make 15, 30 and 31.
    return list().results.length;
  };
  const lengths = [];
  while (canLoadMoreSelector(app.getState())) lengths.push(await load({}));
  expect(lengths).toEqual([15, 30, 31]);
  expect(list().results[0]).toBe(31);

  app.dispatch(deleteVesk(31));
  expect(list().results[0]).toBe(30);

  // The "&" has to reach the server as part of the text. Cut off there, the search would be "VESK
  // 2" and find several vesks instead of none.
  app.dispatch(setSearchStr('VESK 2&3'));
  expect(await load({ reset: true })).toBe(0);
  app.dispatch(setSearchStr('vesk 30'));
  expect(await load({ reset: true })).toBe(1);
});
