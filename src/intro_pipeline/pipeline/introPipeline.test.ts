import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { NEXT_PLAN } from '../../../backend/processing/tasks';
import { readPlan } from '../../../backend/processing/processingPlan';
import { switchActiveOrganization } from '@/accounts/auth/authSlice';
import { setConfig, setCurrentFlow } from '@/app/core/activity/appActivitySlice';
import { getCurrentRoutes } from '@/app/core/navigation/currentRoutes';
import * as actions from '@/content/create_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/content/create_vesk/createVeskSagaWatcher';
import { EFileType, ESectionType, type MediaRecord } from '@/content/records/veskRecords';
import { setQuestionContent } from '@/content/vesk_question/veskQuestionSlice';
import { cleanEditAndCreateVeskState, prepareVeskEditScreen } from '@/content/vesks/veskActions';
import { veskSagaWatcher } from '@/content/vesks/veskSagaWatcher';
import {
  setVideoEditorModule,
  type VideoEditorModule,
} from '@/platform/video_editor/videoEditorModule';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import { introMediaProcessingSagaWatcher } from '../tracking/introMediaProcessingSagaWatcher';
import { introVideoSagaWatcher } from './introVideoSagaWatcher';

jest.mock('@/ui/toasts/showToast');
jest.mock('@/app/core/tracking/consoleLines');
jest.mock('@/app/core/navigation/currentRoutes');
jest.mock('@/app/core/http/uploadPickedImage', () => ({
  uploadPickedImage: async () => ({ id: 55, image: 'https://pictures.test/frame.jpg' }),
}));
// Local files, as a browser has them.
jest.mock('@/platform/files/openLocalFile', () => ({
  openLocalFile: async () => new Blob(['clip']),
}));
jest.mock('@/platform/files/putSlice', () => jest.requireActual('@/platform/files/putSlice.web'));
jest.mock('@/platform/files/formFile', () => jest.requireActual('@/platform/files/formFile.web'));

const on = withCreator(
  introVideoSagaWatcher,
  introMediaProcessingSagaWatcher,
  createVeskSagaWatcher,
  veskSagaWatcher,
);
const { dispatch, state, sent } = on;
const { setTimeout: wait } = globalThis;

beforeEach(() => {
  // All pauses of a second and more are a hundred times shorter.
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation(((run: () => void, ms = 0) =>
      wait(run, ms >= 1000 ? ms / 100 : ms)) as typeof setTimeout);
  jest.mocked(getCurrentRoutes).mockReturnValue(['CreateVeskStack', 'AIExpectationFirst']);
  on.backend.store.images.put(55, { id: 55, image: 'https://pictures.test/frame.jpg' } as never);
  plan({});
});
afterEach(() => void jest.restoreAllMocks());

/** What becomes of the next videos; at once unless said otherwise. */
const plan = (steps: object) => {
  const done = [[0, 'done']];
  const all = { original: done, speech_enhancement: done, subtitles: done, ...steps };
  on.backend.store.processingPlans.put(NEXT_PLAN, readPlan(all));
};
const status = () => state().createVesk.introMediaProcessingStatus;
const veskOf = (id: number) => on.backend.store.vesks.get(id);
const introOf = (id: number) =>
  veskOf(id)?.vesk_sections.find(({ type }) => type === ESectionType.INTRO);
const newVesk = () => until(() => on.backend.store.vesks.all()[0]);
const selectedId = () => state().vesk.selectedVesk?.id;

const film = (name = 'canoe') => new File([name], `${name}.webm`, { type: 'video/webm' });
const pick = (file = film()) =>
  dispatch(
    actions.editVeskIntroVideo({
      file,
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
