/*
 * Runs quiz saves through the app's store and saga watchers against a test backend. The tests act
 * by dispatching what the screens would, wait with `until`, and then compare the backend's records
 * with the app's state. Backend rules delay or fail chosen requests, which makes overlaps and
 * errors repeatable. One backend serves the whole run and is emptied before each test, while each
 * test gets its own app, signed in and with the quiz 'Safety' begun.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import { openTask } from '../../../backend/processing/tasks';
import { fillScenario } from '../../../backend/scenarios/scenarios';
import { logout } from '@/accounts/auth/authSlice';
import {
  postPlaylist,
  resetCreatePlaylistState,
  resetPlaylistAsQuiz,
  setPlaylistSubject,
  updatePlaylist,
} from '@/content/create_playlist/createPlaylistSlice';
import {
  type IntroUpload,
  postOrUpdateQuizVeskRequest,
  setVeskIcon,
  setVeskIntroUploading,
  setVeskName,
} from '@/content/create_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/content/create_vesk/createVeskSagaWatcher';
import { EPlaylistSection } from '@/content/records/playlistRecords';
import { setQuestionContent, setSkipQuestion } from '@/content/vesk_question/veskQuestionSlice';
import { setSummaryCards } from '@/content/vesk_summary/veskSummarySlice';
import { cleanEditAndCreateVeskState, fetchVeskToEditRequest } from '@/content/vesks/veskActions';
import { veskSagaWatcher } from '@/content/vesks/veskSagaWatcher';
import { signInAs } from '@/test/signInAs';
import { startTestApp, startTestBackend, until } from '@/test/startTestApp';
import { createPlaylistSagaWatcher } from './createPlaylistSagaWatcher';

jest.mock('@/ui/toasts/showToast');

const { INTRO, BODY } = EPlaylistSection;

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let app: ReturnType<typeof startTestApp>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());
beforeEach(() => {
  // The backend outlives a test, so data, rules and log are reset before the new app starts; what
  // the last test left would otherwise count in this one.
  fillScenario('empty', backend);
  backend.rules.remove();
  backend.requestLog.clear();
  app = startTestApp(createVeskSagaWatcher, createPlaylistSagaWatcher, veskSagaWatcher);
  signInAs(app, backend);
  beginQuiz('Safety');
});
afterEach(() => {
  app.dispatch(logout());
  app.stop();
});

const state = () => app.getState();
const vesks = () => backend.store.vesks.all();
const quizzes = () => backend.store.playlists.all();
/**
 * Leaves out reads, so the counts in the tests are of writes. A request may be listed before it
 * has its status.
 */
const sent = (path: RegExp) =>
  backend.requestLog.after(0).filter(each => each.method !== 'GET' && path.test(each.path));
/**
 * Waits until no logged request lacks a status. With an empty log it is content at once, so a test
 * first waits for the request it means.
 */
const quiet = () => until(() => backend.requestLog.after(0).every(({ status }) => status));
/** The names of a quiz's vesks in their order. */
const contentOf = (index = 0) =>
  [...quizzes()[index].vesk_shares]
    .sort((a, b) => a.order - b.order)
    .map(({ vesk }) => backend.store.vesks.get(vesk)?.subject);

/**
 * The subject is set after the resets, which would otherwise take it away again.
 */
function beginQuiz(subject: string) {
  app.dispatch(resetCreatePlaylistState());
  app.dispatch(resetPlaylistAsQuiz());
  app.dispatch(setPlaylistSubject(subject));
  app.dispatch(cleanEditAndCreateVeskState());
}

function save(playlistSection: EPlaylistSection) {
  const end = jest.fn();
  app.dispatch(
    postOrUpdateQuizVeskRequest({
      playlistSection,
      callback: () => end('saved'),
      onError: () => end('failed'),
    }),
  );
  // Resolves to 'saved' or 'failed', the argument of the first call. Until `end` is called the
  // optional chain gives undefined, and the wait goes on.
  return { end, ended: () => until(() => end.mock.calls[0]?.[0]) };
}

/**
 * The name also serves as the question's text, so a test can find the vesk on the backend by its
 * subject.
 */
function writeQuestion(name: string) {
  app.dispatch(setVeskIcon({ id: 2, image: '', name: '' }));
  app.dispatch(setVeskName(name));
  app.dispatch(setSummaryCards([]));
  app.dispatch(setQuestionContent(name));
}

/** The creator has chosen a video; the upload ends when the test says so. */
function uploadIntro() {
  writeQuestion('Intro');
  // Without this the text set just before would go out as a question; the first test expects only
  // a 'content' and an 'intro' section.
  app.dispatch(setSkipQuestion(true));
  let finish: (upload: IntroUpload) => void = () => {};
  let fail: (error: Error) => void = () => {};
  // A promise runs its executor at once, so `finish` and `fail` are the real ones before this
  // function returns.
  const upload = new Promise<IntroUpload>((resolve, reject) => {
    [finish, fail] = [resolve, reject];
  });
  app.dispatch(setVeskIntroUploading({ uploadVideo: () => upload }));
  // The task is opened on the backend first, because `finish` reports its id and the saved intro
  // section must refer to it.
  const task = openTask(12, 101, backend.store);
  return {
    task,
    finish: () => finish({ taskId: task.id, mediaUri: 'file:///clip.mp4' }),
    fail: () => fail(new Error('No connection')),
  };
}

test('the intro waits for its video; a question saved while the quiz is posted joins that quiz', async () => {
  const upload = uploadIntro();
  const intro = [save(INTRO), save(INTRO)];
  // A save that didn't wait for the video would have time to arrive in these 20 ms; without the
  // pause the empty store would prove little.
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(vesks()).toHaveLength(0);
  // Holds the quiz's POST for 50 ms, so that saving the question can overlap with it. Two separate
  // posts would show up below as two quizzes.
  backend.rules.add({ method: 'POST', path: '/api/playlists/', delayMs: 50 });
  upload.finish();
  // The second tap is the one to wait for, as the saga calls the callbacks of `end.last`.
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

  app.dispatch(cleanEditAndCreateVeskState());
  const next = uploadIntro();
  next.finish();
  await until(() => state().createVesk.taskId);
  // The second video's task id is in the store by now. A save still waiting from the first intro
  // would take it and post a vesk, so the count must stay at 0.
  await quiet();
  expect(vesks()).toHaveLength(0);
});

test('after a failed save the same video goes out with the next try', async () => {
  const upload = uploadIntro();
  upload.finish();
  // `times: 1` fails the first save alone; the second try meets a working backend.
  backend.rules.add({ path: '/api/create_or_update_vesk/', times: 1, status: 500 });
  expect(await save(INTRO).ended()).toBe('failed');
  expect(state().createVesk.hasUploadingError).toBe(true);
  // No new upload is begun in between, so this try has to use the video that was finished before
  // the failure.
  expect(await save(INTRO).ended()).toBe('saved');
  await until(() => quizzes().length);
  expect(contentOf()).toEqual(['Intro']);
});

test('an intro added later stands first, and the shares keep their ids', async () => {
  writeQuestion('One');
  await save(BODY).ended();
  writeQuestion('Two');
  await save(BODY).ended();
  await until(() => quizzes()[0]?.vesk_shares.length === 2);
  const before = quizzes()[0].vesk_shares.map(({ id }) => id);
  uploadIntro().finish();
  await save(INTRO).ended();
  await until(() => quizzes()[0].vesk_shares.length === 3);
  await quiet();
  expect(contentOf()).toEqual(['Intro', 'One', 'Two']);
  // The intro's share adds a third id; the two from before must still be among them, which shows
  // that the shares were not made anew.
  expect(quizzes()[0].vesk_shares.map(({ id }) => id)).toEqual(expect.arrayContaining(before));
});

test('a stored question is changed, not added again', async () => {
  writeQuestion('One');
  await save(BODY).ended();
  await until(() => quizzes().length);
  const [{ id }] = vesks();
  await new Promise<void>(resolve => app.dispatch(fetchVeskToEditRequest(id, resolve)));
  app.dispatch(setQuestionContent('One, better'));
  await save(BODY).ended();
  app.dispatch(updatePlaylist());
  // The first write created the quiz. The second must have gone out before `quiet` can wait for
  // its answer.
  await until(() => sent(/playlists/).length === 2);
  await quiet();
  expect(vesks()).toHaveLength(1);
  const question = vesks()[0].vesk_sections.find(({ type }) => type === 'question');
  expect(question?.questions.map(({ text }) => text)).toEqual(['One, better']);
  expect(quizzes()[0].vesk_shares).toHaveLength(1);
});

test('the answer for a quiz that was left does not enter the next one', async () => {
  backend.rules.add({ method: 'POST', path: '/api/playlists/', times: 1, delayMs: 40 });
  app.dispatch(postPlaylist());
  // The quiz may be left only once its POST is under way, or there would be no late answer to
  // test.
  await until(() => sent(/playlists/).length);
  beginQuiz('Returns');
  const before = state().createPlaylist;
  await until(() => quizzes().length);
  await quiet();
  // Compares by identity: the late answer must not even replace the state with an equal copy.
  expect(state().createPlaylist).toBe(before);

  app.dispatch(postPlaylist());
  await until(() => quizzes().length === 2);
  expect(quizzes().map(({ subject }) => subject)).toEqual(['Safety', 'Returns']);
});

test('a question saved as the creator leaves still joins its own quiz', async () => {
  app.dispatch(postPlaylist());
  await until(() => state().createPlaylist.editedPlaylist?.id);
  backend.rules.add({ path: '/api/create_or_update_vesk/', times: 1, delayMs: 30 });
  writeQuestion('Late');
  const late = save(BODY);
  beginQuiz('Returns');
  // 'failed' comes from `onError`, which is also called when another vesk is shown at the end of a
  // good save. The lines below show that the question was stored.
  expect(await late.ended()).toBe('failed');
  await until(() => quizzes()[0].vesk_shares.length);
  expect(contentOf()).toEqual(['Late']);
  expect(state().createPlaylist.selectedVesks).toEqual([]);
});

test('a name typed while the playlist is saved stays, and a failed save leaves all as it was', async () => {
  app.dispatch(postPlaylist());
  // Dispatched in the same tick as the post, so the new name is there before any answer can be.
  app.dispatch(setPlaylistSubject('Safety first'));
  await until(() => state().createPlaylist.editedPlaylist?.id);
  expect(state().createPlaylist.subject).toBe('Safety first');

  backend.rules.add({ method: 'PATCH', path: '/api/playlists/*/', times: 1, status: 500 });
  const stored = state().playlist.playlistsMap[quizzes()[0].id];
  app.dispatch(updatePlaylist());
  await until(() => sent(/playlists/)[1]?.status);
  expect(state().createPlaylist).toMatchObject({ subject: 'Safety first', isPosting: false });
  // The same object as before the failed PATCH, so nothing of the attempt was written into the
  // map.
  expect(state().playlist.playlistsMap[stored.id]).toBe(stored);
});
