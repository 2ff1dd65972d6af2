import { createAction, createReducer } from '@reduxjs/toolkit';
import { logout } from '@/data/accounts/auth/authSlice';
import type { VeskIcon } from '@/data/content/records/veskRecords';

/** No screen shows the catalogue yet. */
const initialState = {
  isFetchingIcons: false,
  fetchResults: [] as VeskIcon[],
  isSearchingIcons: false,
  searchResults: [] as VeskIcon[],
};

export const fetchIconsRequest = createAction('FETCH_ICONS_REQUEST');
export const fetchIconsSuccess = createAction<VeskIcon[]>('FETCH_ICONS_SUCCUESS');
export const searchIconsRequest = createAction<string>('SEARCH_ICONS_REQUEST');
export const searchIconsSuccess = createAction<VeskIcon[]>('SEARCH_ICONS_SUCCESS');
export const clearSearchResults = createAction('CLEAR_SEARCH_RESULTS');

export const iconsReducer = createReducer(initialState, builder =>
  builder
    .addCase(fetchIconsRequest, state => {
      state.isFetchingIcons = true;
    })
    .addCase(fetchIconsSuccess, (state, { payload }) => {
      state.isFetchingIcons = false;
      state.fetchResults = payload;
    })
    .addCase(searchIconsRequest, state => {
      state.isSearchingIcons = true;
    })
    .addCase(searchIconsSuccess, (state, { payload }) => {
      state.isSearchingIcons = false;
      state.searchResults = payload;
    })
    .addCase(clearSearchResults, state => {
      state.searchResults = [];
    })
    .addCase(logout, () => initialState),
);
