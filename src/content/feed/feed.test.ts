/*
 * Runs the feed's sagas against a test backend and checks both the requests that the backend
 * logged and the state they left in the app. One backend serves all tests; before each of them its
 * store is refilled, its rules and log are emptied, and a new app is started and signed in. The
 * helpers read these shared variables when they are called, so they follow the app of the running
 * test.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test } from '@jest/globals';
import { blankPlaylist } from '../../../backend/content/newPlaylist';
import { blankVesk } from '../../../backend/content/newVesk';
import { fillScenario } from '../../../backend/scenarios/scenarios';
import { logout, switchActiveOrganization } from '@/accounts/auth/authSlice';
import { deletePlaylist } from '@/content/playlists/playlistActions';
import { playlistSagaWatcher } from '@/content/playlists/playlistSagaWatcher';
import type { FeedRequest } from '@/content/records/feedRecords';
import { deleteVesk } from '@/content/vesks/veskActions';
import { signInAs } from '@/test/signInAs';
import { startTestApp, startTestBackend, until } from '@/test/startTestApp';
import { feedSagaWatcher } from './feedSagaWatcher';
import { canLoadMoreSelector } from './feedSelectors';
import { loadNextPage, setCreatorIds, setSearchStr, setTypes } from './feedSlice';

const ORGANIZATION = 12;
const VESKS = 590;

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let app: ReturnType<typeof startTestApp>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());
beforeEach(() => {
  fillScenario('empty', backend);
  backend.rules.remove();
  backend.requestLog.clear();
  app = startTestApp(feedSagaWatcher, playlistSagaWatcher);
  signInAs(app, backend);
});
afterEach(() => app.stop());

const feed = () => app.getState().feed;
/**
 * This already holds while nothing has begun to load, so after a debounced request a test must
 * first wait for the request itself.
 */
const loaded = () => until(() => !feed().isLoading);
const requests = () => backend.requestLog.after(0);
const pages = () =>
  requests()
    .filter(({ path }) => path === '/api/feed/')
    .map(({ body }) => body as FeedRequest);

function addVesk(id: number, subject: string) {
  const owner = backend.store.users.get(101);
  const vesk = { ...blankVesk(id, ORGANIZATION, owner, backend.store), subject };
  backend.store.vesks.put(id, vesk);
}

function addPlaylist(id: number, subject: string, is_quiz = false) {
  const creator = backend.store.users.get(101);
  const playlist = blankPlaylist(id, ORGANIZATION, creator, backend.store);
  backend.store.playlists.put(id, { ...playlist, subject, is_quiz });
}

/** 600 entries: 40 pages. */
function fillLargeFeed() {
  // The ids 1 to 10 are given to vesks and playlists alike, so the large feed also shows whether
  // the two are kept apart.
  for (let id = 1; id <= VESKS; id += 1) addVesk(id, `Vesk ${id}`);
  for (let id = 1; id <= 10; id += 1) addPlaylist(id, `Playlist ${id}`);
}

/** Like a list whose end is always in sight. */
async function scrollToTheEnd() {
  // The loop ends when the last page is in, and also after a failed page; without the latter a
  // failing backend would keep it asking.
  while (canLoadMoreSelector(app.getState())) {
    app.dispatch(loadNextPage({}));
    // The second request finds the first still under way and must be ignored, or a page would be
    // asked for twice.
    app.dispatch(loadNextPage({}));
    await loaded();
  }
}

/** How many of these requests were under way at the same time. */
function mostAtOnce(path: RegExp) {
  // Turns each request into a +1 at its start and a -1 at its end; the highest running sum is the
  // answer. At equal times the ends sort first, so requests lasting from 0 to 3 and from 3 to 6
  // count as one at a time, not two.
  const times = requests()
    .filter(request => path.test(request.path))
    .flatMap(({ at, ms }) => [
      { at, change: 1 },
      { at: at + (ms ?? 0), change: -1 },
    ])
    .sort((a, b) => a.at - b.at || a.change - b.change);
  let now = 0;
  return Math.max(...times.map(({ change }) => (now += change)));
}

test('40 pages come once each, and what they leave out is fetched 8 at a time', async () => {
  fillLargeFeed();
  // The delay keeps requests open long enough to overlap.
  backend.rules.add({ method: 'GET', path: '/api/**', delayMs: 3 });
  await scrollToTheEnd();
  expect(pages().map(({ page }) => page)).toEqual(Array.from({ length: 40 }, (_, i) => i + 1));
  expect(feed().results).toHaveLength(VESKS + 10);
  // A vesk and a playlist may have the same id.
  expect(new Set(feed().results.map(({ content_type, id }) => `${content_type} ${id}`)).size).toBe(
    VESKS + 10,
  );
  // Records may still be on their way when the last page is in, so the overlaps are counted only
  // after every request has a status.
  await until(() => requests().every(({ status }) => status));
  expect(mostAtOnce(/^\/api\/(vesks|playlists)\/\d+\/$/)).toBeLessThanOrEqual(8);
});

test('typing asks once, for the last text, and a slow answer to an earlier one is dropped', async () => {
  addVesk(1, 'Fire drill');
  addVesk(2, 'Fitting a rucksack');
  // Only the first feed request is slow: its answer after 150 ms falls into the 300 ms typing
  // pause that the later texts wait for.
  backend.rules.add({ path: '/api/feed/', times: 1, delayMs: 150 });
  app.dispatch(setSearchStr('fi'));
  app.dispatch(loadNextPage({ reset: true }));
  await until(() => pages().length);
  // Each text restarts the pause, so 'fir' and 'fire' never become requests.
  for (const text of ['fir', 'fire', 'fire d']) {
    app.dispatch(setSearchStr(text));
    app.dispatch(loadNextPage({ reset: true, debounce: true }));
  }
  // The end of the old list must not push the search aside.
  app.dispatch(loadNextPage({}));
  // The second request marks the end of the pause; only from then on does the loading flag speak
  // of the last search.
  await until(() => pages().length === 2);
  await loaded();
  expect(pages().map(({ filters }) => filters.search)).toEqual(['fi', 'fire d']);
  // Both subjects match 'fi' but only one matches 'fire d', so a second entry here would come from
  // the dropped answer.
  expect(feed().results).toEqual([{ content_type: 'vesk', id: 1 }]);
});

test('filters are sent, and only an unfiltered first page tells whether there is own content', async () => {
  addPlaylist(5, 'Everything');
  app.dispatch(loadNextPage({}));
  await loaded();
  // One single playlist does not count as own content: 1 > 1 is false, and there is no vesk beside
  // it.
  expect(feed().hasUserContent).toBe(false);

  addPlaylist(6, 'Safety', true);
  app.dispatch(setTypes(['quiz']));
  app.dispatch(setCreatorIds([101]));
  app.dispatch(loadNextPage({ reset: true }));
  await loaded();
  expect(pages()[1].filters).toEqual({ organization: 12, type: ['quiz'], creatorIds: [101] });
  expect(feed()).toMatchObject({ hasUserContent: false, results: [{ id: 6 }] });

  app.dispatch(loadNextPage({ withBaseFiltersAndSorting: true }));
  await loaded();
  expect(pages()[2].filters).toEqual({ organization: 12, type: ['all'] });
  // The unfiltered page holds two playlists, and 2 > 1 turns the flag on.
  expect(feed().hasUserContent).toBe(true);
});

test('a failed page comes again only when the user asks for it', async () => {
  fillLargeFeed();
  app.dispatch(loadNextPage({}));
  await loaded();
  backend.rules.add({ path: '/api/feed/', times: 1, status: 500 });
  // Page 2 fails, which ends the scrolling; the page number stays at 2 so that the same page can
  // be asked for again.
  await scrollToTheEnd();
  expect(feed()).toMatchObject({ isFailed: true, nextPage: 2 });
  expect(pages()).toHaveLength(2);

  // Dispatched without asking the selector first, as a tap of the user would be.
  app.dispatch(loadNextPage({}));
  await loaded();
  expect(pages().map(({ page }) => page)).toEqual([1, 2, 2]);
  expect(feed()).toMatchObject({ isFailed: false, nextPage: 3 });
});

test.each([
  ['signing out', logout()],
  ['leaving the organization', switchActiveOrganization(14)],
])('an answer that comes after %s changes nothing', async (_, leave) => {
  addVesk(1, 'Fire drill');
  backend.rules.add({ path: '/api/feed/', delayMs: 30 });
  app.dispatch(loadNextPage({}));
  // The request must have reached the backend before the user leaves, or there would be no late
  // answer to ignore.
  await until(() => pages().length);
  app.dispatch(leave);
  await until(() => requests()[0].status);
  // The backend has answered by now; the pause gives the app time to handle the answer, if it
  // wrongly still listens.
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(feed()).toMatchObject({ results: [], isLoading: false, nextPage: 1 });
  expect(app.getState().vesk.vesksMap).toEqual({});
});

test('a user without organizations has an empty feed, and nothing is asked', async () => {
  fillScenario('demo', backend);
  signInAs(app, backend, 109);
  // Cleared once more after signing in, so that only requests caused by the feed could show up.
  backend.requestLog.clear();
  app.dispatch(loadNextPage({}));
  expect(feed()).toMatchObject({ isLoading: false, isFailed: false, nextPage: null, results: [] });
  expect(requests()).toEqual([]);
});

test('a deleted playlist leaves a vesk with the same id where it is', async () => {
  addVesk(7, 'Fire drill');
  addPlaylist(7, 'Safety');
  app.dispatch(loadNextPage({}));
  await loaded();
  app.dispatch(deletePlaylist(7));
  // No wait is needed: the reducer removes the entry during the dispatch, comparing the kind as
  // well as the id.
  expect(feed().results).toEqual([{ content_type: 'vesk', id: 7 }]);
  app.dispatch(deleteVesk(7));
  expect(feed().results).toEqual([]);
});
