import { afterAll, afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import { blankVesk } from '../../../backend/content/newVesk';
import { fillScenario } from '../../../backend/scenarios/scenarios';
import { logout, switchActiveOrganization } from '@/accounts/auth/authSlice';
import {
  deleteVeskQuestion,
  deleteVeskSummary,
  editVeskIntroMediaData,
  editVeskQuestion,
  editVeskSummary,
} from '@/content/create_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/content/create_vesk/createVeskSagaWatcher';
import { draftsSagaWatcher } from '@/content/drafts/draftsSagaWatcher';
import { EFileType, EQuestionType, type MediaRecord } from '@/content/records/veskRecords';
import { createAnswer } from '@/content/vesk_question/createAnswer';
import {
  clearQuestions,
  setChoices,
  setCreatedQuestion,
  setQuestionContent,
  setQuestionType,
} from '@/content/vesk_question/veskQuestionSlice';
import { generateSummaryCard } from '@/content/vesk_summary/generateSummaryCard';
import { setSummaryCards, summaryInitState } from '@/content/vesk_summary/veskSummarySlice';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/content/vesks/veskActions';
import { signInAs } from '@/test/signInAs';
import { startTestApp, startTestBackend, until } from '@/test/startTestApp';
import { showToast } from '@/ui/toasts/showToast';

jest.mock('@/ui/toasts/showToast');

const picture: MediaRecord = {
  id: 900,
  file_type: EFileType.IMAGE,
  image_url: '/picture.png',
  media_url: null,
  s3_video_url: null,
  width: 800,
  height: 600,
  video_start_at: null,
  video_ends_at: null,
  is_cc_enabled: false,
};

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let app: ReturnType<typeof startTestApp>;

beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());
beforeEach(() => {
  fillScenario('empty', backend);
  backend.rules.remove();
  backend.requestLog.clear();
  backend.store.media.put(picture.id, picture);
  app = startTestApp(createVeskSagaWatcher, draftsSagaWatcher);
  signInAs(app, backend);
  app.dispatch(cleanEditAndCreateVeskState());
});
afterEach(() => {
  app.dispatch(logout());
  app.stop();
});

const state = () => app.getState();
const vesks = () => backend.store.vesks.all();
const sectionsOf = (index = 0) =>
  vesks()
    [index].vesk_sections.map(({ type }) => type)
    .sort();
const requests = (method: string, path: RegExp) =>
  backend.requestLog.after(0).filter(each => each.method === method && path.test(each.path));
const quiet = () => until(() => backend.requestLog.after(0).every(({ status }) => status));

/** Nobody gets a new vesk until the answer is let go. */
function holdCreation() {
  const id = backend.rules.add({ method: 'POST', path: '/api/vesks/', delayMs: 60_000 });
  return async () => {
    await until(() => requests('POST', /^\/api\/vesks\/$/).length);
    backend.rules.remove(id);
  };
}

function writeQuestion(text = 'What do you do first?') {
  const answers = ['Call for help', 'Run'].map(choice => ({ ...createAnswer(), text: choice }));
  app.dispatch(setQuestionType(EQuestionType.MULTI_CHOICE));
  app.dispatch(setQuestionContent(text));
  app.dispatch(setChoices(answers));
}

const saved = () => {
  const callback = jest.fn();
  const onError = jest.fn();
  return {
    callback,
    onError,
    ended: () => until(() => callback.mock.calls.length + onError.mock.calls.length),
  };
};

test('a question saved again after a failure, and tapped twice, is one question of one vesk', async () => {
  writeQuestion();
  backend.rules.add({ method: 'POST', path: '/api/vesks/*/question/', times: 1, status: 500 });
  const first = saved();
  app.dispatch(editVeskQuestion(first));
  await first.ended();
  expect(first.onError).toHaveBeenCalledTimes(1);
  expect(showToast).toHaveBeenCalledTimes(1);

  const taps = [saved(), saved()];
  taps.forEach(tap => app.dispatch(editVeskQuestion(tap)));
  await taps[1].ended();
  await quiet();
  expect(vesks()).toHaveLength(1);
  expect(vesks()[0].vesk_sections[0].questions).toHaveLength(1);
  expect(taps.map(({ callback }) => callback.mock.calls.length)).toEqual([0, 1]);
  expect(requests('POST', /question/)).toHaveLength(2);

  // The next save changes the stored question: its answers have their ids by now.
  const [stored] = vesks()[0].vesk_sections[0].questions;
  expect(state().veskQuestion.answers).toEqual(stored.choices);
  const again = saved();
  app.dispatch(setQuestionContent('And then?'));
  app.dispatch(editVeskQuestion(again));
  await again.ended();
  expect(vesks()[0].vesk_sections[0].questions[0]).toEqual({ ...stored, text: 'And then?' });
});

test('a creation that fails is tried again, and serves all who wait', async () => {
  backend.rules.add({ method: 'POST', path: '/api/vesks/', times: 1, status: 500 });
  writeQuestion();
  const [question, summary] = [saved(), saved()];
  app.dispatch(editVeskQuestion(question));
  app.dispatch(editVeskSummary(summary));
  await until(() => question.callback.mock.calls.length && summary.callback.mock.calls.length);
  expect(vesks()).toHaveLength(1);
  expect(sectionsOf()).toEqual(['question', 'summary']);
});

test('intro, question and summary saved during the creation make one vesk, and typing goes on', async () => {
  const letGo = holdCreation();
  const saves = [saved(), saved(), saved()];
  app.dispatch(
    editVeskIntroMediaData({
      media: picture,
      vesk: { linked_cover_url: 'https://pictures.test/cover.png' },
      ...saves[0],
    }),
  );
  writeQuestion('Asked');
  app.dispatch(editVeskQuestion(saves[1]));
  app.dispatch(setSummaryCards([generateSummaryCard(true, undefined, undefined, 'Remember')]));
  app.dispatch(editVeskSummary(saves[2]));

  // All this is typed before the vesk exists.
  app.dispatch(setQuestionContent('Asked better'));
  const [card] = state().veskSummary.cards;
  const another = generateSummaryCard(false, undefined, undefined, 'Another');
  app.dispatch(setSummaryCards([{ ...card, text: 'Remember this' }, another]));
  await letGo();
  await until(() => saves.every(({ callback }) => callback.mock.calls.length));

  expect(vesks()).toHaveLength(1);
  const [vesk] = vesks();
  expect(sectionsOf()).toEqual(['intro', 'question', 'summary']);
  expect(vesk.linked_cover_url).toBe('https://pictures.test/cover.png');
  expect(state().veskQuestion).toMatchObject({ text: 'Asked better', isCreated: true });
  expect(state().veskSummary.cards.map(({ text }) => text)).toEqual(['Remember this', 'Another']);
  expect(state().createVesk.introMedia).toEqual(picture);
  expect(state().vesk.selectedVesk).toMatchObject({ id: vesk.id, no_sections: false });
  expect(state().appActivity.currentFlow).toEqual({ veskId: vesk.id });
  await until(() => state().drafts.draftsMap?.[vesk.id]);

  // What was typed is saved over the first version, and adds nothing.
  const later = [saved(), saved()];
  app.dispatch(editVeskQuestion(later[0]));
  app.dispatch(editVeskSummary(later[1]));
  await until(() => later.every(({ callback }) => callback.mock.calls.length));
  const summary = vesks()[0].vesk_sections.find(({ type }) => type === 'summary');
  expect(summary?.summary_cards.map(({ text }) => text)).toEqual(['Remember this', 'Another']);
  expect(summary?.summary_cards[0].id).toBe(
    vesk.vesk_sections.find(({ type }) => type === 'summary')?.summary_cards[0].id,
  );
});

test('a vesk left during its creation still gets its question, and another one stays as it is', async () => {
  const letGo = holdCreation();
  writeQuestion();
  const left = saved();
  app.dispatch(editVeskQuestion(left));
  const other = { id: 4000, subject: 'Opened meanwhile' };
  app.dispatch(setVeskToEdit({ selectedVesk: other }));
  const before = state();
  await letGo();
  await left.ended();

  expect(left.callback).not.toHaveBeenCalled();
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
  const first = saved();
  app.dispatch(editVeskQuestion(first));
  app.dispatch(cleanEditAndCreateVeskState());
  writeQuestion('Second');
  const second = saved();
  app.dispatch(editVeskQuestion(second));
  await until(() => requests('POST', /^\/api\/vesks\/$/).length === 2);
  await letGo();
  await Promise.all([first.ended(), second.ended()]);

  const texts = vesks().map(vesk => vesk.vesk_sections[0].questions[0].text);
  expect(texts.sort()).toEqual(['First', 'Second']);
  const shown = vesks().find(({ id }) => id === state().vesk.selectedVesk?.id);
  expect(shown?.vesk_sections[0].questions[0].text).toBe('Second');
  expect([first, second].map(({ callback }) => callback.mock.calls.length)).toEqual([0, 1]);
});

test('after a switch the new vesk joins its own organization, not the lists of the other', async () => {
  const letGo = holdCreation();
  writeQuestion();
  const left = saved();
  app.dispatch(editVeskQuestion(left));
  const organization = state().auth.activeOrganizationId;
  const user = state().auth.user!;
  const elsewhere = { ...user.organizations[0], id: 77 };
  app.dispatch({
    type: 'REFRESH_USER_SUCCESS',
    payload: { user: { ...user, organizations: [...user.organizations, elsewhere] } },
  });
  app.dispatch(switchActiveOrganization(77));
  await letGo();
  await left.ended();
  expect(vesks()[0]).toMatchObject({ organization });
  expect(sectionsOf()).toEqual(['question']);
  expect(state().vesk).toMatchObject({ vesksMap: {}, selectedVesk: null, hasVesks: false });
});

test('a sign-out ends what still runs: nothing is sent or stored for the next user', async () => {
  const letGo = holdCreation();
  writeQuestion();
  const ended = saved();
  app.dispatch(editVeskQuestion(ended));
  await until(() => requests('POST', /^\/api\/vesks\/$/).length);
  app.dispatch(logout());
  signInAs(app, backend);
  await letGo();
  await until(() => vesks().length);
  await quiet();
  expect(requests('POST', /question/)).toHaveLength(0);
  expect(state().vesk).toMatchObject({ vesksMap: {}, selectedVesk: null });

  // The next creation is not held up by the one that never ended.
  writeQuestion();
  const next = saved();
  app.dispatch(editVeskQuestion(next));
  await next.ended();
  expect(next.callback).toHaveBeenCalled();
});

test('later saves of a section never overtake earlier ones', async () => {
  const vesk = blankVesk(50, 12, backend.store.users.get(101), backend.store);
  backend.store.vesks.put(50, vesk);
  app.dispatch(setVeskToEdit({ selectedVesk: { ...vesk, no_sections: true } }));
  backend.rules.add({ method: 'POST', path: '/api/vesks/*/question/', times: 1, delayMs: 80 });
  const saves = ['One', 'Two', 'Three'].map(text => {
    writeQuestion(text);
    const save = saved();
    app.dispatch(editVeskQuestion({ veskId: 50, ...save }));
    return save;
  });
  await saves[2].ended();
  const sent = requests('POST', /question/).map(({ body }) => JSON.stringify(body));
  expect(sent).toHaveLength(2);
  expect(sent[1]).toContain('Three');
  expect(backend.store.vesks.get(50)?.vesk_sections[0].questions[0].text).toBe('Three');
  expect(saves.map(({ callback }) => callback.mock.calls.length)).toEqual([0, 0, 1]);
});

test('deleted sections are gone, those that could not be deleted and newer ones stay', async () => {
  writeQuestion();
  app.dispatch(setSummaryCards([generateSummaryCard(true, undefined, undefined, 'Remember')]));
  const saves = [saved(), saved()];
  app.dispatch(editVeskQuestion(saves[0]));
  app.dispatch(editVeskSummary(saves[1]));
  await until(() => saves.every(({ callback }) => callback.mock.calls.length));
  const veskId = vesks()[0].id;

  backend.rules.add({ method: 'DELETE', path: '/api/vesks/*/question/', times: 1, status: 500 });
  const refused = saved();
  app.dispatch(setCreatedQuestion(false));
  app.dispatch(deleteVeskQuestion({ veskId, ...refused }));
  await refused.ended();
  expect(refused.onError).toHaveBeenCalled();
  expect(state().veskQuestion.isCreated).toBe(true);

  const deletes = [saved(), saved()];
  app.dispatch(deleteVeskQuestion({ veskId, ...deletes[0] }));
  app.dispatch(deleteVeskSummary({ veskId, ...deletes[1] }));
  app.dispatch(clearQuestions());
  writeQuestion('A new one');
  await until(() => deletes.every(({ callback }) => callback.mock.calls.length));
  expect(sectionsOf()).toEqual([]);
  expect(state().vesk.selectedVesk).toMatchObject({ vesk_sections: [], no_sections: true });
  expect(state().veskSummary).toEqual(summaryInitState);
  expect(state().veskQuestion).toMatchObject({ text: 'A new one', isCreated: false });
});
