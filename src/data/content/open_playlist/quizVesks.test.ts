import { beforeEach, expect, jest, test } from '@jest/globals';
import { openTask } from '../../../../backend/processing/tasks';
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
  type IntroUpload,
  postOrUpdateQuizVeskRequest,
  setVeskIcon,
  setVeskIntroUploading,
  setVeskName,
} from '@/data/content/open_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import { playlistSagaWatcher } from '@/data/content/playlists/playlistSagaWatcher';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import {
  setQuestionContent,
  setSkipQuestion,
} from '@/data/content/vesk_question/veskQuestionSlice';
import { setSummaryCards } from '@/data/content/vesk_summary/veskSummarySlice';
import {
  cleanEditAndCreateVeskState,
  fetchVeskToEditRequest,
} from '@/data/content/vesks/veskActions';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { until } from '@/test/startTestApp';
import { ORGANIZATION, saveEnds, withCreator } from '@/test/withCreator';
import { beginQuizQuestion } from './beginQuizQuestion';
import { createPlaylistSagaWatcher } from './createPlaylistSagaWatcher';

jest.mock('@/ui/toasts/showToast');

const { INTRO, BODY } = EPlaylistSection;

const on = withCreator(
  createVeskSagaWatcher,
  createPlaylistSagaWatcher,
  playlistSagaWatcher,
  veskSagaWatcher,
);
const { dispatch, state, sent, quiet } = on;

beforeEach(() => beginQuiz('Safety'));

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

function save(playlistSection: EPlaylistSection) {
  const ends = saveEnds();
  dispatch(postOrUpdateQuizVeskRequest({ playlistSection, ...ends }));
  return ends;
}

function writeQuestion(name: string) {
  dispatch(setVeskIcon({ id: 2, image: '', name: '' }));
  dispatch(setVeskName(name));
  dispatch(setSummaryCards([]));
  dispatch(setQuestionContent(name));
}

/** The creator has chosen a video; the upload ends when the test says so. */
function uploadIntro() {
  writeQuestion('Intro');
  dispatch(setSkipQuestion(true));
  let finish: (upload: IntroUpload) => void = () => {};
  let fail: (error: Error) => void = () => {};
  const upload = new Promise<IntroUpload>((resolve, reject) => {
    [finish, fail] = [resolve, reject];
  });
  dispatch(setVeskIntroUploading({ uploadVideo: () => upload }));
  const task = openTask(12, 101, on.backend.store);
  return {
    task,
    finish: () => finish({ taskId: task.id, mediaUri: 'file:///clip.mp4' }),
    fail: () => fail(new Error('No connection')),
  };
}

test('the intro waits for its video; a question saved while the quiz is posted joins that quiz', async () => {
  const upload = uploadIntro();
  const intro = [save(INTRO), save(INTRO)];
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(vesks()).toHaveLength(0);
  on.backend.rules.add({ method: 'POST', path: '/api/playlists/', delayMs: 50 });
  upload.finish();
  await intro[1].ended();

  writeQuestion('Question');
  await save(BODY).ended();
  await until(() => quizzes()[0]?.vesk_shares.length === 2);
  await quiet();
  expect(quizzes()).toHaveLength(1);
  expect(vesks()).toHaveLength(2);
  expect(contentOf()).toEqual(['Intro', 'Question']);
  expect(vesks()[0].vesk_sections.map(({ type, task_id }) => [type, task_id])).toEqual([
    ['content', null],
    ['intro', upload.task.id],
  ]);
  expect(state().createPlaylist).toMatchObject({ isPosting: false, subject: 'Safety' });
  expect(state().createPlaylist.editedPlaylist?.id).toBe(quizzes()[0].id);
});

test('a save whose upload fails ends, and does not take the video of the next vesk', async () => {
  const failing = uploadIntro();
  const intro = save(INTRO);
  failing.fail();
  expect(await intro.ended()).toBe('failed');

  dispatch(cleanEditAndCreateVeskState());
  const next = uploadIntro();
  next.finish();
  await until(() => state().createVesk.taskId);
  await quiet();
  expect(vesks()).toHaveLength(0);
});

test('after a failed save the same video goes out with the next try', async () => {
  const upload = uploadIntro();
  upload.finish();
  on.backend.rules.add({ path: '/api/create_or_update_vesk/', times: 1, status: 500 });
  expect(await save(INTRO).ended()).toBe('failed');
  expect(state().createVesk.hasUploadingError).toBe(true);
  expect(await save(INTRO).ended()).toBe('saved');
  await until(() => quizzes().length);
  expect(contentOf()).toEqual(['Intro']);
});

test('an intro added later stands first, and the shares keep their ids', async () => {
  writeQuestion('One');
  await save(BODY).ended();
  beginQuizQuestion(on.app);
  writeQuestion('Two');
  await save(BODY).ended();
  await until(() => quizzes()[0]?.vesk_shares.length === 2);
  const before = quizzes()[0].vesk_shares.map(({ id }) => id);
  dispatch(cleanEditAndCreateVeskState());
  uploadIntro().finish();
  await save(INTRO).ended();
  await until(() => quizzes()[0].vesk_shares.length === 3);
  await quiet();
  expect(contentOf()).toEqual(['Intro', 'One', 'Two']);
  expect(quizzes()[0].vesk_shares.map(({ id }) => id)).toEqual(expect.arrayContaining(before));
});

test('what is written while a question is saved stays, in that one or in the next', async () => {
  const slowly = { path: '/api/create_or_update_vesk/', times: 1, delayMs: 40 };
  on.backend.rules.add(slowly);
  writeQuestion('One');
  const first = save(BODY);
  dispatch(setQuestionContent('One, better'));
  expect(await first.ended()).toBe('failed');
  expect(state().veskQuestion.text).toBe('One, better');

  on.backend.rules.add(slowly);
  const second = save(BODY);
  beginQuizQuestion(on.app);
  writeQuestion('Two');
  await second.ended();
  expect(state().veskQuestion.text).toBe('Two');
  await save(BODY).ended();
  await allSaved();
  expect(contentOf()).toEqual(['One, better', 'Two']);
  expect(vesks()).toHaveLength(2);
});

test('a stored question is changed, not added again', async () => {
  writeQuestion('One');
  await save(BODY).ended();
  await until(() => quizzes().length);
  const [{ id }] = vesks();
  await new Promise<void>(resolve => dispatch(fetchVeskToEditRequest(id, resolve)));
  dispatch(setQuestionContent('One, better'));
  await save(BODY).ended();
  dispatch(updatePlaylist());
  await allSaved();
  expect(vesks()).toHaveLength(1);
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
  expect(await late.ended()).toBe('failed');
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
  writeQuestion('Intro');
  const late = save(INTRO);
  leave();
  const { subject } = state().createPlaylist;
  expect(await late.ended()).toBe('failed');
  await quiet();
  expect(quizzes()).toMatchObject([{ subject: 'Safety', organization: ORGANIZATION }]);
  expect(contentOf()).toEqual(['Intro']);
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
  expect(await save(BODY).ended()).toBe('saved');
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
