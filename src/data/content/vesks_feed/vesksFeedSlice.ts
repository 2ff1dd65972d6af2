import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { logout, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import { loadNextPage as loadFeedPage } from '@/data/content/feed/feedSlice';
import { noPages, type PagedList, pagedListReducers } from '@/data/content/feed/pagedList';
import { deleteVesk } from '@/data/content/vesks/veskActions';

/** Vesk ids; the records are in the vesk store. */
export interface VesksFeedState extends PagedList<number> {
  isWithoutEmptyVesks: boolean;
  searchStr: string;
}

const initialState: VesksFeedState = {
  ...noPages,
  isWithoutEmptyVesks: true,
  searchStr: '',
};

const vesksFeedSlice = createSlice({
  name: 'VESKS_FEED',
  initialState,
  reducers: {
    ...pagedListReducers<number>(),
    setSearchStr(state, { payload }: PayloadAction<string>) {
      state.searchStr = payload;
    },
    setBaseFiltersAndSorting(state) {
      state.searchStr = '';
    },
  },
  extraReducers: builder =>
    builder
      .addCase(deleteVesk, (state, { payload }) => {
        state.results = state.results.filter(id => id !== payload);
      })
      // The feed starts over whenever something new was made: it belongs into this list as well.
      .addCase(loadFeedPage, (state, { payload }) => {
        if (payload.withBaseFiltersAndSorting && !state.isLoading) Object.assign(state, noPages);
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
