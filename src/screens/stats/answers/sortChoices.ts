import {
  type AnswerChoice,
  type QuestionRecord,
  hasChoices,
} from '@/data/content/records/veskRecords';

/** In the order in which they have their letters; none for open questions. */
export const sortChoices = (question?: QuestionRecord): AnswerChoice[] | undefined =>
  question && hasChoices(question.type)
    ? [...question.choices].sort((one, other) => (one.order ?? 0) - (other.order ?? 0))
    : undefined;
