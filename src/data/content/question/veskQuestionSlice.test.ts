import { expect, test } from '@jest/globals';
import { logout } from '@/data/accounts/auth/authSlice';
import { EQuestionType, ESectionType, type VeskSection } from '@/data/content/records/veskRecords';
import { formatQuestionFromServer } from '@/data/content/vesks/formatVeskFromServer';
import { cleanEditAndCreateVeskState, setVeskToEdit } from '@/data/content/vesks/veskActions';
import { createAnswer } from './createAnswer';
import { generateFrontendId, removeFrontendIds } from './frontendIds';
import * as slice from './veskQuestionSlice';

const reduce = (...actions: Parameters<typeof slice.veskQuestionReducer>[1][]) =>
  actions.reduce(slice.veskQuestionReducer, slice.veskQuestionReducer(undefined, { type: '' }));

test('new items get falling negative ids, which never reach the server', () => {
  const [first, second] = [generateFrontendId(), createAnswer().id];
  expect(second).toBe(first - 1);
  expect(removeFrontendIds([{ id: -3, text: 'a' }, { id: 12, text: 'b' }, { text: 'c' }])).toEqual([
    { text: 'a' },
    { id: 12, text: 'b' },
    { text: 'c' },
  ]);
});

test('a question keeps its answers through a change of type, and starts over with the same two', () => {
  const { answers } = reduce();
  const written = [{ ...createAnswer(), text: 'Blue' }];
  const changed = reduce(
    slice.setChoices(written),
    slice.setQuestionType(EQuestionType.SURVEY),
    slice.setQuestionType(EQuestionType.OPEN_ENDED),
  );
  expect(changed).toMatchObject({ answers: written, isEdit: true });
  expect(reduce(slice.setChoices([]), slice.resetAnswers()).answers).toEqual(answers);
});

test.each([
  ['stays a quiz question when it is cleared', slice.clearQuestions(), true],
  ['is none after the edit state is cleaned', cleanEditAndCreateVeskState(), false],
  ['is none after a logout', logout(), false],
  ['is none once another vesk is loaded', setVeskToEdit({ selectedVesk: { id: 1 } }), false],
])('a quiz question %s', (_, action, isQuiz) => {
  expect(reduce(slice.setIsQuiz(), slice.setQuestionContent('Why?'), action)).toEqual({
    ...reduce(),
    isQuiz,
  });
});

test('a stored question brings the media of its section; an empty section is a skipped question', () => {
  const image = { id: 5 } as VeskSection['media'];
  const section: VeskSection = {
    type: ESectionType.QUESTION,
    media: image,
    task_id: null,
    summary_cards: [],
    questions: [
      {
        id: 8,
        type: EQuestionType.SURVEY,
        text: 'Which?',
        choices: [{ id: 1, text: 'This', is_correct: false, order: 1 }],
        is_multi_choice: true,
        correct_choice_id: null,
      },
    ],
  };
  const loaded = formatQuestionFromServer(section);
  expect(loaded).toMatchObject({
    id: 8,
    media: image,
    answers: section.questions[0].choices,
    isMultiChoice: true,
    isCreated: true,
  });
  expect(loaded).not.toHaveProperty('choices');
  expect(formatQuestionFromServer({ ...section, questions: [] }).skipped).toBe(true);
  expect(formatQuestionFromServer().skipped).toBe(false);
});
