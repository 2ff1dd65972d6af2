import isEqual from 'fast-deep-equal';
import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType } from '@/data/content/records/veskRecords';
import type { VeskQuestionState } from '@/data/content/vesk_question/veskQuestionState';
import { formatQuestionFromServer } from '@/data/content/vesks/formatVeskFromServer';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import { isUnwritten } from './isUnwritten';

interface Root {
  vesk: VeskState;
  createVesk: CreateVeskState;
  veskQuestion: VeskQuestionState;
}

const written = ({ type, text, answers, media, isMultiChoice }: VeskQuestionState) => [
  type,
  text,
  answers,
  media?.id,
  isMultiChoice,
];

/** The creator has written something that the server hasn't got. */
export const isQuestionUnsavedSelector = ({ vesk, createVesk, veskQuestion }: Root) => {
  if (isUnwritten(veskQuestion, createVesk.questionSuggestion)) return false;
  const saved = formatQuestionFromServer(sectionOf(vesk.selectedVesk, ESectionType.QUESTION));
  return !isEqual(written(veskQuestion), written(saved));
};
