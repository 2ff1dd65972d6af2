import { EQuestionType, hasChoices, hasRightAnswer } from '@/data/content/records/veskRecords';
import type { VeskQuestionState } from './veskQuestionState';

/** In characters. */
export const leastQuestionText: Record<EQuestionType, number> = {
  [EQuestionType.MULTI_CHOICE]: 5,
  [EQuestionType.OPEN_ENDED]: 5,
  [EQuestionType.SURVEY]: 8,
};

type Written = Pick<VeskQuestionState, 'type' | 'text' | 'answers'>;

export const lacksRightAnswer = ({ type, answers }: Written) =>
  hasRightAnswer(type) && !answers.some(answer => answer.is_correct);

export const lacksAnswer = ({ type, answers }: Written) =>
  hasChoices(type) && answers.some(answer => answer.text === '');

/** But for the mark of the right answer. */
export const isQuestionWritten = (question: Written) =>
  question.text.length >= leastQuestionText[question.type] && !lacksAnswer(question);
