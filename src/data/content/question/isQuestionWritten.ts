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

/** But for the mark of the right answer. */
export const isQuestionWritten = ({ type, text, answers }: Written) =>
  text.length >= leastQuestionText[type] &&
  (!hasChoices(type) || answers.every(answer => answer.text !== ''));
