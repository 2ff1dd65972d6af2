import { expect, jest, test } from '@jest/globals';
import {
  logout,
  refreshUserSuccess,
  switchActiveOrganization,
} from '@/data/accounts/auth/authSlice';
import { deletePlaylist, patchPlaylist } from '@/data/content/playlists/playlistActions';
import { playlistSagaWatcher } from '@/data/content/playlists/playlistSagaWatcher';
import type { FeedRequest } from '@/data/content/records/feedRecords';
import { deleteVesk } from '@/data/content/vesks/veskActions';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { until } from '@/test/startTestApp';
import { ORGANIZATION, withCreator } from '@/test/withCreator';
import { feedSagaWatcher } from './feedSagaWatcher';
import { canLoadMoreSelector } from './feedSelectors';
import {
  loadNextPage,
  refreshCards,
  setCreatorIds,
  setSearchStr,
  setSortDirection,
  setSortField,
  setTypes,
} from './feedSlice';

jest.mock('@/ui/toasts/showToast');

const VESKS = 590;

const on = withCreator(feedSagaWatcher, playlistSagaWatcher, veskSagaWatcher);
const { dispatch, state, quiet } = on;

const feed = () => state().feed;
const loaded = () => until(() => !feed().isLoading);
const requests = () => on.backend.requestLog.after(0);
const pages = () =>
  requests()
    .filter(({ path }) => path === '/api/feed/')
    .map(({ body }) => body as FeedRequest);

const addVesk = (id: number, subject: string) => on.addVesk(id, { subject });

/** 40 pages. */
function fillLargeFeed() {
  for (let id = 1; id <= VESKS; id += 1) addVesk(id, `Vesk ${id}`);
  for (let id = 1; id <= 10; id += 1) on.addPlaylist(id, { subject: `Playlist ${id}` });
}

/** Like a list whose end is always in sight. */
async function scrollToTheEnd() {
  while (canLoadMoreSelector(state())) {
    dispatch(loadNextPage({}));
    dispatch(loadNextPage({}));
    await loaded();
  }
}

test('40 pages come once each', async () => {
  fillLargeFeed();
  on.backend.rules.add({ method: 'GET', path: '/api/**', delayMs: 3 });
  await scrollToTheEnd();
  expect(pages().map(({ page }) => page)).toEqual(Array.from({ length: 40 }, (_, i) => i + 1));
  // A vesk and a playlist may have the same id.
  const entries = feed().results.map(({ content_type, id }) => `${content_type} ${id}`);
  expect(new Set(entries).size).toBe(VESKS + 10);
});

test('a search, a filter and an order hold for all pages', async () => {
  fillLargeFeed();
  dispatch(setSearchStr('vesk 1'));
  dispatch(setTypes(['vesk']));
  dispatch(setSortField('subject'));
  dispatch(setSortDirection('asc'));
  await scrollToTheEnd();
  expect(pages().map(({ page }) => page)).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
  expect(feed().results).toHaveLength(111);
  expect(feed().results.slice(0, 3)).toEqual([1, 10, 11].map(id => ({ content_type: 'vesk', id })));
  expect(pages()[7]).toMatchObject({
    filters: { search: 'vesk 1', type: ['vesk'] },
    sort: { field: 'subject', direction: 'asc' },
  });
});

test('typing asks once, for the last text, and a slow answer to an earlier one is dropped', async () => {
  addVesk(1, 'Fire drill');
  addVesk(2, 'Fitting a rucksack');
  on.backend.rules.add({ path: '/api/feed/', times: 1, delayMs: 150 });
  dispatch(setSearchStr('fi'));
  dispatch(loadNextPage({ reset: true }));
  await until(() => pages().length);
  for (const text of ['fir', 'fire', 'fire d']) {
    dispatch(setSearchStr(text));
    dispatch(loadNextPage({ reset: true, debounce: true }));
  }
  // The end of the old list must not push the search aside.
  dispatch(loadNextPage({}));
  await until(() => pages().length === 2);
  await loaded();
  expect(pages().map(({ filters }) => filters.search)).toEqual(['fi', 'fire d']);
  expect(feed().results).toEqual([{ content_type: 'vesk', id: 1 }]);
});

test('filters are sent, and only an unfiltered first page tells whether there is own content', async () => {
  on.addPlaylist(5);
  dispatch(loadNextPage({}));
  await loaded();
  expect(feed().hasUserContent).toBe(false);

  on.addPlaylist(6, { is_quiz: true });
  dispatch(setTypes(['quiz']));
  dispatch(setCreatorIds([101]));
  dispatch(loadNextPage({ reset: true }));
  await loaded();
  expect(pages()[1].filters).toEqual({ organization: 12, type: ['quiz'], creatorIds: [101] });
  expect(feed()).toMatchObject({ hasUserContent: false, results: [{ id: 6 }] });

  dispatch(loadNextPage({ withBaseFiltersAndSorting: true }));
  await loaded();
  expect(pages()[2].filters).toEqual({ organization: 12, type: ['all'] });
  expect(feed().hasUserContent).toBe(true);
});

test('a failed page comes again only when the user asks for it', async () => {
  fillLargeFeed();
  dispatch(loadNextPage({}));
  await loaded();
  on.backend.rules.add({ path: '/api/feed/', times: 1, status: 500 });
  await scrollToTheEnd();
  expect(feed()).toMatchObject({ isFailed: true, nextPage: 2 });
  expect(pages()).toHaveLength(2);

  dispatch(loadNextPage({}));
  await loaded();
  expect(pages().map(({ page }) => page)).toEqual([1, 2, 2]);
  expect(feed()).toMatchObject({ isFailed: false, nextPage: 3 });
});

test.each([
  ['signing out', logout()],
  ['leaving the organization', switchActiveOrganization(14)],
])('an answer that comes after %s changes nothing', async (_, leave) => {
  addVesk(1, 'Fire drill');
  on.backend.rules.add({ path: '/api/feed/', delayMs: 30 });
  dispatch(loadNextPage({}));
  await until(() => pages().length);
  dispatch(leave);
  await quiet();
  expect(feed()).toMatchObject({ results: [], isLoading: false, nextPage: 1 });
  expect(state().vesk.vesksMap).toEqual({});
});

test('without content, or without an organization, the feed ends as empty', async () => {
  const empty = { isLoading: false, isFailed: false, nextPage: null, results: [] };
  dispatch(loadNextPage({}));
  await loaded();
  expect(feed()).toMatchObject({ ...empty, hasUserContent: false });
  expect(canLoadMoreSelector(state())).toBe(false);

  const user = { ...state().auth.user!, organizations: [] };
  dispatch(refreshUserSuccess({ user, isSignup: false }));
  dispatch(switchActiveOrganization(0));
  dispatch(loadNextPage({}));
  await loaded();
  expect(feed()).toMatchObject(empty);
  expect(pages()).toHaveLength(1);
});

test('what is being deleted stays away, also when a page still lists it', async () => {
  for (const id of [1, 2]) {
    addVesk(id, 'Fire drill');
    on.addPlaylist(id);
  }
  const kept = [
    { content_type: 'playlist', id: 2 },
    { content_type: 'vesk', id: 2 },
  ];
  dispatch(loadNextPage({}));
  await loaded();
  on.backend.rules.add({ method: 'DELETE', path: '/api/**', delayMs: 60 });
  dispatch(deleteVesk(1));
  dispatch(deletePlaylist(1));
  for (const organization of [14, ORGANIZATION]) dispatch(switchActiveOrganization(organization));
  dispatch(loadNextPage({ withBaseFiltersAndSorting: true }));
  await loaded();
  expect(feed().results).toEqual(expect.arrayContaining(kept));
  expect(feed().results).toHaveLength(2);
  expect(state().vesk.vesksMap[1]).toBeUndefined();
  await quiet();
  expect(on.backend.store.vesks.all()).toHaveLength(1);
});

test('a deleted playlist leaves a vesk with the same id where it is', async () => {
  addVesk(7, 'Fire drill');
  on.addPlaylist(7);
  dispatch(loadNextPage({}));
  await loaded();
  dispatch(deletePlaylist(7));
  expect(feed().results).toEqual([{ content_type: 'vesk', id: 7 }]);
  dispatch(deleteVesk(7));
  expect(feed().results).toEqual([]);
});

test('an odd record is left out, and the others show', async () => {
  const whole = { id: 5, content_type: 'playlist', subject: 'Safety', vesk_shares: [] };
  const results = [null, { ...whole, id: 4, vesk_shares: undefined }, whole];
  on.backend.rules.add({ path: '/api/feed/', body: { page: 1, total_pages: 1, results } });
  dispatch(loadNextPage({}));
  await loaded();
  expect(feed()).toMatchObject({ isFailed: false, results: [{ id: 5 }] });
});

test('cards tell new figures without a new list', async () => {
  on.addVesk(1, { subject: 'Seen' });
  dispatch(loadNextPage({}));
  await loaded();
  const { results } = feed();
  on.backend.store.vesks.change(1, { subject: 'Seen again' });
  dispatch(refreshCards());
  await until(() => state().vesk.vesksMap[1].subject === 'Seen again');
  expect(feed().results).toBe(results);
});

test('a name that is still on its way is not undone by a refresh', async () => {
  on.addPlaylist(5, { subject: 'Safety' });
  dispatch(loadNextPage({}));
  await loaded();
  const subject = () => state().playlist.playlistsMap[5].subject;
  dispatch(patchPlaylist(5, { subject: 'Safety first' }));
  dispatch(refreshCards());
  await until(() => pages().length === 2);
  await until(() => on.backend.store.playlists.get(5)?.subject === 'Safety first');
  await quiet();
  expect(subject()).toBe('Safety first');
});
