import { beforeEach, expect, jest, test } from '@jest/globals';
import type { Rule } from '../../../../backend/dev/Rules';
import { createPlaylistSagaWatcher } from '@/data/content/open_playlist/createPlaylistSagaWatcher';
import {
  setPlaylistToEdit,
  updatePlaylist,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { feedSagaWatcher } from '@/data/content/feed/feedSagaWatcher';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { uploadCover } from '@/data/uploads/media_files/uploadCover';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import { showToast } from '@/ui/toasts/showToast';
import * as actions from './playlistActions';
import { playlistFailureSelector, playlistItemSelector } from './playlistSelectors';
import { playlistSagaWatcher } from './playlistSagaWatcher';

jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));
jest.mock('@/data/uploads/media_files/uploadCover', () => ({ uploadCover: jest.fn() }));

const QUIZ = 50;
const PLAYLIST = 51;

const on = withCreator(feedSagaWatcher, playlistSagaWatcher, createPlaylistSagaWatcher);
const { dispatch, state, sent, quiet } = on;

beforeEach(async () => {
  on.addVesk(7, { subject: 'Fire drill' });
  const vesk_shares = [{ id: 70, vesk: 7, order: 1, playlist_section: 'body' as const }];
  on.addPlaylist(QUIZ, { subject: 'Safety', is_quiz: true, vesk_shares });
  on.addPlaylist(PLAYLIST, { subject: 'First week', vesk_shares });
  dispatch(loadNextPage({}));
  await until(() => stored());
});

const requests = () => on.backend.requestLog.after(0);
const rule = (fields: Partial<Rule>) => on.backend.rules.add({ path: '/api/**', ...fields });
const stored = (id = PLAYLIST) => playlistItemSelector(id)(state()) as PlaylistRecord;
const allSaved = () => until(() => Object.keys(state().keptSaves).length === 0);
const refused = () => until(() => Object.values(state().keptSaves).find(each => each.failure));

test('of two covers chosen in quick succession the second one stays', async () => {
  const uploads: (() => void)[] = [];
  jest.mocked(uploadCover).mockImplementation(async picture => {
    const uri = 'uri' in picture ? picture.uri : picture.url;
    await new Promise<void>(resolve => uploads.push(resolve));
    const cover = on.backend.store.newId('images');
    const linked_cover_url = `https://a.test/${String(uri)}`;
    on.backend.store.images.put(cover, { id: cover, image: linked_cover_url });
    return { cover, linked_cover_url };
  });
  for (const uri of ['first.png', 'second.png']) {
    dispatch(actions.uploadPlaylistCoverImage({ playlistId: PLAYLIST, preview: uri, uri }));
  }
  expect(stored().linked_cover_url).toBe('second.png');
  await until(() => uploads.length);
  for (const finish of uploads) finish();
  await allSaved();
  expect(sent('PATCH', /playlists/).map(({ body }) => body)).toEqual([
    { cover: expect.any(Number), linked_cover_url: 'https://a.test/second.png' },
  ]);
  expect(stored()).toMatchObject({
    subject: 'First week',
    linked_cover_url: 'https://a.test/second.png',
  });
});

test('a cover that is slow on its way does not replace the one chosen after it', async () => {
  rule({ method: 'PATCH', times: 1, delayMs: 30 });
  for (const name of ['first', 'second']) {
    const uri = `https://a.test/${name}.png`;
    dispatch(actions.updatePlaylistCover({ playlistId: PLAYLIST, uri }));
  }
  await allSaved();
  const cover = { linked_cover_url: 'https://a.test/second.png' };
  expect(stored()).toMatchObject(cover);
  expect(on.backend.store.playlists.get(PLAYLIST)).toMatchObject(cover);
});

test('a refused cover is saved by another try, which uploads no second picture', async () => {
  const linked_cover_url = 'https://a.test/b.png';
  jest.mocked(uploadCover).mockReset().mockResolvedValue({ linked_cover_url });
  rule({ method: 'PATCH', status: 500, times: 1 });
  const uri = 'b.png';
  dispatch(actions.uploadPlaylistCoverImage({ playlistId: PLAYLIST, preview: uri, uri }));
  const { name, parts, again } = await refused();
  expect({ name, parts }).toEqual({ name: 'First week', parts: ['cover'] });
  dispatch(again);
  await allSaved();
  expect(stored().linked_cover_url).toBe(linked_cover_url);
  expect(uploadCover).toHaveBeenCalledTimes(1);
});

test('of the names typed in one go the last one is sent', async () => {
  for (const subject of ['First we', 'First weeks']) {
    dispatch(actions.patchPlaylist(PLAYLIST, { subject }));
  }
  await allSaved();
  expect(requests().filter(({ method }) => method === 'PATCH')).toHaveLength(1);
  expect(stored().subject).toBe('First weeks');
  expect(on.backend.store.playlists.get(PLAYLIST)?.subject).toBe('First weeks');
});

test('of playlists asked for together the one that is gone is known to be', async () => {
  dispatch(actions.fetchFullPlaylists([PLAYLIST, 99_999]));
  await until(() => playlistFailureSelector(99_999)(state()) === 'gone');
  expect(playlistFailureSelector(PLAYLIST)(state())).toBeUndefined();
});

test('a new name shows before the server has it, and when it has refused it', async () => {
  dispatch(setPlaylistToEdit({ playlist: stored() }));
  dispatch(actions.patchPlaylist(PLAYLIST, { subject: 'First days' }));
  expect(stored().subject).toBe('First days');
  await until(() => state().createPlaylist.editedPlaylist?.subject === 'First days');

  rule({ method: 'PATCH', times: 1, status: 500 });
  dispatch(actions.patchPlaylist(PLAYLIST, { subject: 'Second days' }));
  const { again } = await refused();
  dispatch(setPlaylistToEdit({ playlist: stored() }));
  expect(state().createPlaylist.subject).toBe('Second days');
  dispatch(again);
  await until(() => on.backend.store.playlists.get(PLAYLIST)?.subject === 'Second days');
});

test('a new cover outlives the next save of the playlist', async () => {
  dispatch(setPlaylistToEdit({ playlist: stored() }));
  const cover = { linked_cover_url: 'https://a.test/new.png' };
  dispatch(actions.updatePlaylistCover({ playlistId: PLAYLIST, uri: cover.linked_cover_url }));
  await allSaved();
  dispatch(updatePlaylist());
  await quiet();
  expect(on.backend.store.playlists.get(PLAYLIST)).toMatchObject(cover);
});

test('a quiz is copied once for two taps and a lost answer, and the copy leads the feed', async () => {
  rule({ path: '/api/clone_quiz/', drop: 'answer', times: 1 });
  const copy = actions.clonePlaylist({
    playlist: stored(QUIZ),
    org: { id: 12, name: 'Quillfern' },
  });
  dispatch(copy);
  dispatch(copy);
  await until(() => jest.mocked(showToast).mock.calls.length);
  expect(showToast).toHaveBeenCalledWith('copySuccess', { veskName: 'Safety' });
  await until(() => state().feed.results.length === 4);
  const [{ id, content_type }] = state().feed.results;
  expect(content_type).toBe('quiz');
  // A quiz has vesks of its own.
  expect(stored(id).vesk_shares).toMatchObject([{ subject: 'Fire drill' }]);
  expect(stored(id).vesk_shares[0].vesk).not.toBe(7);
});

test('a playlist that could not be deleted comes back', async () => {
  rule({ method: 'DELETE', status: 500, times: 1 });
  dispatch(actions.deletePlaylist(PLAYLIST));
  expect(stored()).toBeUndefined();
  await until(() => stored());
  dispatch((await refused()).again);
  await until(() => !on.backend.store.playlists.get(PLAYLIST));
});

test('the settings of a quiz are loaded, changed and saved; the picture only when it is the choice', async () => {
  dispatch(setPlaylistToEdit({ playlist: stored(QUIZ) }));
  rule({ path: `/api/playlists/${QUIZ}/settings/`, times: 1, status: 500 });
  dispatch(actions.fetchQuizSettings(QUIZ));
  await until(() => state().playlist.haveQuizSettingsFailed);
  dispatch(actions.fetchQuizSettings(QUIZ));
  await until(() => state().playlist.quizSettings);
  expect(state().playlist.haveQuizSettingsFailed).toBe(false);
  dispatch(actions.updateQuizBooleanSettings('show_report'));
  dispatch(actions.updateQuizColorSettings('question_color', '#809BCE'));
  const image = on.backend.store.images.put(9, { id: 9, image: 'https://a.test/b.png' });
  dispatch(actions.setQuizImageBackground(image));

  const saved = () => on.backend.store.playlists.get(QUIZ)?.settings;
  const post = (background: number | null) =>
    dispatch(
      actions.postQuizSettings({
        id: QUIZ,
        changes: { ...state().playlist.quizSettings, background },
      }),
    );
  post(null);
  await until(saved);
  expect(saved()).toMatchObject({
    show_report: false,
    question_color: '#809BCE',
    background: null,
  });
  post(image.id);
  await until(() => saved()?.background === 9);
});

test('of several playlists to complete, one that fails leaves the others', async () => {
  rule({ path: `/api/playlists/${QUIZ}/`, status: 500 });
  on.backend.store.playlists.change(PLAYLIST, { watched: 12 });
  dispatch(actions.fetchFullPlaylists([QUIZ, PLAYLIST]));
  await until(() => stored().watched === 12);
  expect(stored(QUIZ).subject).toBe('Safety');
  expect(showToast).not.toHaveBeenCalled();
});

test('a late answer writes over no newer name, and brings no deleted playlist back', async () => {
  rule({ method: 'GET', path: `/api/playlists/${QUIZ}/`, delayMs: 80 });
  on.backend.store.playlists.change(PLAYLIST, { watched: 12 });
  dispatch(actions.fetchFullPlaylists([QUIZ, PLAYLIST]));
  await until(() => requests().at(-1)?.path === `/api/playlists/${PLAYLIST}/`);
  dispatch(actions.patchPlaylist(PLAYLIST, { subject: 'Second week' }));
  dispatch(actions.deletePlaylist(QUIZ));
  await until(() => stored().watched === 12);
  expect(stored().subject).toBe('Second week');
  await quiet();
  expect(stored(QUIZ)).toBeUndefined();
});
