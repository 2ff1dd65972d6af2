import { beforeEach, expect, jest, test } from '@jest/globals';
import { NEXT_PLAN } from '../../../../backend/processing/tasks';
import { readPlan } from '../../../../backend/processing/processingPlan';
import { logout, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import { setConfig, setCurrentFlow } from '@/core/activity/appActivitySlice';
import { uploadPickedImage } from '@/core/http/uploadPickedImage';
import { getCurrentRoutes } from '@/core/navigation/currentRoutes';
import { beginQuizQuestion } from '@/data/content/open_playlist/beginQuizQuestion';
import { createPlaylistSagaWatcher } from '@/data/content/open_playlist/createPlaylistSagaWatcher';
import {
  resetPlaylistAsQuiz,
  setPlaylistSubject,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { type InQuiz, inQuizSelector } from '@/data/content/open_playlist/inQuiz';
import * as actions from '@/data/content/open_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import { playlistSagaWatcher } from '@/data/content/playlists/playlistSagaWatcher';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { EFileType, ESectionType, type MediaRecord } from '@/data/content/records/veskRecords';
import { setQuestionContent } from '@/data/content/question/veskQuestionSlice';
import {
  cleanEditAndCreateVeskState,
  prepareVeskEditScreen,
} from '@/data/content/vesks/veskActions';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import {
  setVideoEditorModule,
  type VideoEditorModule,
} from '@/platform/video_editor/videoEditorModule';
import { hurryPauses } from '@/test/hurryPauses';
import { signInAs } from '@/test/signInAs';
import { until } from '@/test/startTestApp';
import { showToast } from '@/ui/toasts/showToast';
import { withCreator } from '@/test/withCreator';
import { introMediaProcessingSagaWatcher } from '../tracking/introMediaProcessingSagaWatcher';
import { retryIntroVideo } from './introVideoActions';
import { introVideoSagaWatcher } from './introVideoSagaWatcher';

jest.mock('@/ui/toasts/showToast');
jest.mock('@/core/tracking/consoleLines');
jest.mock('@/core/navigation/currentRoutes');
jest.mock('@/core/http/uploadPickedImage');
// Local files, as a browser has them.
jest.mock('@/platform/files/openLocalFile', () => ({
  openLocalFile: async () => new Blob(['clip']),
}));
jest.mock('@/platform/files/putSlice', () => jest.requireActual('@/platform/files/putSlice.web'));
jest.mock('@/platform/files/postFile', () => jest.requireActual('@/platform/files/postFile.web'));
jest.mock('@/platform/files/formFile', () => jest.requireActual('@/platform/files/formFile.web'));

const on = withCreator(
  introVideoSagaWatcher,
  introMediaProcessingSagaWatcher,
  createVeskSagaWatcher,
  createPlaylistSagaWatcher,
  playlistSagaWatcher,
  veskSagaWatcher,
);
const { dispatch, state, sent } = on;
const wait = hurryPauses();

beforeEach(() => {
  const frame = { id: 55, image: 'https://pictures.test/frame.jpg' };
  jest.mocked(uploadPickedImage).mockReset().mockResolvedValue(frame);
  jest.mocked(getCurrentRoutes).mockReturnValue(['CreateVeskStack', 'AIExpectationFirst']);
  on.backend.store.images.put(55, { id: 55, image: 'https://pictures.test/frame.jpg' } as never);
  plan({});
});

const done = [[0, 'done']];
const atOnce = { original: done, speech_enhancement: done, subtitles: done };
/** What becomes of the next videos; at once unless said otherwise. */
const plan = (steps: object) =>
  on.backend.store.processingPlans.put(NEXT_PLAN, readPlan({ ...atOnce, ...steps }));
const status = () => state().createVesk.introMediaProcessingStatus;
const veskOf = (id: number) => on.backend.store.vesks.get(id);
const introOf = (id: number) =>
  veskOf(id)?.vesk_sections.find(({ type }) => type === ESectionType.INTRO);
const newVesk = () => until(() => on.backend.store.vesks.all()[0]);
const selectedId = () => state().vesk.selectedVesk?.id;

const film = (name = 'canoe') => new File([name], `${name}.webm`, { type: 'video/webm' });
const pick = (file = film(), inQuiz?: InQuiz) =>
  dispatch(
    actions.editVeskIntroVideo({
      file,
      inQuiz,
      videoUri: `blob:${file.name}`,
      thumbnail: film('frame'),
      withThumbnailUpdate: true,
    }),
  );

test('a picked video becomes intro, cover and name of a new vesk; what is typed meanwhile stays', async () => {
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/', times: 1, delayMs: 60 });
  pick();
  expect(status()).toMatchObject({ all: 'PROCESSING', s3: 'PROCESSING' });
  dispatch(setQuestionContent('Typed before the vesk exists'));
  await until(() => status().all === 'SUCCESS');
  const { id } = await newVesk();
  expect(introOf(id)?.task_id).toBe(state().createVesk.taskId);
  await until(() => veskOf(id)?.subject && veskOf(id)?.linked_cover_url);
  expect(state().createVesk).toMatchObject({
    veskName: veskOf(id)?.subject,
    isNameSuggestion: true,
    linked_cover_url: 'https://pictures.test/frame.jpg',
  });
  await until(() => status().questionSuggestion === 'SUCCESS');
  expect(status()).toMatchObject({ s3: 'SUCCESS', original: 'SUCCESS', subtitles: 'SUCCESS' });
  expect(state().veskQuestion.text).toBe('Typed before the vesk exists');
  expect(sent('POST', /^\/api\/vesks\/$/)).toHaveLength(1);
});

test('the film of a quiz goes there, however long its maker has gone on to the questions', async () => {
  jest.mocked(getCurrentRoutes).mockReturnValue(['EditQuiz']);
  dispatch(resetPlaylistAsQuiz());
  dispatch(setPlaylistSubject('Canoes'));
  on.backend.rules.add({ path: '/api/create_or_update_vesk/', times: 1, status: 403 });
  pick(film(), inQuizSelector(EPlaylistSection.INTRO, true)(state()));
  expect(state().createPlaylist.isPosting).toBe(true);
  beginQuizQuestion(on.app);
  const modal = await until(() => state().appModals.modalStack[0]);
  expect(state().createPlaylist.isPosting).toBe(false);
  (modal.data as { onRetry: () => void }).onRetry();
  const { id } = await newVesk();
  await until(() => introOf(id)?.task_id);
  const quiz = () => on.backend.store.playlists.all()[0];
  await until(() => quiz().linked_cover_url);
  expect(quiz().vesk_shares).toMatchObject([{ vesk: id, playlist_section: 'intro' }]);
  expect(sent('POST', /^\/api\/vesks\/$/)).toHaveLength(0);
});

const editor = (changes: Partial<VideoEditorModule> = {}) =>
  setVideoEditorModule({
    exportAudio: async () => ({ audioUri: 'file:///sound.m4a' }),
    exportVideo: async () => ({ videoUri: 'file:///canoe.mp4', analytics: '{}' }),
    ...changes,
  } as VideoEditorModule);
const film_ = () => dispatch(actions.editVeskIntroVideo({ withThumbnailUpdate: false }));
const slots = () => sent('POST', /s3_upload_url/).map(({ path, query }) => [path, query.task_id]);

test('an edited video follows its sound into one task, which may still bring subtitles', async () => {
  dispatch(setConfig({ featureFlags: { aiWithAudio: true } }));
  // The sound alone was no use to the server.
  plan({ subtitles: [[0, 'failed']] });
  let letGo = () => {};
  const exported = new Promise<void>(resolve => (letGo = resolve));
  editor({
    exportVideo: async () => {
      await exported;
      return { videoUri: 'file:///canoe.mp4', analytics: '{}' };
    },
  });
  film_();
  const { id } = await newVesk();
  const task = (await until(() => introOf(id)?.task_id)) as string;
  await until(() => sent('GET', /subtitles/).length);
  await on.quiet();
  expect(status()).toMatchObject({ all: 'PROCESSING', subtitles: 'PROCESSING', s3: 'PROCESSING' });

  on.backend.store.tasks.change(task, { plan: readPlan(atOnce) });
  letGo();
  await until(() => status().subtitles === 'SUCCESS' && status().all === 'SUCCESS');
  expect(slots()).toEqual([
    ['/api/s3_upload_url/audio/', undefined],
    ['/api/s3_upload_url/', task],
  ]);
  expect(sent('POST', /\/intro\//)).toHaveLength(1);
});

test('sound that fails in any way holds up nothing', async () => {
  dispatch(setConfig({ featureFlags: { aiWithAudio: true } }));
  editor({ exportAudio: () => Promise.reject(new Error('No sound')) });
  film_();
  await until(() => status().all === 'SUCCESS');
  expect(status().audioExport).toBe('ERROR');

  editor();
  on.backend.rules.add({ path: '/api/s3_upload_url/audio/', status: 500 });
  film_();
  await until(() => status().all === 'SUCCESS');
  expect(slots().at(-1)).toEqual(['/api/s3_upload_url/', undefined]);
});

test.each([
  ['the creation', { method: 'POST', path: '/api/vesks/' }],
  ['the upload', { path: '/api/s3_upload_url/' }],
  ['the intro section', { path: '/api/vesks/*/intro/' }],
  ['the export', undefined],
])('when %s fails for good all waiting ends, and another try works', async (_, path) => {
  jest.mocked(getCurrentRoutes).mockReturnValue(['Home']);
  const rule = path && on.backend.rules.add({ ...path, status: 500 });
  editor({ exportVideo: () => Promise.reject(new Error('Disk full')) });
  if (path) pick();
  else film_();
  const modal = await until(() => state().appModals.modalStack[0]);
  expect(status()).toMatchObject({ all: 'ERROR', s3: 'ERROR' });

  if (rule) on.backend.rules.remove(rule);
  editor();
  (modal.data as { onRetry: () => void }).onRetry();
  expect(status().all).toBe('PROCESSING');
  await until(() => status().all === 'SUCCESS');
  const vesks = on.backend.store.vesks.all();
  expect(vesks).toHaveLength(1);
  expect(introOf(vesks[0].id)?.task_id).toBe(state().createVesk.taskId);
});

test('the waiting screen tells a failure itself: no dialog lies over it', async () => {
  on.backend.rules.add({ path: '/api/s3_upload_url/', status: 500 });
  pick();
  await until(() => status().s3 === 'ERROR');
  expect(state().appModals.modalStack).toEqual([]);
});

test('a film, its cover and its subtitles stand until another film has arrived', async () => {
  jest.mocked(getCurrentRoutes).mockReturnValue(['Home']);
  pick();
  await until(() => status().all === 'SUCCESS');
  const { id } = await newVesk();
  await until(() => veskOf(id)?.linked_cover_url);
  const [first, made] = [introOf(id)?.task_id, state().createVesk.introSubtitles];
  dispatch(actions.resetEditedSections());

  const better = { id: 56, image: 'https://pictures.test/better.jpg' };
  on.backend.store.images.put(better.id, better as never);
  jest.mocked(uploadPickedImage).mockResolvedValue(better);
  const rule = on.backend.rules.add({ path: '/api/s3_upload_url/', status: 500 });
  pick(film('better'));
  await until(() => status().s3 === 'ERROR');
  expect(introOf(id)?.task_id).toBe(first);
  expect(veskOf(id)?.linked_cover_url).toBe('https://pictures.test/frame.jpg');
  expect(state().createVesk).toMatchObject({
    introSubtitles: made,
    editedSections: { intro: false },
  });

  on.backend.rules.remove(rule);
  dispatch(retryIntroVideo());
  await until(() => veskOf(id)?.linked_cover_url === better.image);
  expect(introOf(id)?.task_id).not.toBe(first);
  expect(state().createVesk.editedSections.intro).toBe(true);
});

/** Holds the films themselves; gives the way to let them arrive. */
function holdUploads() {
  const id = on.backend.rules.add({ method: 'POST', path: '/storage', delayMs: 60_000 });
  return {
    underWay: () => sent('POST', /^\/storage$/).length,
    letGo: () => on.backend.rules.remove(id),
  };
}

test('each vesk gets its own video, whatever the creator does meanwhile', async () => {
  const uploads = holdUploads();
  pick(film('first'));
  const first = await newVesk();
  await until(uploads.underWay);

  dispatch(cleanEditAndCreateVeskState());
  pick(film('second'));
  const second = await until(selectedId);
  await until(() => uploads.underWay() === 2);
  dispatch(switchActiveOrganization(14));
  dispatch(setCurrentFlow({ flow: 'VESK_CREATION', videoUploadedToS3: false }));
  const before = state().createVesk;

  uploads.letGo();
  await until(() => introOf(first.id) && introOf(second));
  await on.quiet();
  expect(introOf(first.id)?.task_id).not.toBe(introOf(second)?.task_id);
  expect([veskOf(first.id)?.organization, veskOf(second)?.organization]).toEqual([12, 12]);
  // What is open now is neither of them.
  expect(state().createVesk).toBe(before);
  expect(state().appActivity.currentFlow?.videoUploadedToS3).toBe(false);
});

test('a vesk opened again shows its video on the way, and then what becomes of it', async () => {
  const uploads = holdUploads();
  pick();
  const { id } = await newVesk();
  await until(uploads.underWay);
  dispatch(cleanEditAndCreateVeskState());
  dispatch(prepareVeskEditScreen(id));
  await until(() => !state().vesk.isLoading && selectedId() === id);
  expect(status()).toMatchObject({ all: 'PROCESSING', s3: 'PROCESSING', veskId: id });
  expect(state().createVesk.introMedia?.media_url).toBe('blob:canoe.webm');

  uploads.letGo();
  await until(() => status().all === 'SUCCESS');
  expect(introOf(id)?.task_id).toBe(state().createVesk.taskId);
});

const picture = { id: 900, file_type: EFileType.IMAGE, image_url: '/picture.png' } as MediaRecord;

test.each([
  ['a newer video', () => pick(film('newer')), ['its task', undefined]],
  [
    'a picture',
    () => dispatch(actions.editVeskIntroMediaData({ media: picture })),
    ['no task', picture.id],
  ],
  ['nothing', () => dispatch(actions.clearVeskMedia()), undefined],
])('a video on its way gives way to %s', async (_, replace, expected) => {
  on.backend.store.media.put(picture.id, picture);
  const uploads = holdUploads();
  // The vesk is not there yet.
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/', times: 1, delayMs: 40 });
  pick(film('older'));
  await until(uploads.underWay);
  replace();
  uploads.letGo();
  const { id } = await newVesk();
  if (expected) await until(() => introOf(id));
  await new Promise(resolve => wait(resolve, 60));
  const intro = introOf(id);
  expect(intro && [intro.task_id ? 'its task' : 'no task', intro.media?.id]).toEqual(expected);
  expect(sent('POST', /\/intro\//)).toHaveLength(expected ? 1 : 0);
  expect(state().appModals.modalStack).toEqual([]);
});

test('a picture that did not get through is sent again after its film', async () => {
  for (let tries = 0; tries < 5; tries += 1) {
    jest.mocked(uploadPickedImage).mockRejectedValueOnce(new Error('Network Error'));
  }
  pick();
  const { id } = await newVesk();
  await until(() => veskOf(id)?.linked_cover_url);
  expect(showToast).not.toHaveBeenCalled();
});

test('a cover that was chosen meanwhile stays', async () => {
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/', times: 1, delayMs: 30 });
  pick();
  dispatch(actions.setVeskCoverFromUrl('https://pictures.test/chosen.jpg'));
  await until(() => status().all === 'SUCCESS');
  await on.quiet();
  expect(state().createVesk.linked_cover_url).toBe('https://pictures.test/chosen.jpg');
  expect((await newVesk()).linked_cover_url).toBeNull();
});

test('a sign-out ends the upload, and nothing of it reaches the next user', async () => {
  const uploads = holdUploads();
  pick();
  const { id } = await newVesk();
  await until(uploads.underWay);
  dispatch(logout());
  const before = state().createVesk;
  uploads.letGo();
  await new Promise(resolve => wait(resolve, 60));
  expect(introOf(id)).toBeUndefined();
  expect(state().createVesk).toBe(before);
  expect(state().appModals.modalStack).toEqual([]);
});

const SUBTITLES = '/api/subtitles/';

test.each([
  ['', () => undefined],
  [', also one that was replaced at once', () => pick(film('wrong'))],
])('learners keep subtitles and clearer speech with a new video%s', async (_, pickWrong) => {
  pick();
  await until(() => status().all === 'SUCCESS');
  const { id } = await newVesk();
  const { subtitles, media } = on.backend.store;
  const madeOf = (task?: string | null) => [
    subtitles.all().find(({ task_id }) => task_id === task)?.enabled,
    media.all().find(each => each.task_id === task && each.enhance_type === 'speech_enhancement')
      ?.enabled,
  ];
  const { introSubtitles, introEnhancements } = state().createVesk;
  const clear = introEnhancements!.find(({ enhance_type }) => enhance_type !== 'original')!;
  dispatch(
    actions.setIntroEnhancementsChanges({
      mediaId: clear.id,
      subtitlesEnabledState: { enabled: true, locale: introSubtitles![0].locale },
    }),
  );
  dispatch(actions.saveIntroEnhancementsChanges());
  await until(() => state().createVesk.editedSections.introEnhancements);
  const first = introOf(id)?.task_id;
  expect(madeOf(first)).toEqual([true, true]);

  pickWrong();
  // Nothing is heard of subtitles as long as this session lasts.
  const silence = on.backend.rules.add({ method: 'GET', path: SUBTITLES, delayMs: 60_000 });
  pick(film('better'));
  await until(() => introOf(id)?.task_id !== first && status().original === 'SUCCESS');
  const task = introOf(id)?.task_id as string;
  dispatch(logout());
  on.backend.rules.remove(silence);
  on.restart();
  signInAs(on.app, on.backend);
  await until(() => madeOf(task).every(Boolean));
});
