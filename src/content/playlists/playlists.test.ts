/*
 * Runs the playlist and feed sagas against a test backend, and checks the state of the app, the
 * backend's records and its request log. Each test starts with one vesk, one quiz and one playlist
 * that the feed has loaded. Toasts and cover uploads are mocked, while the other requests reach
 * the backend, where rules can delay them or make them fail. Most waiting is done with `until`, as
 * the sagas finish after the dispatch has returned.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import { blankPlaylist } from '../../../backend/content/newPlaylist';
import { blankVesk } from '../../../backend/content/newVesk';
import type { Rule } from '../../../backend/dev/Rules';
import { fillScenario } from '../../../backend/scenarios/scenarios';
import { setPlaylistToEdit } from '@/content/create_playlist/createPlaylistSlice';
import { feedSagaWatcher } from '@/content/feed/feedSagaWatcher';
import { loadNextPage } from '@/content/feed/feedSlice';
import { uploadCover } from '@/content/item_tasks/uploadCover';
import type { PlaylistRecord } from '@/content/records/playlistRecords';
import { signInAs } from '@/test/signInAs';
import { startTestApp, startTestBackend, until } from '@/test/startTestApp';
import { showToast } from '@/ui/toasts/showToast';
import * as actions from './playlistActions';
import { playlistSagaWatcher } from './playlistSagaWatcher';

jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));
// The mock has no result of its own, so a test that uploads a cover must supply an implementation.
jest.mock('@/content/item_tasks/uploadCover', () => ({ uploadCover: jest.fn() }));

const QUIZ = 50;
const PLAYLIST = 51;

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let app: ReturnType<typeof startTestApp>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());
beforeEach(async () => {
  // The mock and the backend outlive a single test. Without this clean-up a toast, rule or request
  // of an earlier test would count in the next one.
  jest.mocked(showToast).mockClear();
  fillScenario('empty', backend);
  backend.rules.remove();
  backend.requestLog.clear();
  app = startTestApp(feedSagaWatcher, playlistSagaWatcher);
  signInAs(app, backend);
  const { store } = backend;
  const ana = store.users.get(101);
  store.vesks.put(7, { ...blankVesk(7, 12, ana, store), subject: 'Fire drill' });
  // The share has an id of its own, 70, apart from the id of its vesk, 7. The quiz and the
  // playlist both list the same vesk.
  const vesk_shares = [{ id: 70, vesk: 7, order: 1, playlist_section: 'body' as const }];
  for (const [id, subject] of [
    [QUIZ, 'Safety'],
    [PLAYLIST, 'First week'],
  ] as const) {
    const blank = blankPlaylist(id, 12, ana, store);
    store.playlists.put(id, { ...blank, subject, is_quiz: id === QUIZ, vesk_shares });
  }
  app.dispatch(loadNextPage({}));
  // Without an argument this looks for the playlist, so the test begins once the feed has brought
  // it.
  await until(() => stored());
});
afterEach(() => app.stop());

const requests = () => backend.requestLog.after(0);
const rule = (fields: Partial<Rule>) => backend.rules.add({ path: '/api/**', ...fields });
/**
 * The cast hides that a record can be absent; the deletion tests count on getting undefined here.
 */
const stored = (id = PLAYLIST) => app.getState().playlist.playlistsMap[id] as PlaylistRecord;
const marker = () => app.getState().playlist.playlistsInProgress[PLAYLIST]?.COVER?.status;

test('of two covers chosen in quick succession the second one stays', async () => {
  // Holds the resolvers of the pending uploads, so that the test decides when they finish.
  const uploads: (() => void)[] = [];
  jest.mocked(uploadCover).mockImplementation(async ({ uri }) => {
    await new Promise<void>(resolve => uploads.push(resolve));
    const id = backend.store.newId('images');
    return backend.store.images.put(id, { id, image: `https://a.test/${String(uri)}` });
  });
  for (const uri of ['first.png', 'second.png']) {
    app.dispatch(actions.uploadPlaylistCoverImage({ playlistId: PLAYLIST, uri }));
  }
  // Both uploads must be pending by now, since one that registered later would never be finished.
  for (const finish of uploads) finish();
  // Nothing was awaited after the resolvers were called, so no run can have ended yet.
  expect(marker()).toBe('IN_PROGRESS');
  await until(() => marker() === 'SUCCESS');
  // With every request answered, a patch for the first cover would show up in the log too.
  await until(() => requests().every(({ status }) => status));
  const patches = requests().filter(({ method }) => method === 'PATCH');
  expect(patches.map(({ body }) => body)).toEqual([
    { cover: expect.any(Number), linked_cover_url: 'https://a.test/second.png' },
  ]);
  expect(stored()).toMatchObject({
    subject: 'First week',
    linked_cover_url: 'https://a.test/second.png',
  });
});

test('a cover that fails leaves the old one, and says so', async () => {
  rule({ method: 'PATCH', status: 500 });
  app.dispatch(actions.updatePlaylistCover({ playlistId: PLAYLIST, uri: 'https://a.test/b.png' }));
  await until(() => marker() === 'ERROR');
  expect(stored().linked_cover_url).toBeNull();
  expect(showToast).toHaveBeenCalledWith('networkError');
});

test('renames arrive in the order in which they were typed', async () => {
  // Only the first rename is held back, by 60 ms. Sent side by side, "First weeks" would arrive
  // before "First we", and the older name would stay on the backend.
  rule({ method: 'PATCH', times: 1, delayMs: 60 });
  for (const subject of ['First we', 'First weeks']) {
    app.dispatch(actions.patchPlaylist(PLAYLIST, { subject }));
  }
  await until(() => stored().subject === 'First weeks');
  expect(backend.store.playlists.get(PLAYLIST)?.subject).toBe('First weeks');
});

test('a quiz is copied once for two taps, and the copy leads the feed', async () => {
  const copy = actions.clonePlaylist({
    playlist: stored(QUIZ),
    org: { id: 12, name: 'Quillfern' },
  });
  app.dispatch(copy);
  // The second dispatch finds "50/12" among the copies under way and returns at once.
  app.dispatch(copy);
  await until(() => jest.mocked(showToast).mock.calls.length);
  // `workspaceName` is undefined for a copy into the active organization, and this matcher treats
  // an undefined property like a missing one.
  expect(showToast).toHaveBeenCalledWith('copySuccess', { veskName: 'Safety' });
  await until(() => app.getState().feed.results.length === 4);
  const [{ id, content_type }] = app.getState().feed.results;
  expect(content_type).toBe('quiz');
  // A quiz has vesks of its own.
  expect(stored(id).vesk_shares).toMatchObject([{ subject: 'Fire drill' }]);
  expect(stored(id).vesk_shares[0].vesk).not.toBe(7);
});

test('a playlist that could not be deleted comes back', async () => {
  // Used up by the first deletion, so the second one at the end of the test goes through.
  rule({ method: 'DELETE', status: 500, times: 1 });
  app.dispatch(actions.deletePlaylist(PLAYLIST));
  // The record is gone as soon as the dispatch returns, before the backend has answered.
  expect(stored()).toBeUndefined();
  await until(() => stored());
  expect(showToast).toHaveBeenCalledWith('networkError');
  app.dispatch(actions.deletePlaylist(PLAYLIST));
  await until(() => !backend.store.playlists.get(PLAYLIST));
});

test('the settings of a quiz are loaded, changed and saved; the picture only when it is the choice', async () => {
  app.dispatch(setPlaylistToEdit({ playlist: stored(QUIZ) }));
  app.dispatch(actions.fetchQuizSettings(QUIZ));
  await until(() => app.getState().playlist.quizSettings);
  app.dispatch(actions.updateQuizBooleanSettings('show_report'));
  app.dispatch(actions.updateQuizColorSettings('question_color', '#809BCE'));
  const image = backend.store.images.put(9, { id: 9, image: 'https://a.test/b.png' });
  // Choosing a picture is not enough: the first save still sends `background: null`. Only after
  // `setHasQuizImageBackground(true)` does the second save carry image 9.
  app.dispatch(actions.setQuizImageBackground(image));

  const saved = () => backend.store.playlists.get(QUIZ)?.settings;
  app.dispatch(actions.postQuizSettings());
  await until(saved);
  expect(saved()).toMatchObject({
    show_report: false,
    question_color: '#809BCE',
    background: null,
  });
  app.dispatch(actions.setHasQuizImageBackground(true));
  app.dispatch(actions.postQuizSettings());
  await until(() => saved()?.background === 9);
});

test('of several playlists to complete, one that fails leaves the others', async () => {
  rule({ path: `/api/playlists/${QUIZ}/`, status: 500 });
  // Changed behind the app's back, so the app can learn of the 12 only from an answer of the
  // backend.
  backend.store.playlists.change(PLAYLIST, { watched: 12 });
  app.dispatch(actions.fetchFullPlaylists([QUIZ, PLAYLIST]));
  await until(() => stored().watched === 12);
  // The quiz keeps the record that the feed brought, and its failed request is logged without a
  // toast.
  expect(stored(QUIZ).subject).toBe('Safety');
  expect(showToast).not.toHaveBeenCalled();
});

test('a late answer writes over no newer name, and brings no deleted playlist back', async () => {
  // The saga stores all fetched playlists together, so 80 ms on the quiz hold back the playlist as
  // well. That leaves time for the rename and the deletion before anything is stored.
  rule({ method: 'GET', path: `/api/playlists/${QUIZ}/`, delayMs: 80 });
  backend.store.playlists.change(PLAYLIST, { watched: 12 });
  app.dispatch(actions.fetchFullPlaylists([QUIZ, PLAYLIST]));
  // The rename has to come after the request for the playlist has left; otherwise its answer would
  // not be a late one.
  await until(() => requests().at(-1)?.path === `/api/playlists/${PLAYLIST}/`);
  app.dispatch(actions.patchPlaylist(PLAYLIST, { subject: 'Second week' }));
  app.dispatch(actions.deletePlaylist(QUIZ));
  await until(() => stored().watched === 12);
  expect(stored().subject).toBe('Second week');
  // The absence of the quiz proves something only once the delayed requests have been answered.
  await until(() => requests().every(({ status }) => status));
  expect(stored(QUIZ)).toBeUndefined();
});
