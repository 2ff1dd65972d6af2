import { expect, jest, test } from '@jest/globals';
import {
  logout,
  refreshUserSuccess,
  switchActiveOrganization,
} from '@/data/accounts/auth/authSlice';
import {
  editVeskIntroMediaData,
  editVeskQuestion,
  editVeskSummary,
} from '@/data/content/open_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import { draftsSagaWatcher } from '@/data/content/drafts/draftsSagaWatcher';
import { EFileType, type MediaRecord } from '@/data/content/records/veskRecords';
import { setQuestionContent } from '@/data/content/question/veskQuestionSlice';
import { generateSummaryCard } from '@/data/content/summary/generateSummaryCard';
import { setSummaryCards } from '@/data/content/summary/veskSummarySlice';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/data/content/vesks/veskActions';
import { signInAs } from '@/test/signInAs';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';

jest.mock('@/ui/toasts/showToast');

const on = withCreator(createVeskSagaWatcher, draftsSagaWatcher);
const { dispatch, state, sent, quiet, saveEnds, writeQuestion } = on;

const vesks = () => on.backend.store.vesks.all();
const sectionsOf = (index = 0) =>
  vesks()
    [index].vesk_sections.map(({ type }) => type)
    .sort();
const creations = () => sent('POST', /^\/api\/vesks\/$/).length;

/** Nobody gets a new vesk until the answer is let go. */
function holdCreation() {
  const id = on.backend.rules.add({ method: 'POST', path: '/api/vesks/', delayMs: 60_000 });
  return async () => {
    await until(creations);
    on.backend.rules.remove(id);
  };
}

test('a creation that fails is tried again, and serves all who wait', async () => {
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/', times: 1, status: 500 });
  writeQuestion();
  dispatch(editVeskQuestion({}));
  dispatch(editVeskSummary({}));
  expect(await saveEnds()).toBe('saved');
  expect(vesks()).toHaveLength(1);
  expect(sectionsOf()).toEqual(['question', 'summary']);
});

test('a creation of which only the answer was lost is found again', async () => {
  on.addVesk(1);
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/', times: 1, drop: 'answer' });
  writeQuestion();
  dispatch(editVeskQuestion({}));
  expect(await saveEnds()).toBe('saved');
  expect(vesks()).toHaveLength(2);
  expect(sectionsOf(1)).toEqual(['question']);
});

test('intro, question and summary saved during the creation make one vesk, and typing goes on', async () => {
  const picture = { id: 900, file_type: EFileType.IMAGE, image_url: '/picture.png' } as MediaRecord;
  on.backend.store.media.put(picture.id, picture);
  const letGo = holdCreation();
  const vesk = { linked_cover_url: 'https://pictures.test/cover.png' };
  dispatch(editVeskIntroMediaData({ media: picture, vesk }));
  writeQuestion('Asked');
  dispatch(editVeskQuestion({}));
  dispatch(setSummaryCards([generateSummaryCard(true, undefined, undefined, 'Remember')]));
  dispatch(editVeskSummary({}));

  // All this is typed before the vesk exists.
  dispatch(setQuestionContent('Asked better'));
  const [card] = state().veskSummary.cards;
  const another = generateSummaryCard(false, undefined, undefined, 'Another');
  dispatch(setSummaryCards([{ ...card, text: 'Remember this' }, another]));
  await letGo();
  expect(await saveEnds()).toBe('saved');

  expect(vesks()).toHaveLength(1);
  const [stored] = vesks();
  expect(sectionsOf()).toEqual(['intro', 'question', 'summary']);
  expect(stored).toMatchObject(vesk);
  expect(state().veskQuestion).toMatchObject({ text: 'Asked better', isCreated: true });
  expect(state().veskSummary.cards.map(({ text }) => text)).toEqual(['Remember this', 'Another']);
  expect(state().createVesk.introMedia).toEqual(picture);
  expect(state().vesk.selectedVesk).toMatchObject({ id: stored.id, no_sections: false });
  expect(state().appActivity.currentFlow).toEqual({ veskId: stored.id });
  await until(() => state().drafts.draftsMap?.[stored.id]);
});

test('a part refused while its vesk was new belongs to the vesk that another part has made', async () => {
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/', times: 1, status: 403 });
  writeQuestion('Old');
  dispatch(editVeskQuestion({}));
  expect(await saveEnds()).toBe('refused');
  dispatch(setSummaryCards([generateSummaryCard(true, undefined, undefined, 'Remember')]));
  dispatch(editVeskSummary({}));
  await until(() => vesks()[0]?.vesk_sections.length);

  dispatch(setQuestionContent('New'));
  dispatch(editVeskQuestion({ veskId: state().vesk.selectedVesk?.id }));
  expect(await saveEnds()).toBe('saved');
  expect(sectionsOf()).toEqual(['question', 'summary']);
});

test('a vesk left during its creation still gets its question, and another one stays as it is', async () => {
  const letGo = holdCreation();
  writeQuestion();
  dispatch(editVeskQuestion({}));
  const other = { id: 4000, subject: 'Opened meanwhile' };
  dispatch(setVeskToEdit({ selectedVesk: other }));
  const before = state();
  await letGo();

  expect(await saveEnds()).toBe('saved');
  expect(sectionsOf()).toEqual(['question']);
  expect(state().vesk.selectedVesk).toEqual(other);
  expect(state().veskQuestion).toBe(before.veskQuestion);
  expect(state().createVesk).toBe(before.createVesk);
  expect(state().appActivity.currentFlow).toBeNull();
  // It is in the lists all the same.
  expect(state().vesk.vesksMap[vesks()[0].id].vesk_sections).toHaveLength(1);
});

test('two new vesks, one begun while the other is being created, stay two', async () => {
  const letGo = holdCreation();
  writeQuestion('First');
  dispatch(editVeskQuestion({}));
  dispatch(cleanEditAndCreateVeskState());
  writeQuestion('Second');
  dispatch(editVeskQuestion({}));
  await until(() => creations() === 2);
  await letGo();
  expect(await saveEnds()).toBe('saved');

  const texts = vesks().map(vesk => vesk.vesk_sections[0].questions[0].text);
  expect(texts.sort()).toEqual(['First', 'Second']);
  const shown = vesks().find(({ id }) => id === state().vesk.selectedVesk?.id);
  expect(shown?.vesk_sections[0].questions[0].text).toBe('Second');
});

test('after a switch the new vesk joins its own organization, not the lists of the other', async () => {
  const letGo = holdCreation();
  writeQuestion();
  dispatch(editVeskQuestion({}));
  const organization = state().auth.activeOrganizationId;
  const user = state().auth.user!;
  const organizations = [...user.organizations, { ...user.organizations[0], id: 77 }];
  dispatch(refreshUserSuccess({ user: { ...user, organizations }, isSignup: false }));
  dispatch(switchActiveOrganization(77));
  await letGo();
  await saveEnds();
  expect(vesks()[0]).toMatchObject({ organization });
  expect(sectionsOf()).toEqual(['question']);
  expect(state().vesk).toMatchObject({ vesksMap: {}, selectedVesk: null, hasVesks: false });
});

test('a sign-out ends what still runs: nothing is sent or stored for the next user', async () => {
  const letGo = holdCreation();
  writeQuestion();
  dispatch(editVeskQuestion({}));
  await until(creations);
  dispatch(logout());
  signInAs(on.app, on.backend);
  await letGo();
  await until(() => vesks().length);
  await quiet();
  expect(sent('POST', /question/)).toHaveLength(0);
  expect(state().vesk).toMatchObject({ vesksMap: {}, selectedVesk: null });

  // The next creation is not held up by the one that never ended.
  writeQuestion();
  dispatch(editVeskQuestion({}));
  expect(await saveEnds()).toBe('saved');
});

test('without an organization nothing is created, and the save ends', async () => {
  const user = { ...state().auth.user!, organizations: [] };
  dispatch(refreshUserSuccess({ user, isSignup: false }));
  dispatch(editVeskQuestion({}));
  expect(await saveEnds()).toBe('refused');
  expect(creations()).toBe(0);
});
