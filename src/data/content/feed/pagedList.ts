import type { PayloadAction } from '@reduxjs/toolkit';

/** A list that comes page by page. */
export interface PagedList<Entry> {
  results: Entry[];
  /** Null once the last page is in. */
  nextPage: number | null;
  isLoading: boolean;
  /** The last page did not come: only the user asks for it again, never the end of the list. */
  isFailed: boolean;
}

export interface PageRequest {
  /** Waits for the end of the typing. */
  debounce?: boolean;
  /** Starts again at page 1. */
  reset?: boolean;
  /** Starts again at page 1, without search and filters. */
  withBaseFiltersAndSorting?: boolean;
}

export const noPages = { results: [], nextPage: 1, isLoading: false, isFailed: false };

export const pagedListReducers = <Entry>() => ({
  /** Only starts the workflow. */
  loadNextPage: (_state: PagedList<Entry>, _action: PayloadAction<PageRequest>) => {},
  setIsLoading(state: PagedList<Entry>, { payload }: PayloadAction<boolean>) {
    state.isLoading = payload;
    if (payload) state.isFailed = false;
  },
  resetResults(state: PagedList<Entry>) {
    state.results = [];
    state.nextPage = 1;
  },
  loadResultsSuccess(
    state: PagedList<Entry>,
    { payload }: PayloadAction<Pick<PagedList<Entry>, 'results' | 'nextPage'>>,
  ) {
    state.results.push(...payload.results);
    state.nextPage = payload.nextPage;
  },
  loadResultsFailure(state: PagedList<Entry>) {
    state.isLoading = false;
    state.isFailed = true;
  },
});

/** What the end of the list asks before it loads more. */
export const canLoadMore = ({ nextPage, isLoading, isFailed }: PagedList<unknown>) =>
  nextPage !== null && !isLoading && !isFailed;
