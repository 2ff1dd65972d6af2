import { beforeEach, expect, jest, test } from '@jest/globals';
import { openTask, startVersions } from '../../../../backend/processing/tasks';
import * as actions from '@/data/content/open_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import {
  EFileType,
  ESectionType,
  type MediaRecord,
  type SubtitlesRecord,
} from '@/data/content/records/veskRecords';
import { setQuestionContent } from '@/data/content/question/veskQuestionSlice';
import {
  cleanEditAndCreateVeskState,
  fetchVeskToEditRequest,
  setVesks,
  setVeskToEdit,
  updateVeskData,
} from '@/data/content/vesks/veskActions';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import { toast } from '@/ui/toasts/toast';

jest.mock('@/ui/toasts/showToast');
jest.mock('@/ui/toasts/toast', () => ({ toast: jest.fn() }));

const VESK = 50;
const picture = { id: 900, file_type: EFileType.IMAGE, image_url: '/picture.png' } as MediaRecord;

const on = withCreator(createVeskSagaWatcher, veskSagaWatcher);
const { dispatch, state, sent, quiet, saveEnds } = on;

beforeEach(async () => {
  on.backend.store.media.put(picture.id, picture);
  on.addVesk(VESK, { subject: 'Fire drill' });
  await open();
});

const open = () =>
  new Promise<void>(resolve => {
    dispatch(fetchVeskToEditRequest(VESK, resolve));
  });
const introOf = (id = VESK) =>
  on.backend.store.vesks.get(id)?.vesk_sections.find(({ type }) => type === ESectionType.INTRO);
function saveIntro(media = picture) {
  const vesk = { linked_cover_url: 'https://pictures.test/1.png' };
  dispatch(actions.editVeskIntroMediaData({ veskId: VESK, vesk, media }));
  return saveEnds();
}

test('an intro takes its cover along, and goes with it; what was typed stays', async () => {
  dispatch(setQuestionContent('Typed, not saved'));
  dispatch(actions.updateVeskSettings({ is_private: true }));
  expect(await saveIntro()).toBe('saved');
  expect(introOf()?.media?.id).toBe(picture.id);
  expect(state().createVesk.linked_cover_url).toBe('https://pictures.test/1.png');

  dispatch(actions.deleteVeskIntro({ veskId: VESK }));
  await saveEnds();
  expect(introOf()).toBeUndefined();
  expect(on.backend.store.vesks.get(VESK)?.linked_cover_url).toBeNull();
  expect(state().vesk.selectedVesk).toMatchObject({ no_sections: true, linked_cover_url: null });
  expect(state().createVesk).toMatchObject({
    introMedia: null,
    linked_cover_url: '',
    veskName: 'Fire drill',
    veskSettings: { is_private: true },
  });
  expect(state().veskQuestion.text).toBe('Typed, not saved');
});

test('an intro that the server keeps shows again, with its cover', async () => {
  await saveIntro();
  const before = state().createVesk;
  on.backend.rules.add({ method: 'DELETE', path: '/api/vesks/*/intro/', times: 1, status: 500 });
  dispatch(actions.clearVeskCover());
  dispatch(actions.clearVeskMedia());
  dispatch(actions.deleteVeskIntro({ veskId: VESK }));
  await saveEnds();
  const { introMedia, linked_cover_url } = before;
  expect(state().createVesk).toMatchObject({ introMedia, linked_cover_url });
});

test('what was made of a video goes when a picture takes its place', async () => {
  const done = [{ id: 1, locale: 'en', upload_status: 'done', enabled: true, s3_url: null }];
  dispatch(actions.setIntroSubtitles(done as SubtitlesRecord[]));
  expect(await saveIntro()).toBe('saved');
  expect(state().createVesk).toMatchObject({ introSubtitles: null, introMedia: picture });
});

test('a cover chosen while the one of the intro is being saved stays', async () => {
  on.backend.rules.add({ method: 'PATCH', path: '/api/vesks/*/', times: 1, delayMs: 30 });
  const saved = saveIntro();
  const chosen = 'https://pictures.test/chosen.png';
  await until(() => sent('PATCH', /vesks/).length);
  dispatch(updateVeskData(VESK, { linked_cover_url: chosen }));
  await saved;
  expect(state().createVesk.linked_cover_url).toBe(chosen);
  expect(on.backend.store.vesks.get(VESK)?.linked_cover_url).toBe(chosen);
});

test('an intro chosen while the old one is being deleted is the one that stays', async () => {
  await saveIntro();
  on.backend.rules.add({ method: 'DELETE', path: '/api/vesks/*/intro/', times: 1, delayMs: 30 });
  dispatch(actions.deleteVeskIntro({ veskId: VESK }));
  await until(() => sent('DELETE', /intro/).length);
  const next = { ...picture, id: 901 };
  on.backend.store.media.put(next.id, next);
  expect(await saveIntro(next)).toBe('saved');
  expect(introOf()?.media?.id).toBe(next.id);
  expect(state().createVesk.introMedia).toEqual(next);
});

test('an intro from elsewhere that is replaced is told, unless its maker has seen it', async () => {
  const replaceElsewhere = (id: number) => {
    const media = { ...picture, id };
    on.backend.store.media.put(id, media);
    const vesk_sections = [{ ...introOf()!, media }];
    on.backend.store.vesks.change(VESK, { vesk_sections });
  };
  await saveIntro();
  // The feed was loaded then.
  dispatch(setVesks([{ ...on.backend.store.vesks.get(VESK)!, no_sections: false }]));
  replaceElsewhere(901);
  await open();
  await saveIntro();
  expect(toast).not.toHaveBeenCalled();
  replaceElsewhere(902);
  await saveIntro();
  expect(toast).toHaveBeenCalledTimes(1);
});

test('an intro that is refused is kept for another try, and takes nothing away', async () => {
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/*/intro/', times: 1, status: 500 });
  expect(await saveIntro()).toBe('refused');
  // The cover would be that of an intro which isn't there.
  expect(on.backend.store.vesks.get(VESK)?.linked_cover_url).toBeNull();
  expect(state().createVesk).toMatchObject({ introMedia: null, editedSections: { intro: false } });

  // Its maker has gone to another vesk.
  dispatch(cleanEditAndCreateVeskState());
  dispatch(setVeskToEdit({ selectedVesk: { id: 60 } }));
  const before = state().createVesk;
  const [{ again }] = Object.values(state().keptSaves);
  dispatch(again);
  await saveEnds();
  expect(introOf()?.media?.id).toBe(picture.id);
  expect(state().createVesk).toBe(before);
});

test('choices of the enhancements screen wait until all of them are saved', async () => {
  const task = openTask(12, 101, on.backend.store);
  const [original, enhanced] = startVersions(task.id, on.backend.store);
  dispatch(actions.setIntroEnhancements({ enhancements: [original, enhanced] as never[] }));
  const changes = { mediaId: enhanced.id };
  dispatch(actions.setIntroEnhancementsChanges(changes));

  on.backend.rules.add({ method: 'PATCH', path: '/api/media/*/', times: 1, status: 500 });
  dispatch(actions.saveIntroEnhancementsChanges());
  const refused = await until(() => Object.values(state().keptSaves).find(each => each.failure));
  expect(state().createVesk.introEnhancementsChanges).toEqual(changes);

  dispatch(refused.again);
  await until(() => state().createVesk.editedSections.introEnhancements);
  expect(state().createVesk.introEnhancementsChanges).toEqual({});

  // The creator changes their mind during the save.
  on.backend.rules.add({ method: 'PATCH', path: '/api/media/*/', times: 1, delayMs: 30 });
  for (const { id: mediaId } of [original, enhanced]) {
    dispatch(actions.setIntroEnhancementsChanges({ mediaId }));
    if (mediaId === original.id) dispatch(actions.saveIntroEnhancementsChanges());
  }
  await quiet();
  expect(state().createVesk.introEnhancementsChanges).toEqual(changes);
  dispatch(actions.saveIntroEnhancementsChanges());
  await quiet();
  expect(on.backend.store.media.get(enhanced.id)?.enabled).toBe(true);
  expect(on.backend.store.media.get(original.id)?.enabled).toBe(false);
});
