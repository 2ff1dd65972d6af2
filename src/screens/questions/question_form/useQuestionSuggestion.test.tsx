import { beforeEach, expect, test } from '@jest/globals';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { createAppStore } from '@/root/store/createAppStore';
import { setQuestionSuggestion } from '@/data/content/open_vesk/createVeskActions';
import { EQuestionType } from '@/data/content/records/veskRecords';
import {
  setChoices,
  setCreatedQuestion,
  setQuestionContent,
  setQuestionType,
} from '@/data/content/question/veskQuestionSlice';
import { useQuestionSuggestion } from './useQuestionSuggestion';

const answer = (text: string, is_correct = false) => ({ text, is_correct });
const suggestion = {
  open: { question: 'What helps you?' },
  mcq: {
    question: 'What is first?',
    answers: [answer('Run', true), answer('Call'), answer('Sit')],
  },
  survey: { question: 'Which one?', answers: [answer('Only this')] },
};

let { store } = createAppStore();
const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
const openForm = () => renderHook(() => useQuestionSuggestion(), { wrapper });
const dispatch = (action: Parameters<typeof store.dispatch>[0]) =>
  act(() => store.dispatch(action));
const shown = () => {
  const { text, answers } = store.getState().veskQuestion;
  return [text, ...answers.map(each => each.text)];
};

beforeEach(() => {
  ({ store } = createAppStore());
  store.dispatch(setQuestionType(EQuestionType.MULTI_CHOICE));
});

test('a proposal fills an empty question, and each type has its own', () => {
  store.dispatch(setQuestionSuggestion(suggestion));
  const { result } = openForm();
  expect(shown()).toEqual(['What is first?', 'Run', 'Call', 'Sit']);
  expect(result.current).toBe(true);
  const { answers } = store.getState().veskQuestion;
  expect(answers.map(({ id, is_correct }) => [id < 0, is_correct])).toEqual([
    [true, true],
    [true, false],
    [true, false],
  ]);

  dispatch(setQuestionType(EQuestionType.OPEN_ENDED));
  expect(shown()[0]).toBe('What helps you?');
  // One answer is no choice: those that are there stay.
  dispatch(setQuestionType(EQuestionType.SURVEY));
  expect(shown()).toEqual(['Which one?', 'Run', 'Call', 'Sit']);
});

test.each([
  ['a typed question', setQuestionContent('Mine')],
  ['a typed answer', setChoices([{ id: -1, order: null, ...answer('Mine') }])],
  ['a saved question', setCreatedQuestion(true)],
])('%s stays when a proposal comes', (_what, write) => {
  const { result } = openForm();
  dispatch(write);
  const before = shown();
  dispatch(setQuestionSuggestion(suggestion));
  dispatch(setQuestionType(EQuestionType.SURVEY));
  expect(shown()).toEqual(before);
  expect(result.current).toBe(false);
});
