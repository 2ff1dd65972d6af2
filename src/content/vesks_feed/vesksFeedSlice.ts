/*
 * Holds the paging state of the vesk list: which ids are shown, which page comes next, and whether
 * loading runs or has failed. The saga reports its progress through the reducers, while a
 * deletion, a switch of organization and a sign-out are picked up from their own actions.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { logout, switchActiveOrganization } from '@/accounts/auth/authSlice';
import type { PageRequest } from '@/content/feed/feedSlice';
import { deleteVesk } from '@/content/vesks/veskActions';

export interface VesksFeedState {
  /** Vesk ids; the records are in the vesk store. */
  results: number[];
  /** Null once the last page is in. */
  nextPage: number | null;
  isLoading: boolean;
  /** The last page did not come: only the user asks for it again, never the end of the list. */
  isFailed: boolean;
  isWithoutEmptyVesks: boolean;
  searchStr: string;
}

const initialState: VesksFeedState = {
  results: [],
  nextPage: 1,
  isLoading: false,
  isFailed: false,
  isWithoutEmptyVesks: true,
  searchStr: '',
};

const vesksFeedSlice = createSlice({
  name: 'VESKS_FEED',
  initialState,
  reducers: {
    /** Only starts the workflow. */
    loadNextPage: (_state, _action: PayloadAction<PageRequest>) => {},
    // A new attempt clears the failure; the end of loading leaves it as it is.
    setIsLoading(state, { payload }: PayloadAction<boolean>) {
      state.isLoading = payload;
      if (payload) state.isFailed = false;
    },
    // The next page stays the same, so a repeated request asks for the page that failed.
    loadResultsFailure(state) {
      state.isLoading = false;
      state.isFailed = true;
    },
    resetResults(state) {
      state.results = [];
      state.nextPage = 1;
    },
    loadResultsSuccess(
      state,
      { payload }: PayloadAction<{ results: number[]; nextPage: number | null }>,
    ) {
      state.results.push(...payload.results);
      state.nextPage = payload.nextPage;
    },
    // Stores the text only; the shown results stay until a page is loaded with a reset.
    setSearchStr(state, { payload }: PayloadAction<string>) {
      state.searchStr = payload;
    },
    // Leaves the filter for empty vesks as it is.
    setBaseFiltersAndSorting(state) {
      state.searchStr = '';
    },
  },
  // Ids belong to one organization's list, so a switch or a sign-out starts again from page 1,
  // with the search text gone too.
  extraReducers: builder =>
    builder
      .addCase(deleteVesk, (state, { payload }) => {
        state.results = state.results.filter(id => id !== payload);
      })
      .addCase(switchActiveOrganization, () => initialState)
      .addCase(logout, () => initialState),
});

export const {
  loadNextPage,
  setIsLoading,
  loadResultsFailure,
  resetResults,
  loadResultsSuccess,
  setSearchStr,
  setBaseFiltersAndSorting,
} = vesksFeedSlice.actions;

export const vesksFeedReducer = vesksFeedSlice.reducer;
