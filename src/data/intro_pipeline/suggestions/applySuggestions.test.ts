import { beforeEach, expect, jest, test } from '@jest/globals';
import { takeEvery } from 'typed-redux-saga';
import type { Suggestions } from '../../../../backend/processing/processingPlan';
import { openTask } from '../../../../backend/processing/tasks';
import { getCurrentRoutes } from '@/core/navigation/currentRoutes';
import { setIntroTask, setVeskName } from '@/data/content/open_vesk/createVeskActions';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { ESectionType } from '@/data/content/records/veskRecords';
import { newTrackingMeta, newTrackingOptions } from '@/data/content/subtitles/introTracking';
import { setCreatedQuestion } from '@/data/content/question/veskQuestionSlice';
import { setCreatedSummary } from '@/data/content/summary/veskSummarySlice';
import {
  cleanEditAndCreateVeskState,
  setVeskToEdit,
  updateVeskData,
} from '@/data/content/vesks/veskActions';
import { veskSagaWatcher } from '@/data/content/vesks/veskSagaWatcher';
import { hurryPauses } from '@/test/hurryPauses';
import { until } from '@/test/startTestApp';
import { withCreator } from '@/test/withCreator';
import { introRunSelector } from '@/data/content/intro/introRun';
import { applySuggestions } from './applySuggestions';

jest.mock('@/core/tracking/consoleLines');
jest.mock('@/core/navigation/currentRoutes');

const VESK = 50;
const START = 'START';
let task: string;

const on = withCreator(veskSagaWatcher, function* watcher() {
  yield* takeEvery(START, () =>
    applySuggestions({
      initialTaskId: task,
      introRun: introRunSelector(on.state()),
      trackingMeta: newTrackingMeta(VESK, {}),
      trackingOptions: newTrackingOptions(101, VESK),
    }),
  );
});
const { dispatch, state } = on;
hurryPauses();

const made: Suggestions = {
  name: 'Lacing boots',
  cover_keyword: 'canoe',
  summary: ['Pull firmly.', '  ', ' Walk. '],
  question: { open: { question: 'Which boots?' } },
};
const suggest = (suggestions: Suggestions = made) => {
  on.backend.store.tasks.change(task, { suggestions });
  dispatch({ type: START });
};
const stages = () => {
  const status = state().createVesk.introMediaProcessingStatus;
  return [
    status.veskNameSuggestion,
    status.coverSuggestion,
    status.questionSuggestion,
    status.summarySuggestion,
  ];
};
const { INACTIVE, SUCCESS, ERROR, NOT_APPLICABLE } = EIntroMediaProcessingStatus;

beforeEach(() => {
  jest.mocked(getCurrentRoutes).mockReturnValue(['CreateVeskStack', 'AddQuestion']);
  task = openTask(12, 101, on.backend.store).id;
  const intro = { media: null, task_id: task, questions: [], summary_cards: [] };
  on.addVesk(VESK, { vesk_sections: [{ type: ESectionType.INTRO, ...intro }] });
  dispatch(setVeskToEdit({ selectedVesk: { id: VESK } }));
  dispatch(setIntroTask(task));
});

test('what the creator has not touched fills itself in', async () => {
  suggest();
  await until(() => stages().every(stage => stage === SUCCESS));
  expect(state().createVesk).toMatchObject({
    veskName: 'Lacing boots',
    isNameSuggestion: true,
    coverKeywordSuggestion: 'canoe',
    summarySuggestionCards: ['Pull firmly.', ' Walk. '],
    questionSuggestion: { open: { question: 'Which boots?' } },
  });
  await until(() => on.backend.store.vesks.get(VESK)?.subject === 'Lacing boots');
});

test('what the creator has written stays, and what they write now is left alone', async () => {
  dispatch(setVeskName('My boots'));
  dispatch(setCreatedQuestion(true));
  jest.mocked(getCurrentRoutes).mockReturnValue(['CreateVeskStack', 'CreateSummaryNotes']);
  suggest();
  await until(() => stages()[1] === SUCCESS);
  await on.quiet();
  expect(stages()).toEqual([INACTIVE, SUCCESS, INACTIVE, INACTIVE]);
  expect(state().createVesk).toMatchObject({
    veskName: 'My boots',
    questionSuggestion: null,
    summarySuggestionCards: null,
  });

  dispatch(setCreatedSummary(true));
  jest.mocked(getCurrentRoutes).mockReturnValue(['CreateVeskStack', 'FinalScreen']);
  suggest();
  await on.quiet();
  expect(stages()).toEqual([INACTIVE, INACTIVE, INACTIVE, INACTIVE]);
});

test('a vesk that was renamed keeps its name when another film is there', async () => {
  const named = (name: string) => until(() => on.backend.store.vesks.get(VESK)?.subject === name);
  suggest();
  await named('Lacing boots');
  dispatch(updateVeskData(VESK, { subject: 'My boots' }));
  await named('My boots');
  await on.saveEnds();
  suggest({ name: 'Boots and laces' });
  await until(() => stages()[0] === INACTIVE);
  await on.quiet();
  await named('My boots');
});

test('nothing to offer is no failure', async () => {
  suggest({ cover_keyword: 'nothing', summary: ['  '], question: {} });
  await on.quiet();
  expect(stages()).toEqual(stages().map(() => NOT_APPLICABLE));
});

test('a name that the server does not take goes back; one given meanwhile stays', async () => {
  const refusal = { method: 'PATCH', path: '/api/vesks/*/', status: 500 };
  on.backend.rules.add(refusal);
  suggest();
  await until(() => stages()[0] === ERROR);
  await until(() => state().createVesk.veskName === '');

  suggest();
  await until(() => state().createVesk.veskName === 'Lacing boots');
  dispatch(setVeskName('My boots'));
  await on.quiet();
  expect(state().createVesk).toMatchObject({ veskName: 'My boots', isNameSuggestion: false });
});

test('suggestions of a vesk that was left reach no other one', async () => {
  on.backend.rules.add({ path: '/api/suggestions/**', delayMs: 30 });
  on.backend.rules.add({ path: `/api/vesks/${VESK}/`, delayMs: 30 });
  suggest();
  dispatch(cleanEditAndCreateVeskState());
  dispatch(setVeskToEdit({ selectedVesk: { id: 60 } }));
  const before = state().createVesk;
  await on.quiet();
  expect(state().createVesk).toBe(before);
  expect(state().vesk.selectedVesk).toEqual({ id: 60 });
});
