import { canLoadMore } from './pagedList';
import type { FeedState } from './feedSlice';

type State = { feed: FeedState };

export const resultsSelector = (state: State) => state.feed.results;
export const nextPageSelector = (state: State) => state.feed.nextPage;
export const isLoadingSelector = (state: State) => state.feed.isLoading;
export const isFailedSelector = (state: State) => state.feed.isFailed;
export const isHasUserContentSelector = (state: State) => state.feed.hasUserContent;
export const sortFieldSelector = (state: State) => state.feed.sortField;
export const sortDirectionSelector = (state: State) => state.feed.sortDirection;
export const searchStrSelector = (state: State) => state.feed.searchStr;
export const typesSelector = (state: State) => state.feed.types;
export const creatorIdsSelector = (state: State) => state.feed.creatorIds;
export const creatorsLabelSelector = (state: State) => state.feed.creatorsLabel;

export const canLoadMoreSelector = (state: State) => canLoadMore(state.feed);
/** The first page of a list is to come. */
export const isAwaitedSelector = ({ feed }: State) =>
  feed.results.length === 0 && feed.nextPage === 1 && !feed.isFailed;

/** What tells one list from another. */
export const filtersKeySelector = ({ feed }: State) =>
  JSON.stringify([feed.sortField, feed.sortDirection, feed.searchStr, feed.types, feed.creatorIds]);
