import {
  type AnswerChoice,
  EQuestionType,
  type QuestionRecord,
} from '@/data/content/records/veskRecords';

/** In the order in which they have their letters; none for open questions. */
export const sortChoices = (question?: QuestionRecord | null): AnswerChoice[] | undefined =>
  question && question.type !== EQuestionType.OPEN_ENDED
    ? question.choices.toSorted((one, other) => (one.order ?? 0) - (other.order ?? 0))
    : undefined;
