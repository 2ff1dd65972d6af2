import { writeFileSync } from 'node:fs';
import { expect, jest, test } from '@jest/globals';
import { initAuthSuccess } from '@/data/accounts/auth/authSlice';
import type { UserRecord } from '@/data/accounts/userRecords';
import { createAppStore } from '@/root/store/createAppStore';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import type { FeedPage, FeedRecord } from '@/data/content/records/feedRecords';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { getFeed } from '@/data/content/feed/feedApi';
import { feedSagaWatcher } from '@/data/content/feed/feedSagaWatcher';
import * as feedSelectors from '@/data/content/feed/feedSelectors';
import { loadNextPage, resetResults } from '@/data/content/feed/feedSlice';

jest.mock('@/data/content/feed/feedApi', () => ({ getFeed: jest.fn() }));

const STORED = 3000;
const PAGE = 15;
const RUNS = 40;

/** A vesk in four of five entries, else a playlist of ten. */
function record(id: number): FeedRecord {
  const cover = `https://files.test/covers/${id}.jpg`;
  const common = { id, subject: `Entry ${id}`, organization: 12, watched: id, comments: 3 };
  const section = { type: 'question', media: null, task_id: null, summary_cards: [] };
  const question = {
    id,
    text: 'Why?',
    choices: [{ id: 1, text: 'So', is_correct: true, order: 1 }],
  };
  const entry =
    id % 5
      ? { content_type: 'vesk', vesk_sections: [{ ...section, questions: [question] }] }
      : {
          content_type: 'playlist',
          vesk_shares: Array.from({ length: 10 }, (_, vesk) => ({ id: vesk, vesk, subject: 'A' })),
        };
  return { ...common, ...entry, linked_cover_url: cover } as unknown as FeedRecord;
}

const pageFrom = (first: number): FeedPage => ({
  page: 1,
  total_pages: 999,
  results: Array.from({ length: PAGE }, (_, index) => record(first + index)),
});

test('one page into a full store', async () => {
  const { store, runSaga } = createAppStore();
  runSaga(feedSagaWatcher);
  const user = { id: 1, organizations: [{ id: 12 }] } as UserRecord;
  store.dispatch(initAuthSuccess({ user, isSignup: false }));

  const load = async (page: FeedPage) => {
    jest
      .mocked(getFeed)
      .mockResolvedValueOnce({ data: page } as Awaited<ReturnType<typeof getFeed>>);
    const start = performance.now();
    store.dispatch(loadNextPage({}));
    while (store.getState().feed.isLoading) await Promise.resolve();
    return performance.now() - start;
  };
  for (let id = 1; id <= STORED; id += PAGE) await load(pageFrom(id));

  const selectors = [
    ...Object.values(feedSelectors),
    ...Array.from({ length: STORED * 2 }, (_, id) => [
      veskItemSelector(id + 1),
      playlistItemSelector(id + 1),
    ]).flat(),
  ];
  const results = () => selectors.map(select => select(store.getState()));
  const countChanged = async (page: FeedPage) => {
    const before = results();
    const ms = await load(page);
    return { ms, changed: results().filter((result, index) => result !== before[index]).length };
  };

  const runs = [];
  for (let run = 0; run < RUNS; run += 1)
    runs.push(await countChanged(pageFrom(STORED + 1 + run * PAGE)));
  store.dispatch(resetResults());
  const again = await countChanged(pageFrom(1));

  const figures = {
    ms: runs.map(({ ms }) => ms).sort((a, b) => a - b)[RUNS / 2],
    changed: runs[0].changed,
    changedByKnownPage: again.changed,
  };
  expect(store.getState().feed.results).toHaveLength(PAGE);
  if (process.env.FIGURES) writeFileSync(process.env.FIGURES, JSON.stringify(figures));
  else console.info(figures);
});
