import { expect, test } from '@jest/globals';
import { EQuestionType, ESectionType } from '@/data/content/records/veskRecords';
import { deleteVesk } from '@/data/content/vesks/veskActions';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import { vesksFeedSagaWatcher } from './vesksFeedSagaWatcher';
import { canLoadMoreSelector } from './vesksFeedSelectors';
import { loadNextPage, setSearchStr } from './vesksFeedSlice';

const on = withCreator(vesksFeedSagaWatcher);
const { dispatch, state } = on;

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
  for (let id = 1; id <= 33; id += 1) {
    on.addVesk(id, { subject: `Vesk ${id}`, vesk_sections: id <= 31 ? [section] : [] });
  }
  const list = () => state().vesksFeed;
  const load = async (request: Parameters<typeof loadNextPage>[0]) => {
    dispatch(loadNextPage(request));
    await until(() => !list().isLoading);
    return list().results.length;
  };
  const lengths = [];
  while (canLoadMoreSelector(state())) lengths.push(await load({}));
  expect(lengths).toEqual([15, 30, 31]);
  expect(list().results[0]).toBe(31);

  dispatch(deleteVesk(31));
  expect(list().results[0]).toBe(30);

  dispatch(setSearchStr('VESK 2&3'));
  expect(await load({ reset: true })).toBe(0);
  dispatch(setSearchStr('vesk 30'));
  expect(await load({ reset: true })).toBe(1);
});
