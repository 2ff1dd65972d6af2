import type { VesksFeedState } from './vesksFeedSlice';

type State = { vesksFeed: VesksFeedState };

export const resultsSelector = (state: State) => state.vesksFeed.results;
export const nextPageSelector = (state: State) => state.vesksFeed.nextPage;
export const isLoadingSelector = (state: State) => state.vesksFeed.isLoading;
export const isFailedSelector = (state: State) => state.vesksFeed.isFailed;
export const searchStrSelector = (state: State) => state.vesksFeed.searchStr;
export const isWithoutEmptyVesksSelector = (state: State) => state.vesksFeed.isWithoutEmptyVesks;

/** What the end of the list asks before it loads more: a failed page waits for the user. */
export const canLoadMoreSelector = ({ vesksFeed }: State) =>
  vesksFeed.nextPage !== null && !vesksFeed.isLoading && !vesksFeed.isFailed;
