import { canLoadMore } from '@/data/content/feed/pagedList';
import type { VesksFeedState } from './vesksFeedSlice';

type State = { vesksFeed: VesksFeedState };

export const resultsSelector = (state: State) => state.vesksFeed.results;
export const nextPageSelector = (state: State) => state.vesksFeed.nextPage;
export const isLoadingSelector = (state: State) => state.vesksFeed.isLoading;
export const isFailedSelector = (state: State) => state.vesksFeed.isFailed;
export const searchStrSelector = (state: State) => state.vesksFeed.searchStr;

export const canLoadMoreSelector = (state: State) => canLoadMore(state.vesksFeed);

// No screen asks for it yet.
export const isWithoutEmptyVesksSelector = (state: State) => state.vesksFeed.isWithoutEmptyVesks;
