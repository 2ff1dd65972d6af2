import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { logout, switchActiveOrganization } from '@/accounts/auth/authSlice';
import { deletePlaylist } from '@/content/playlists/playlistActions';
import {
  EFeedSortField,
  EObjectType,
  ESortDirection,
  IFeedObjectType,
} from '@/content/records/feedRecords';
import { deleteVesk } from '@/content/vesks/veskActions';

/** The feed keeps identities only; cards read their records by id from the stores. */
export interface FeedEntry {
  content_type: EObjectType;
  id: number;
}

export interface FeedState {
  results: FeedEntry[];
  /** Null once the last page is in. */
  nextPage: number | null;
  isLoading: boolean;
  /** The last page did not come: only the user asks for it again, never the end of the list. */
  isFailed: boolean;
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

export interface PageRequest {
  /** Waits for the end of the typing. */
  debounce?: boolean;
  /** Starts again at page 1. */
  reset?: boolean;
  /** Starts again at page 1, without search and filters. */
  withBaseFiltersAndSorting?: boolean;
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
  results: [],
  nextPage: 1,
  isLoading: false,
  isFailed: false,
  ...baseFiltersAndSorting,
  hasUserContent: true,
};

const setField =
  <Field extends keyof FeedState>(field: Field) =>
  (state: FeedState, { payload }: PayloadAction<FeedState[Field]>) => {
    state[field] = payload;
  };

const without = (state: FeedState, id: number, isVesk: boolean) =>
  state.results.filter(
    entry => entry.id !== id || (entry.content_type === EObjectType.vesk) !== isVesk,
  );

const feedSlice = createSlice({
  name: 'FEED',
  initialState,
  reducers: {
    /** Only starts the workflow. */
    loadNextPage: (_state, _action: PayloadAction<PageRequest>) => {},
    setIsLoading(state, { payload }: PayloadAction<boolean>) {
      state.isLoading = payload;
      if (payload) state.isFailed = false;
    },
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
      { payload }: PayloadAction<{ results: FeedEntry[]; nextPage: number | null }>,
    ) {
      state.results.push(...payload.results);
      state.nextPage = payload.nextPage;
    },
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
