import type { VeskSummaryState } from './veskSummarySlice';

interface Root {
  veskSummary: VeskSummaryState;
}

export const veskSummaryCardsSelector = (state: Root) => state.veskSummary.cards;
export const isVeskSummaryCreatedSelector = (state: Root) => state.veskSummary.isCreated;
