import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { logout } from '@/data/accounts/auth/authSlice';
import type { VeskShare } from '@/data/content/records/playlistRecords';

const initialState = {
  isFetching: false,
  /** The last load did not bring the list. */
  isFailed: false,
  /** Of the playlist that the configuration names: one for all users and organizations. */
  vesks: [] as VeskShare[],
};

type ExploreVesksState = typeof initialState;

const exploreVesksSlice = createSlice({
  name: 'EXPLORE_TAB',
  initialState,
  reducers: {
    fetchExploreVesksRequest(state) {
      state.isFetching = true;
      state.isFailed = false;
    },
    fetchExploreVesksSuccess(state, { payload }: PayloadAction<VeskShare[]>) {
      state.isFetching = false;
      state.vesks = payload;
    },
    /** What was there before stays. */
    fetchExploreVesksError(state) {
      state.isFetching = false;
      state.isFailed = true;
    },
  },
  extraReducers: builder => builder.addCase(logout, () => initialState),
});

/** Loads a vesk of the explore list and opens its preview. */
export const previewExploreVeskById = createAction<number>('EXPLORE_TAB/previewExploreVeskById');

export const { fetchExploreVesksRequest, fetchExploreVesksSuccess, fetchExploreVesksError } =
  exploreVesksSlice.actions;
export const exploreVesksReducer = exploreVesksSlice.reducer;

type State = { exploreVesks: ExploreVesksState };
export const exploreVesksSelector = (state: State) => state.exploreVesks;
export const isFetchingExploreSelector = (state: State) => state.exploreVesks.isFetching;
