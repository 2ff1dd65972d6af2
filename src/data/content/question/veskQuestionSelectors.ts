import type { VeskQuestionState } from './veskQuestionState';

interface Root {
  veskQuestion: VeskQuestionState;
}

export const veskQuestionSelector = (state: Root) => state.veskQuestion;
export const isVeskQuestionCreatedSelector = (state: Root) => state.veskQuestion.isCreated;
