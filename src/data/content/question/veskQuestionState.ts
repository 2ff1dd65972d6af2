import {
  type MediaRecord,
  EQuestionType,
  type AnswerChoice,
} from '@/data/content/records/veskRecords';
import { createAnswer } from './createAnswer';

/** The question being written. It is sent under these names, with `answers` as `choices`. */
export interface VeskQuestionState {
  type: EQuestionType;
  text: string;
  media: MediaRecord | null;
  /** Pictures go up with their question: no screen shows these two yet. */
  mediaUploading: boolean;
  mediaUploadingError: boolean;
  answers: AnswerChoice[];
  /** The creator skipped the question, or the vesk's question section is empty. */
  skipped: boolean;
  isQuizFirstQuestion: boolean;
  isPreview: boolean;
  /** The question is saved on the server. */
  isCreated: boolean;
  /** A type was chosen, or the question came from the server. */
  isEdit: boolean;
  isQuiz: boolean;
  /** A survey that takes several answers. */
  isMultiChoice: boolean;
  /** Only of a question that the server has stored. */
  id?: number;
  correct_choice_id?: number | null;
}

const firstAnswers = [createAnswer(), createAnswer()];

/** Always the same two answers, ids included; new objects, so that an open form starts over too. */
export const initialAnswers = (): AnswerChoice[] => firstAnswers.map(answer => ({ ...answer }));

export const initialVeskQuestion = (): VeskQuestionState => ({
  type: EQuestionType.OPEN_ENDED,
  text: '',
  media: null,
  mediaUploading: false,
  mediaUploadingError: false,
  answers: initialAnswers(),
  skipped: false,
  isQuizFirstQuestion: false,
  isPreview: false,
  isCreated: false,
  isEdit: false,
  isQuiz: false,
  isMultiChoice: false,
});
