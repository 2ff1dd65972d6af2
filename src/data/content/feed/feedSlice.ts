import { createSlice } from '@reduxjs/toolkit';
import { fieldSetter } from '@/core/state/fieldSetter';
import { logout, switchActiveOrganization } from '@/data/accounts/auth/authSlice';
import { deletePlaylist } from '@/data/content/playlists/playlistActions';
import {
  EFeedSortField,
  EObjectType,
  ESortDirection,
  IFeedObjectType,
} from '@/data/content/records/feedRecords';
import { deleteVesk } from '@/data/content/vesks/veskActions';
import { noPages, type PagedList, pagedListReducers } from './pagedList';

/** The feed keeps identities only; cards read their records by id from the stores. */
export interface FeedEntry {
  content_type: EObjectType;
  id: number;
}

export interface FeedState extends PagedList<FeedEntry> {
  sortField: EFeedSortField;
  sortDirection: ESortDirection;
  searchStr: string;
  types: IFeedObjectType[];
  /** Null: everyone's content. */
  creatorIds: number[] | null;
  creatorsLabel: string | null;
  /** The organization has content of its own, one single playlist apart. */
  hasUserContent: boolean;
}

const baseFiltersAndSorting = {
  sortField: EFeedSortField.created_at as EFeedSortField,
  sortDirection: ESortDirection.desc as ESortDirection,
  searchStr: '',
  types: [IFeedObjectType.all] as IFeedObjectType[],
  creatorIds: null,
  creatorsLabel: null,
};

const initialState: FeedState = {
  ...noPages,
  ...baseFiltersAndSorting,
  hasUserContent: true,
};

const setField = fieldSetter<FeedState>();

const without = (state: FeedState, id: number, isVesk: boolean) =>
  state.results.filter(
    entry => entry.id !== id || (entry.content_type === EObjectType.vesk) !== isVesk,
  );

const feedSlice = createSlice({
  name: 'FEED',
  initialState,
  reducers: {
    ...pagedListReducers<FeedEntry>(),
    /** Asks anew for the records of the cards that are there; the list stays as it is. */
    refreshCards: () => {},
    setHasUserContent(state) {
      const playlists = state.results.filter(
        ({ content_type }) => content_type === EObjectType.playlist,
      );
      state.hasUserContent = playlists.length > 1 || state.results.length > playlists.length;
    },
    setSortField: setField('sortField'),
    setSortDirection: setField('sortDirection'),
    setSearchStr: setField('searchStr'),
    setTypes: setField('types'),
    setCreatorIds: setField('creatorIds'),
    setCreatorsLabel: setField('creatorsLabel'),
    setBaseFiltersAndSorting: state => ({ ...state, ...baseFiltersAndSorting }),
  },
  extraReducers: builder =>
    builder
      .addCase(deleteVesk, (state, { payload }) => {
        state.results = without(state, payload, true);
      })
      .addCase(deletePlaylist, (state, { payload }) => {
        state.results = without(state, payload, false);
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
  refreshCards,
  setHasUserContent,
  setSortField,
  setSortDirection,
  setSearchStr,
  setTypes,
  setCreatorIds,
  setCreatorsLabel,
  setBaseFiltersAndSorting,
} = feedSlice.actions;

export const feedReducer = feedSlice.reducer;
