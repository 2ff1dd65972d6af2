import { ESectionType, hasChoices } from '@/data/content/records/veskRecords';
import { removeFrontendIds } from './frontendIds';
import type { VeskQuestionState } from './veskQuestionState';

const formatQuestionToServer = ({ answers, ...question }: VeskQuestionState) => ({
  ...question,
  choices: hasChoices(question.type)
    ? removeFrontendIds(answers).map((answer, index) => ({ ...answer, order: index + 1 }))
    : [],
});

export const formatQuestionSection = (question: VeskQuestionState) => ({
  type: ESectionType.QUESTION,
  media: question.media && { id: question.media.id },
  questions: [formatQuestionToServer(question)],
});
