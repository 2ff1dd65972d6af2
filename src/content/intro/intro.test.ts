/*
 * Runs the workflows around a vesk's intro (saving, deleting, uploading a video, choosing enhanced
 * versions) and compares what the backend stored with what the app shows. Before each test the
 * shared backend gets a fresh vesk and a picture, and a new app signs in and opens that vesk for
 * editing. The helpers turn the callbacks carried by the actions into promises, so that a test can
 * await the end of a workflow.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import { blankVesk } from '../../../backend/content/newVesk';
import { openTask, startVersions } from '../../../backend/processing/tasks';
import { fillScenario } from '../../../backend/scenarios/scenarios';
import { logout } from '@/accounts/auth/authSlice';
import * as actions from '@/content/create_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/content/create_vesk/createVeskSagaWatcher';
import { EFileType, ESectionType, type MediaRecord } from '@/content/records/veskRecords';
import { setQuestionContent } from '@/content/vesk_question/veskQuestionSlice';
import {
  cleanEditAndCreateVeskState,
  fetchVeskToEditRequest,
  setVeskToEdit,
} from '@/content/vesks/veskActions';
import { veskSagaWatcher } from '@/content/vesks/veskSagaWatcher';
import { signInAs } from '@/test/signInAs';
import { startTestApp, startTestBackend, until } from '@/test/startTestApp';
import { showToast } from '@/ui/toasts/showToast';

// Jest lifts this call above the imports, so the workflows get the mock too and the tests can
// count the messages.
jest.mock('@/ui/toasts/showToast');

const VESK = 50;
const picture = { id: 900, file_type: EFileType.IMAGE, image_url: '/picture.png' } as MediaRecord;

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let app: ReturnType<typeof startTestApp>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());
beforeEach(async () => {
  // Without this the toast calls of one test would be counted in the next.
  jest.clearAllMocks();
  fillScenario('empty', backend);
  backend.rules.remove();
  backend.requestLog.clear();
  backend.store.media.put(picture.id, picture);
  const vesk = blankVesk(VESK, 12, backend.store.users.get(101), backend.store);
  backend.store.vesks.put(VESK, { ...vesk, subject: 'Fire drill' });
  app = startTestApp(createVeskSagaWatcher, veskSagaWatcher);
  signInAs(app, backend);
  await open();
});
afterEach(() => {
  app.dispatch(logout());
  app.stop();
});

const state = () => app.getState();
const open = () =>
  new Promise<void>(resolve => {
    app.dispatch(fetchVeskToEditRequest(VESK, resolve));
  });
const introOf = (id = VESK) =>
  backend.store.vesks.get(id)?.vesk_sections.find(({ type }) => type === ESectionType.INTRO);
/**
 * Resolves on either ending, so a failed save is a value to compare and not a rejected promise.
 */
const saveIntro = (veskId?: number) =>
  new Promise<string>(resolve => {
    const vesk = { linked_cover_url: 'https://pictures.test/1.png' };
    const ends = { callback: () => resolve('saved'), onError: () => resolve('failed') };
    app.dispatch(actions.editVeskIntroMediaData({ veskId, vesk, media: picture, ...ends }));
  });

/**
 * Starts an upload that stays open until the test calls finish, which lets other actions happen in
 * between. The backend task exists from the start, so its id can be looked for in the saved intro.
 */
function upload() {
  let finish = () => {};
  const task = openTask(12, 101, backend.store);
  const uploaded = new Promise<actions.IntroUpload>(resolve => {
    // The promise runs this function at once, so finish already holds the real resolver when
    // upload returns.
    finish = () => resolve({ taskId: task.id, mediaUri: 'file:///clip.mp4' });
  });
  const [onSuccess, onError] = [jest.fn(), jest.fn()];
  const uploadVideo = () => uploaded;
  app.dispatch(actions.setVeskIntroUploading({ veskId: VESK, uploadVideo, onSuccess, onError }));
  return { task, finish, onSuccess, onError };
}

test('an intro takes its cover along, and goes with it; what was typed stays', async () => {
  // Neither this text nor the setting below is saved; both are there to show that deleting the
  // intro resets the intro's fields alone.
  app.dispatch(setQuestionContent('Typed, not saved'));
  app.dispatch(actions.updateVeskSettings({ is_private: true }));
  expect(await saveIntro(VESK)).toBe('saved');
  expect(introOf()?.media?.id).toBe(picture.id);
  expect(state().createVesk.linked_cover_url).toBe('https://pictures.test/1.png');

  await new Promise<void>(callback => {
    app.dispatch(actions.deleteVeskIntro({ veskId: VESK, callback }));
  });
  expect(introOf()).toBeUndefined();
  expect(backend.store.vesks.get(VESK)?.linked_cover_url).toBeNull();
  expect(state().vesk.selectedVesk).toMatchObject({ no_sections: true, linked_cover_url: null });
  expect(state().createVesk).toMatchObject({
    introMedia: null,
    linked_cover_url: '',
    veskName: 'Fire drill',
    veskSettings: { is_private: true },
  });
  expect(state().veskQuestion.text).toBe('Typed, not saved');
});

test('a failed save tells the screen and the user', async () => {
  // The rule applies once, so the same save succeeds when it is repeated at the end.
  backend.rules.add({ method: 'POST', path: '/api/vesks/*/intro/', times: 1, status: 500 });
  expect(await saveIntro(VESK)).toBe('failed');
  expect(showToast).toHaveBeenCalledTimes(1);
  expect(state().createVesk.editedSections.intro).toBe(false);
  expect(await saveIntro(VESK)).toBe('saved');
});

test('a video uploaded after its vesk was left still becomes its intro', async () => {
  const { task, finish, onSuccess } = upload();
  // Leaves the vesk while its video is still uploading, and puts another one on the screen.
  app.dispatch(cleanEditAndCreateVeskState());
  app.dispatch(setVeskToEdit({ selectedVesk: { id: 60 } }));
  // Taken after the switch and compared by identity below, so any change the late upload made to
  // this slice would show.
  const before = state().createVesk;
  finish();
  await until(() => introOf()?.task_id === task.id);
  expect(state().createVesk).toBe(before);
  expect(state().vesk.selectedVesk).toEqual({ id: 60 });
  // The screen that started the upload is gone, so its callback must stay silent.
  expect(onSuccess).not.toHaveBeenCalled();
});

// Each row says what happens between the start of the upload and the choice of the picture:
// nothing, or leaving the vesk and opening it again.
test.each([
  ['in the same visit', async () => {}],
  [
    'in a later one',
    async () => {
      app.dispatch(cleanEditAndCreateVeskState());
      await open();
    },
  ],
])('a video gives way to an intro that was chosen after it, %s', async (_, comeBack) => {
  const { finish } = upload();
  await comeBack();
  await saveIntro(VESK);
  finish();
  // Nothing is expected to happen, so there is no condition to wait for; the pause gives a wrong
  // save time to arrive.
  await new Promise(resolve => setTimeout(resolve, 40));
  expect(introOf()).toMatchObject({ task_id: null, media: { id: picture.id } });
  expect(state().createVesk.taskId).toBeNull();
});

test('choosing no video ends the wait', async () => {
  const onError = jest.fn();
  // An upload function that resolves to undefined stands for a user who picked no video.
  app.dispatch(actions.setVeskIntroUploading({ uploadVideo: async () => {}, onError }));
  await until(() => onError.mock.calls.length);
  expect(state().createVesk.introMediaProcessingStatus).toMatchObject({
    all: 'ERROR',
    s3: 'ERROR',
  });
});

test('choices of the enhancements screen wait until all of them are saved', async () => {
  const task = openTask(12, 101, backend.store);
  const [original, enhanced] = startVersions(task.id, backend.store);
  app.dispatch(actions.setIntroEnhancements({ enhancements: [original, enhanced] as never[] }));
  const changes = { mediaId: enhanced.id };
  app.dispatch(actions.setIntroEnhancementsChanges(changes));

  // One failed PATCH is enough to make the first attempt fail; the choices must then still be
  // there for the second.
  backend.rules.add({ method: 'PATCH', path: '/api/media/*/', times: 1, status: 500 });
  app.dispatch(actions.saveIntroEnhancementsChanges());
  await until(() => jest.mocked(showToast).mock.calls.length);
  expect(state().createVesk.introEnhancementsChanges).toEqual(changes);

  app.dispatch(actions.saveIntroEnhancementsChanges());
  // This flag is set once the save has gone through, so the backend's records can be read after
  // it.
  await until(() => state().createVesk.editedSections.introEnhancements);
  expect(state().createVesk.introEnhancementsChanges).toEqual({});
  expect(backend.store.media.get(enhanced.id)?.enabled).toBe(true);
  // Only the enhanced version was chosen, yet the original is switched off along with it.
  expect(backend.store.media.get(original.id)?.enabled).toBe(false);
});
