import { beforeEach, expect, jest, test } from '@jest/globals';
import { userSelector } from '@/data/accounts/auth/authSelectors';
import { initAuthSuccess, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import {
  postPlaylist,
  resetCreatePlaylistState,
  resetPlaylistAsQuiz,
  setPlaylistSubject,
  setPlaylistToEdit,
  updatePlaylist,
  updateSelectedVesks,
} from './createPlaylistSlice';
import {
  editVeskIntroMediaData,
  editVeskQuestion,
} from '@/data/content/open_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import { deletePlaylist } from '@/data/content/playlists/playlistActions';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import { playlistSagaWatcher } from '@/data/content/playlists/playlistSagaWatcher';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { blankMedia, EFileType } from '@/data/content/records/veskRecords';
import { setIsQuiz, setQuestionContent } from '@/data/content/question/veskQuestionSlice';
import {
  cleanEditAndCreateVeskState,
  fetchVeskToEditRequest,
} from '@/data/content/vesks/veskActions';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { until } from '@/test/startTestApp';
import { ORGANIZATION, withCreator } from '@/test/withCreator';
import { beginQuizQuestion } from './beginQuizQuestion';
import { createPlaylistSagaWatcher } from './createPlaylistSagaWatcher';
import { inQuizSelector } from './inQuiz';
import { unsavedPlaylistPartsSelector } from './unsavedPlaylistParts';

jest.mock('@/ui/toasts/showToast');

const { INTRO, BODY } = EPlaylistSection;

const on = withCreator(
  createVeskSagaWatcher,
  createPlaylistSagaWatcher,
  playlistSagaWatcher,
  veskSagaWatcher,
);
const { dispatch, state, sent, quiet } = on;

const media = {
  ...blankMedia,
  id: 41,
  file_type: EFileType.IMAGE,
  image_url: 'https://a.test/1.png',
};

beforeEach(() => {
  on.backend.store.media.put(media.id, media);
  beginQuiz('Safety');
});

const allSaved = () => until(() => Object.keys(state().keptSaves).length === 0);
const vesks = () => on.backend.store.vesks.all();
const quizzes = () => on.backend.store.playlists.all();
/** The names of a quiz's vesks in their order. */
const contentOf = (index = 0) =>
  [...quizzes()[index].vesk_shares]
    .sort((a, b) => a.order - b.order)
    .map(({ vesk }) => on.backend.store.vesks.get(vesk)?.subject);

function beginQuiz(subject: string) {
  dispatch(resetCreatePlaylistState());
  dispatch(resetPlaylistAsQuiz());
  dispatch(setPlaylistSubject(subject));
  dispatch(cleanEditAndCreateVeskState());
}

function save(section: EPlaylistSection) {
  const veskId = selectedVeskIdSelector(state());
  const place = { veskId, inQuiz: inQuizSelector(section, true)(state()) };
  dispatch(
    section === INTRO
      ? editVeskIntroMediaData({ ...place, media, isCover: true })
      : editVeskQuestion(place),
  );
  return on.saveEnds();
}

function writeQuestion(text: string) {
  dispatch(setIsQuiz());
  dispatch(setQuestionContent(text));
}

test('a new quiz is posted with its intro; a question saved meanwhile joins it', async () => {
  on.backend.rules.add({ method: 'POST', path: '/api/playlists/', delayMs: 50 });
  void save(INTRO);
  void save(INTRO);
  expect(unsavedPlaylistPartsSelector(state())).toEqual([]);
  await until(() => state().createPlaylist.isPosting);

  beginQuizQuestion(on.app);
  writeQuestion('Question');
  await save(BODY);
  await until(() => quizzes()[0]?.vesk_shares.length === 2);
  await quiet();
  expect(quizzes()).toMatchObject([{ linked_cover_url: media.image_url }]);
  expect(vesks()).toHaveLength(2);
  expect(sent('POST', /create_or_update_vesk/)).toHaveLength(2);
  expect(contentOf()).toEqual(['Safety_intro', 'Question']);
  expect(vesks().map(vesk => vesk.vesk_sections.map(({ type }) => type))).toEqual([
    ['content', 'intro'],
    ['content', 'question'],
  ]);
  expect(state().createPlaylist).toMatchObject({ isPosting: false, subject: 'Safety' });
  expect(state().createPlaylist.editedPlaylist?.id).toBe(quizzes()[0].id);
});

test('an intro added later stands first, and the shares keep their ids', async () => {
  writeQuestion('One');
  await save(BODY);
  beginQuizQuestion(on.app);
  writeQuestion('Two');
  await save(BODY);
  await until(() => quizzes()[0]?.vesk_shares.length === 2);
  const before = quizzes()[0].vesk_shares.map(({ id }) => id);
  dispatch(cleanEditAndCreateVeskState());
  await save(INTRO);
  await until(() => quizzes()[0].vesk_shares.length === 3);
  await quiet();
  expect(contentOf()).toEqual(['Safety_intro', 'One', 'Two']);
  expect(quizzes()[0].vesk_shares.map(({ id }) => id)).toEqual(expect.arrayContaining(before));
});

test.each([
  ['first', 0],
  ['last', 1],
])('a quiz has one intro, the one begun last, though the other is saved %s', async (_, place) => {
  on.backend.rules.add({ path: '/api/vesks/*/intro/', times: 2, status: 400 });
  expect(await save(INTRO)).toBe('refused');
  dispatch(cleanEditAndCreateVeskState());
  expect(await save(INTRO)).toBe('refused');
  const tries = Object.values(state().keptSaves).map(({ again }) => again);
  for (const again of place ? tries.reverse() : tries) {
    dispatch(again);
    await quiet();
    await on.saveEnds();
  }
  const [, later] = vesks();
  expect(quizzes()).toMatchObject([{ vesk_shares: [{ vesk: later.id }] }]);
});

test.each(['before', 'after'])('nothing follows a deleted quiz, posted %s the tap', async when => {
  on.backend.rules.add({ path: '/api/vesks/*/intro/', times: 1, delayMs: 300 });
  const quiz = () => Object.values(state().playlist.playlistsMap)[0];
  dispatch(postPlaylist());
  if (when === 'before') await until(quiz);
  const late = save(INTRO);
  dispatch(deletePlaylist((await until(quiz)).id));
  expect(await late).toBe('saved');
  await quiet();
  expect(await on.saveEnds()).toBe('saved');
  await quiet();
  expect(sent('PATCH', /playlists/)).toHaveLength(0);
});

test('a question saved while its quiz is refused is in it after another try', async () => {
  const refusal = { method: 'POST', path: '/api/playlists/', times: 1, status: 403, delayMs: 400 };
  on.backend.rules.add(refusal);
  void save(INTRO);
  await until(() => sent('POST', /playlists/).length);
  beginQuizQuestion(on.app);
  writeQuestion('Question');
  expect(await save(BODY)).toBe('refused');
  const [{ again }] = Object.values(state().keptSaves);
  dispatch(again);
  await until(() => quizzes().length);
  await allSaved();
  await quiet();
  expect(contentOf()).toEqual(['Safety_intro', 'Question']);
});

test('what is written while a question is saved stays, in that one or in the next', async () => {
  const slowly = { path: '/api/create_or_update_vesk/', times: 1, delayMs: 40 };
  on.backend.rules.add(slowly);
  writeQuestion('One');
  const first = save(BODY);
  dispatch(setQuestionContent('One, better'));
  await first;
  expect(state().veskQuestion.text).toBe('One, better');

  on.backend.rules.add(slowly);
  const second = save(BODY);
  beginQuizQuestion(on.app);
  writeQuestion('Two');
  await second;
  expect(state().veskQuestion.text).toBe('Two');
  await save(BODY);
  await allSaved();
  expect(contentOf()).toEqual(['One, better', 'Two']);
  expect(vesks()).toHaveLength(2);
});

test('a stored question is changed, not added again', async () => {
  writeQuestion('One');
  await save(BODY);
  await until(() => quizzes().length);
  const [{ id }] = vesks();
  await new Promise<void>(resolve => dispatch(fetchVeskToEditRequest(id, resolve)));
  dispatch(setQuestionContent('One, better'));
  // On another device.
  on.backend.store.vesks.change(id, { description: 'For new people' });
  await save(BODY);
  dispatch(updatePlaylist());
  await allSaved();
  expect(vesks()).toMatchObject([{ subject: 'One, better', description: 'For new people' }]);
  const question = vesks()[0].vesk_sections.find(({ type }) => type === 'question');
  expect(question?.questions.map(({ text }) => text)).toEqual(['One, better']);
  expect(quizzes()[0].vesk_shares).toHaveLength(1);
});

test('the answer for a quiz that was left does not enter the next one', async () => {
  on.backend.rules.add({ method: 'POST', path: '/api/playlists/', times: 1, delayMs: 40 });
  dispatch(postPlaylist());
  await until(() => sent('POST', /playlists/).length);
  beginQuiz('Returns');
  await until(() => quizzes().length);
  await quiet();
  const next = { subject: 'Returns', editedPlaylist: null, isPosting: false };
  expect(state().createPlaylist).toMatchObject(next);

  dispatch(postPlaylist());
  await until(() => quizzes().length === 2);
  expect(quizzes().map(({ subject }) => subject)).toEqual(['Safety', 'Returns']);
});

test('a quiz that is left, and opened again, while it is being saved loses nothing', async () => {
  dispatch(postPlaylist());
  const { id } = await until(() => Object.values(state().playlist.playlistsMap)[0]);
  const slowly = { times: 1, delayMs: 40 };
  on.backend.rules.add({ path: '/api/create_or_update_vesk/', ...slowly });
  on.backend.rules.add({ method: 'PATCH', path: '/api/playlists/*/', ...slowly });
  writeQuestion('Late');
  const late = save(BODY);
  dispatch(setPlaylistSubject('Safety first'));
  dispatch(updatePlaylist());
  beginQuiz('Returns');
  await until(() => sent('PATCH', /playlists/).length);

  dispatch(setPlaylistToEdit({ playlist: playlistItemSelector(id)(state())! }));
  expect(state().createPlaylist.subject).toBe('Safety first');
  beginQuiz('Returns');
  await late;
  await quiet();
  expect(quizzes()).toMatchObject([{ subject: 'Safety first' }]);
  expect(contentOf()).toEqual(['Late']);
  expect(state().createPlaylist).toMatchObject({ selectedVesks: [] });
});

test.each([
  ['another quiz was begun', () => beginQuiz('Returns')],
  ['the organization was left', () => void dispatch(switchActiveOrganization(77))],
])('a quiz whose first vesk is saved after %s is posted where it belongs', async (_, leave) => {
  on.backend.rules.add({ path: '/api/create_or_update_vesk/', times: 1, delayMs: 30 });
  const late = save(INTRO);
  leave();
  const { subject } = state().createPlaylist;
  await late;
  await quiet();
  expect(quizzes()).toMatchObject([{ subject: 'Safety', organization: ORGANIZATION }]);
  expect(contentOf()).toEqual(['Safety_intro']);
  expect(state().createPlaylist).toMatchObject({ subject, editedPlaylist: null, isPosting: false });
});

test('a question belongs to the organization of its quiz, whichever is active', async () => {
  dispatch(postPlaylist());
  const playlist = await until(() => Object.values(state().playlist.playlistsMap)[0]);
  const user = userSelector(state())!;
  const organizations = [...user.organizations, { ...user.organizations[0], id: 77 }];
  dispatch(initAuthSuccess({ user: { ...user, organizations }, isSignup: false }));
  dispatch(switchActiveOrganization(77));
  dispatch(setPlaylistToEdit({ playlist }));
  writeQuestion('One');
  expect(await save(BODY)).toBe('saved');
  expect(vesks()).toMatchObject([{ organization: ORGANIZATION }]);
});

test('vesks keep their shares, and with them their links, in a new order', async () => {
  for (const id of [1, 2, 3]) on.addVesk(id);
  dispatch(resetCreatePlaylistState());
  dispatch(updateSelectedVesks([{ id: 1 }, { id: 2 }]));
  dispatch(postPlaylist());
  dispatch(postPlaylist());
  await quiet();
  expect(quizzes()).toHaveLength(1);
  const [first, second] = quizzes()[0].vesk_shares;
  dispatch(updateSelectedVesks([{ id: 2 }, { id: 3 }, { id: 1 }]));
  dispatch(updatePlaylist());
  await allSaved();
  const added = { id: expect.any(Number), vesk: 3, order: 2, playlist_section: BODY };
  const expected = [{ ...second, order: 1 }, added, { ...first, order: 3 }];
  expect(quizzes()[0].vesk_shares).toEqual(expected);
});

test('a name typed while the playlist is saved stays, and a failed save leaves all as it was', async () => {
  dispatch(postPlaylist());
  dispatch(setPlaylistSubject('Safety first'));
  await until(() => state().createPlaylist.editedPlaylist?.id);
  expect(state().createPlaylist.subject).toBe('Safety first');

  on.backend.rules.add({ method: 'PATCH', path: '/api/playlists/*/', times: 1, status: 500 });
  const stored = state().playlist.playlistsMap[quizzes()[0].id];
  dispatch(updatePlaylist());
  await until(() => sent('PATCH', /playlists/)[0]?.status);
  expect(state().createPlaylist).toMatchObject({ subject: 'Safety first', isPosting: false });
  expect(state().playlist.playlistsMap[stored.id]).toBe(stored);
});
