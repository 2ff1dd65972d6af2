import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { logout } from '@/data/accounts/auth/authSlice';
import {
  prepareAnalytics,
  resetAnalytics,
  setAnswersIdsFilter,
} from '@/data/stats/lists/analyticsSlice';
import {
  type AttributeRecord,
  type AttributeValueRecord,
  type Cursor,
  type DisplayMode,
  EAnalyticsScreenTabs,
  type ESharedWithFilter,
  type ESortByType,
  type ESortingDirection,
  type GuestsAttributeData,
} from '@/data/stats/statsRecords';
import {
  type FilterAttributeEntry,
  type AttributesState,
  getCleanedAttributesMap,
  initialAttributesState,
  tabMapField,
  tabMapFields,
} from './attributesState';
import {
  dropBreakdowns,
  failBreakdown,
  startBreakdowns,
  storeBreakdown,
} from './breakdownReducers';

export interface OrganizationAttributesPayload {
  organizationId?: number;
}

export interface FilterListPayload {
  attributeId: number;
  reset?: boolean;
}

interface GuestsPlace {
  currentTab: EAnalyticsScreenTabs;
  isAnswersSelected: boolean;
}

const guestsTarget = ({ currentTab, isAnswersSelected }: GuestsPlace) =>
  currentTab === EAnalyticsScreenTabs.ANSWERS && isAnswersSelected
    ? 'guestsAttributeAnswersWithOption'
    : 'guestsAttribute';

/** With its cursor: the next load starts at the first page. */
function forgetValues(entry: FilterAttributeEntry) {
  entry.data.values = [];
  entry.next = null;
  entry.isLoading = false;
}

function forgetGuests(state: AttributesState) {
  for (const field of tabMapFields) state[field].isGuestsAttributesLoaded = false;
  for (const guests of [state.guestsAttribute, state.guestsAttributeAnswersWithOption]) {
    guests.isLoading = false;
    guests.error = null;
  }
}

function resetAnswers(state: AttributesState) {
  const tab = state.answersAttributesMapById;
  tab.absolute = getCleanedAttributesMap(state.initialAttributesMapById);
  tab.percentage = getCleanedAttributesMap(state.initialAttributesMapById);
  tab.isGuestsAttributesLoaded = false;
}

const attributesSlice = createSlice({
  name: 'ATTRIBUTES',
  initialState: initialAttributesState,
  reducers: {
    getOrganizationAttributes(
      { organizationAttributes },
      _action: PayloadAction<OrganizationAttributesPayload>,
    ) {
      organizationAttributes.isLoading = true;
      organizationAttributes.error = null;
    },
    setOrganizationAttributes(
      state,
      { payload: { attributes } }: PayloadAction<{ attributes: AttributeRecord[] }>,
    ) {
      const selectedBefore = state.filterAttributesMapById;
      const loaded = { isLoading: false, error: null, next: null };
      state.organizationAttributes = {
        isLoading: false,
        error: null,
        data: attributes.map(attribute => ({ ...attribute, values: null })),
      };
      state.filterAttributesMapById = Object.fromEntries(
        attributes.map(data => [
          data.id,
          { ...loaded, data, selectedValues: selectedBefore?.[data.id]?.selectedValues ?? [] },
        ]),
      );
      state.initialAttributesMapById = Object.fromEntries(
        attributes.map(data => [
          data.id,
          { ...loaded, data: { ...data, values: data.values.slice(0, 1) } },
        ]),
      );
      dropBreakdowns(state, state.initialAttributesMapById);
    },
    setOrganizationAttributesError(
      { organizationAttributes },
      { payload }: PayloadAction<{ error: string }>,
    ) {
      organizationAttributes.isLoading = false;
      organizationAttributes.error = payload.error;
    },

    getOverviewAttributes: startBreakdowns('overview'),
    getViewsAttributes: startBreakdowns('views'),
    getAnswersAttributes: startBreakdowns('answers'),
    getCommentsAttributes: startBreakdowns('comments'),
    setOverviewAttribute: storeBreakdown('overview'),
    setViewsAttribute: storeBreakdown('views'),
    setAnswersAttribute: storeBreakdown('answers'),
    setCommentsAttribute: storeBreakdown('comments'),
    setOverviewAttributeError: failBreakdown('overview'),
    setViewsAttributeError: failBreakdown('views'),
    setAnswersAttributeError: failBreakdown('answers'),
    setCommentsAttributeError: failBreakdown('comments'),
    resetAnswersAttributes: resetAnswers,

    /** One list loads at a time: the value sheet shows one attribute. */
    getFilterList(state, { payload }: PayloadAction<FilterListPayload>) {
      for (const entry of Object.values(state.filterAttributesMapById ?? {})) {
        entry.isLoading = entry.data.id === payload.attributeId;
        if (entry.isLoading) entry.error = null;
      }
    },
    setFilterList(
      state,
      {
        payload: { attributeId, values, next, reset },
      }: PayloadAction<{
        attributeId: number;
        values: AttributeValueRecord[] | null;
        next: Cursor;
        reset?: boolean;
      }>,
    ) {
      const entry = state.filterAttributesMapById?.[attributeId];
      if (!entry) return;
      const isFurtherPage = entry.next && entry.data.values && !reset;
      entry.data.values = isFurtherPage
        ? [...(entry.data.values ?? []), ...(values ?? [])]
        : values;
      entry.isLoading = false;
      entry.error = null;
      entry.next = next;
    },
    setFilterListError(
      state,
      { payload: { attributeId, error } }: PayloadAction<{ attributeId: number; error: string }>,
    ) {
      const entry = state.filterAttributesMapById?.[attributeId];
      if (!entry) return;
      entry.isLoading = false;
      entry.error = error;
    },
    /** Narrows the value lists of all other attributes, so these load anew. */
    setSelectedFilterAttributeValues(
      state,
      {
        payload: { attributeId, values },
      }: PayloadAction<{ attributeId: number; values: AttributeValueRecord[] }>,
    ) {
      const entries = Object.values(state.filterAttributesMapById ?? {});
      for (const entry of entries) {
        if (entry.data.id === Number(attributeId)) {
          entry.selectedValues = values;
        } else {
          forgetValues(entry);
        }
      }
      state.selectedValueIds = entries.flatMap(entry => entry.selectedValues.map(({ id }) => id));
    },

    setFilterSearchValue(state, { payload }: PayloadAction<string>) {
      state.filterSearchValue = payload;
    },
    /** `withDebounce` waits for the next letter. */
    getSearchList(
      { searchValues },
      _action: PayloadAction<FilterListPayload & { withDebounce?: boolean }>,
    ) {
      searchValues.isLoading = true;
      searchValues.error = null;
    },
    setSearchList(
      { searchValues },
      {
        payload: { data, next, reset },
      }: PayloadAction<{ data: AttributeRecord[]; next: Cursor; reset?: boolean }>,
    ) {
      const page = data[0]?.values ?? [];
      const isFurtherPage = searchValues.next && searchValues.data && !reset;
      searchValues.data = isFurtherPage ? [...(searchValues.data ?? []), ...page] : page;
      searchValues.isLoading = false;
      searchValues.error = null;
      searchValues.next = next;
    },
    setSearchListError({ searchValues }, { payload }: PayloadAction<string>) {
      searchValues.isLoading = false;
      searchValues.error = payload;
    },
    resetSearchValues(state) {
      state.filterSearchValue = initialAttributesState.filterSearchValue;
      state.searchValues = initialAttributesState.searchValues;
    },

    getGuestsAttribute(_state, _action: PayloadAction<{ currentTab: EAnalyticsScreenTabs }>) {},
    /** One load runs at a time, for either place. */
    setGuestsAttributeLoading(state, { payload }: PayloadAction<GuestsPlace>) {
      state.guestsAttribute.isLoading = false;
      state.guestsAttributeAnswersWithOption.isLoading = false;
      const target = state[guestsTarget(payload)];
      target.isLoading = true;
      target.error = null;
    },
    setGuestsAttribute(
      state,
      { payload }: PayloadAction<GuestsPlace & { attribute: GuestsAttributeData }>,
    ) {
      state[tabMapField(payload.currentTab)].isGuestsAttributesLoaded = true;
      state[guestsTarget(payload)] = { isLoading: false, error: null, data: payload.attribute };
    },
    setGuestsAttributeError(state, { payload }: PayloadAction<GuestsPlace & { error: string }>) {
      state[guestsTarget(payload)] = { isLoading: false, error: payload.error, data: null };
    },

    setSortBy(
      state,
      {
        payload: { currentTab, sortBy, sortDirection, withoutReset },
      }: PayloadAction<{
        currentTab: EAnalyticsScreenTabs;
        sortBy: ESortByType;
        sortDirection: ESortingDirection;
        /** Nothing is loaded yet in another order. */
        withoutReset?: boolean;
      }>,
    ) {
      const tab = state[tabMapField(currentTab)];
      tab.sortBy = sortBy;
      tab.sortDirection = sortDirection;
      if (withoutReset) return;
      tab.absolute = getCleanedAttributesMap(tab.absolute);
      tab.percentage = getCleanedAttributesMap(tab.percentage);
    },
    setDisplayMode(state, { payload }: PayloadAction<DisplayMode>) {
      state.displayMode = payload;
    },
    /** Narrows the value lists of all attributes, so these load anew. */
    setSharedWithFilter(state, { payload }: PayloadAction<ESharedWithFilter[]>) {
      state.sharedWithFilter = payload;
      Object.values(state.filterAttributesMapById ?? {}).forEach(forgetValues);
    },
  },
  extraReducers: builder =>
    builder
      .addCase(prepareAnalytics, () => initialAttributesState)
      .addCase(logout, () => initialAttributesState)
      // The picked choices narrow the guests' counts in every tab.
      .addCase(setAnswersIdsFilter, state => {
        resetAnswers(state);
        forgetGuests(state);
      })
      .addCase(resetAnalytics, (state, { payload: { excludeFields = [], withFiltersReset } }) => {
        if (withFiltersReset) {
          state.filterAttributesMapById = Object.fromEntries(
            Object.values(state.initialAttributesMapById ?? {}).map(entry => [
              entry.data.id,
              { ...entry, selectedValues: [] },
            ]),
          );
          state.selectedValueIds = [];
          if (!excludeFields.includes('sharedWithFilter')) state.sharedWithFilter = [];
        }
        if (!excludeFields.includes('guestsAttribute')) forgetGuests(state);
        const kept = excludeFields.flatMap(each => (typeof each === 'object' ? [each] : []));
        dropBreakdowns(state, state.initialAttributesMapById, kept);
      }),
});

export const {
  getOrganizationAttributes,
  setOrganizationAttributes,
  setOrganizationAttributesError,
  getOverviewAttributes,
  getViewsAttributes,
  getAnswersAttributes,
  getCommentsAttributes,
  setOverviewAttribute,
  setViewsAttribute,
  setAnswersAttribute,
  setCommentsAttribute,
  setOverviewAttributeError,
  setViewsAttributeError,
  setAnswersAttributeError,
  setCommentsAttributeError,
  resetAnswersAttributes,
  getFilterList,
  setFilterList,
  setFilterListError,
  setSelectedFilterAttributeValues,
  setFilterSearchValue,
  getSearchList,
  setSearchList,
  setSearchListError,
  resetSearchValues,
  getGuestsAttribute,
  setGuestsAttributeLoading,
  setGuestsAttribute,
  setGuestsAttributeError,
  setSortBy,
  setDisplayMode,
  setSharedWithFilter,
} = attributesSlice.actions;
export const attributesReducer = attributesSlice.reducer;
