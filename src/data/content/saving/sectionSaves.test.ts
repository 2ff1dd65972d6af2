import { expect, jest, test } from '@jest/globals';
import * as actions from '@/data/content/open_vesk/createVeskActions';
import { createVeskSagaWatcher } from '@/data/content/open_vesk/createVeskSagaWatcher';
import { draftsSagaWatcher } from '@/data/content/drafts/draftsSagaWatcher';
import * as question from '@/data/content/question/veskQuestionSlice';
import { generateSummaryCard } from '@/data/content/summary/generateSummaryCard';
import {
  clearState,
  setSummaryCards,
  summaryInitState,
} from '@/data/content/summary/veskSummarySlice';
import {
  fetchVeskToEditRequest,
  prepareVeskEditScreen,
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

const on = withCreator(createVeskSagaWatcher, veskSagaWatcher, draftsSagaWatcher);
const { dispatch, state, sent, quiet, saveEnds, writeQuestion } = on;

const vesks = () => on.backend.store.vesks.all();
const slowly = (path: string, method = 'POST', delayMs = 60) =>
  on.backend.rules.add({ method, path, times: 1, delayMs });

function openVesk() {
  const vesk = on.addVesk(VESK, { subject: 'Fire drill' });
  const selectedVesk = { ...vesk, no_sections: true };
  dispatch(setVesks([selectedVesk]));
  dispatch(setVeskToEdit({ selectedVesk }));
  return selectedVesk;
}

test('a question saved again after a failure, and tapped twice, is one question of one vesk', async () => {
  writeQuestion();
  on.backend.rules.add({ method: 'POST', path: '/api/vesks/*/question/', times: 1, status: 500 });
  dispatch(actions.editVeskQuestion({}));
  await saveEnds();
  expect(Object.values(state().keptSaves)).toMatchObject([{ failure: 'server' }]);

  dispatch(actions.editVeskQuestion({}));
  dispatch(actions.editVeskQuestion({}));
  expect(await saveEnds()).toBe('saved');
  expect(vesks()).toHaveLength(1);
  expect(vesks()[0].vesk_sections[0].questions).toHaveLength(1);
  expect(sent('POST', /question/)).toHaveLength(2);
});

test('of several saves the last one stays, and all change the same question and cards', async () => {
  openVesk();
  slowly('/api/vesks/*/question/');
  slowly('/api/vesks/*/summary/');
  writeQuestion();
  dispatch(setSummaryCards([generateSummaryCard(true)]));
  const save = (text: string) => {
    const [card] = state().veskSummary.cards;
    dispatch(question.setQuestionContent(text));
    dispatch(actions.editVeskQuestion({ veskId: VESK }));
    dispatch(setSummaryCards([{ ...card, text }]));
    dispatch(actions.editVeskSummary({ veskId: VESK }));
  };
  save('One');
  save('Two');
  save('Three');
  await saveEnds();
  expect([sent('POST', /question/).length, sent('POST', /summary/).length]).toEqual([2, 2]);

  // What was sent first has its ids from the server by now, and the later saves used them.
  const ids = () =>
    on.backend.store.vesks
      .get(VESK)
      ?.vesk_sections.map(({ questions, summary_cards }) => [
        ...questions.flatMap(({ id, text, choices }) => [
          id,
          text,
          ...choices.map(each => each.id),
        ]),
        ...summary_cards.flatMap(({ id, text }) => [id, text]),
      ]);
  const before = ids();
  expect(before?.flat()).toContain('Three');
  const { id, answers } = state().veskQuestion;
  expect(before?.flat()).toEqual(expect.arrayContaining([id, ...answers.map(each => each.id)]));
  save('Four');
  await saveEnds();
  expect(ids()?.flat()).toEqual(before?.flat().map(each => (each === 'Three' ? 'Four' : each)));
});

test('a vesk opened again while it is saved shows what was saved', async () => {
  openVesk();
  const rule = slowly('/api/vesks/*/question/', 'POST', 60_000);
  writeQuestion('Kept');
  dispatch(actions.editVeskQuestion({ veskId: VESK }));
  dispatch(prepareVeskEditScreen(VESK));
  await until(() => !state().vesk.isLoading);
  expect(state().veskQuestion).toMatchObject({ text: 'Kept', isCreated: false });
  on.backend.rules.remove(rule);
  await until(() => state().veskQuestion.isCreated);
  expect(state().veskQuestion.text).toBe('Kept');

  // The summary step empties its editor each time it shows.
  slowly('/api/vesks/*/summary/');
  dispatch(setSummaryCards([{ ...state().veskSummary.cards[0], text: 'Kept, too' }]));
  dispatch(actions.editVeskSummary({ veskId: VESK }));
  dispatch(clearState());
  await until(() => state().veskSummary.isCreated);
  expect(state().veskSummary.cards.map(({ text }) => text)).toEqual(['Kept, too']);
});

test('answers that know nothing of a saved section do not take it away', async () => {
  const old = openVesk();
  const late = { status: 200, times: 1, delayMs: 60 };
  const renamed = { ...old, subject: 'Fire drills' };
  on.backend.rules.add({ method: 'GET', path: `/api/vesks/${VESK}/`, ...late, body: old });
  on.backend.rules.add({ method: 'PATCH', path: `/api/vesks/${VESK}/`, ...late, body: renamed });
  writeQuestion('Kept');
  dispatch(updateVeskData(VESK, { subject: 'Fire drills' }));
  dispatch(actions.editVeskQuestion({ veskId: VESK }));
  dispatch(prepareVeskEditScreen(VESK));
  await until(() => state().vesk.vesksMap[VESK].subject === 'Fire drills');
  await until(() => !state().vesk.isLoading);
  expect(state().vesk.vesksMap[VESK].vesk_sections).toHaveLength(1);
  expect(state().vesk.selectedVesk?.vesk_sections).toHaveLength(1);
  expect(state().veskQuestion.text).toBe('Kept');
});

test('deleted sections are gone, those that could not be deleted and newer ones stay', async () => {
  writeQuestion();
  dispatch(setSummaryCards([generateSummaryCard(true, undefined, undefined, 'Remember')]));
  dispatch(actions.editVeskQuestion({}));
  dispatch(actions.editVeskSummary({}));
  await saveEnds();
  const veskId = vesks()[0].id;

  on.backend.rules.add({ method: 'DELETE', path: '/api/vesks/*/question/', times: 1, status: 500 });
  dispatch(question.setCreatedQuestion(false));
  dispatch(actions.deleteVeskQuestion({ veskId }));
  expect(await saveEnds()).toBe('refused');
  expect(state().veskQuestion.isCreated).toBe(true);

  dispatch(actions.deleteVeskQuestion({ veskId }));
  dispatch(actions.deleteVeskSummary({ veskId }));
  dispatch(question.clearQuestions());
  writeQuestion('A new one');
  expect(await saveEnds()).toBe('saved');
  expect(vesks()[0].vesk_sections).toEqual([]);
  expect(state().vesk.selectedVesk).toMatchObject({ vesk_sections: [], no_sections: true });
  expect(state().veskSummary).toEqual(summaryInitState);
  expect(state().veskQuestion).toMatchObject({ text: 'A new one', isCreated: false });
});

test('what another device has saved meanwhile stays, but for what was changed here', async () => {
  openVesk();
  writeQuestion('What first?');
  const [one, two, three] = ['One', 'Two', 'Three'].map(text => ({
    ...generateSummaryCard(true),
    text,
  }));
  dispatch(setSummaryCards([one, two, three]));
  dispatch(actions.editVeskQuestion({ veskId: VESK }));
  dispatch(actions.editVeskSummary({ veskId: VESK }));
  await quiet();

  const [section, summary] = on.backend.store.vesks.get(VESK)!.vesk_sections;
  const [, second, third] = summary.summary_cards;
  on.backend.store.vesks.change(VESK, {
    vesk_sections: [
      { ...section, questions: [{ ...section.questions[0], text: 'What do you do first?' }] },
      {
        ...summary,
        summary_cards: [
          { ...second, text: 'Two, elsewhere', color: '#ffffff' },
          third,
          { ...third, id: 999, text: 'Four' },
        ],
      },
    ],
  });

  const cards = state().veskSummary.cards;
  dispatch(
    setSummaryCards(cards.map(card => (card.id === second.id ? { ...card, text: '2' } : card))),
  );
  dispatch(actions.editVeskSummary({ veskId: VESK }));
  dispatch(question.setIsMultiChoice(true));
  dispatch(actions.editVeskQuestion({ veskId: VESK }));
  await quiet();
  expect(state().veskSummary.cards.map(({ text, color }) => `${text} ${color}`)).toEqual([
    '2 #ffffff',
    `Three ${three.color}`,
    `Four ${three.color}`,
  ]);
  expect(state().veskQuestion).toMatchObject({
    text: 'What do you do first?',
    isMultiChoice: true,
  });
  // The second card, which both have changed.
  expect(toast).toHaveBeenCalledTimes(1);
});

test('a save that waits for the one before takes nothing back from another device', async () => {
  openVesk();
  writeQuestion('What first?');
  dispatch(actions.editVeskQuestion({ veskId: VESK }));
  await quiet();
  const [section] = on.backend.store.vesks.get(VESK)!.vesk_sections;
  const questions = [{ ...section.questions[0], text: 'What do you do first?' }];
  on.backend.store.vesks.change(VESK, { vesk_sections: [{ ...section, questions }] });

  slowly('/api/vesks/*/question/');
  const [one, two] = state().veskQuestion.answers;
  for (const text of ['Run', 'Walk']) {
    dispatch(question.setChoices([{ ...one, text }, two]));
    dispatch(actions.editVeskQuestion({ veskId: VESK }));
  }
  await quiet();
  const [saved] = on.backend.store.vesks.get(VESK)!.vesk_sections[0].questions;
  expect([saved.text, saved.choices[0].text]).toEqual(['What do you do first?', 'Walk']);
});

test('a vesk that is loaded once more while it is written in takes nothing back from another device', async () => {
  openVesk();
  writeQuestion('What first?');
  dispatch(setSummaryCards(['One', 'Two'].map(text => ({ ...generateSummaryCard(true), text }))));
  dispatch(actions.editVeskQuestion({ veskId: VESK }));
  dispatch(actions.editVeskSummary({ veskId: VESK }));
  await saveEnds();
  const [card, other] = state().veskSummary.cards;
  dispatch(question.setQuestionContent('What do you do first?'));
  dispatch(setSummaryCards([{ ...card, text: '1' }, other]));

  const [section, summary] = structuredClone(on.backend.store.vesks.get(VESK)!.vesk_sections);
  section.questions[0].choices[1].text = 'Walk';
  summary.summary_cards[1].text = '2';
  on.backend.store.vesks.change(VESK, { vesk_sections: [section, summary] });
  dispatch(fetchVeskToEditRequest(VESK));
  await quiet();
  dispatch(actions.editVeskQuestion({ veskId: VESK }));
  dispatch(actions.editVeskSummary({ veskId: VESK }));
  await saveEnds();
  const [{ questions }, { summary_cards }] = on.backend.store.vesks.get(VESK)!.vesk_sections;
  expect(questions[0].text).toBe('What do you do first?');
  expect(questions[0].choices.map(({ text }) => text)).toEqual(['Call for help', 'Walk']);
  expect(summary_cards.map(({ text }) => text)).toEqual(['1', '2']);
});
