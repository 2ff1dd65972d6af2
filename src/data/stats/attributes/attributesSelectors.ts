import type {
  AttributeValueRecord,
  DisplayMode,
  EAnalyticsScreenTabs,
} from '@/data/stats/statsRecords';
import { type AttributesState, tabMapField } from './attributesState';

interface Root {
  attributes: AttributesState;
}

const NO_VALUES: AttributeValueRecord[] = [];

/** The organization's attributes: null until loaded. */
export const organizationAttributesSelector = (state: Root) =>
  state.attributes.organizationAttributes.data;
export const organizationAttributesLoadingSelector = (state: Root) =>
  state.attributes.organizationAttributes.isLoading;
export const organizationAttributesErrorSelector = (state: Root) =>
  state.attributes.organizationAttributes.error;

/** The breakdowns of one tab, by attribute. */
export const tabMapSelector = (tab: EAnalyticsScreenTabs, mode: DisplayMode) => (state: Root) =>
  state.attributes[tabMapField(tab)][mode];

export const hasBreakdownFailedSelector = (tab: EAnalyticsScreenTabs) => (state: Root) =>
  Object.values(tabMapSelector(tab, displayModeSelector(state))(state) ?? {}).some(
    ({ error }) => error,
  );

export const initialAttributesMapByIdSelector = (state: Root) =>
  state.attributes.initialAttributesMapById;
export const filterAttributesMapByIdSelector = (state: Root) =>
  state.attributes.filterAttributesMapById;
export const filterAttributeByIdSelector = (attributeId: number) => (state: Root) =>
  state.attributes.filterAttributesMapById?.[attributeId];
export const selectedFilterAttributeValueIdsSelector = (state: Root) =>
  state.attributes.selectedValueIds;
export const sharedWithFilterSelector = (state: Root) => state.attributes.sharedWithFilter;
export const displayModeSelector = (state: Root) => state.attributes.displayMode;

export const searchValueSelector = (state: Root) => state.attributes.filterSearchValue;
export const searchDataSelector = (state: Root) => state.attributes.searchValues.data ?? NO_VALUES;
export const searchValuesLoadingSelector = (state: Root) => state.attributes.searchValues.isLoading;
export const searchValuesErrorSelector = (state: Root) => state.attributes.searchValues.error;
export const searchValuesNextSelector = (state: Root) => state.attributes.searchValues.next;

export const guestsAttributeSelector = (state: Root) => state.attributes.guestsAttribute;
export const guestsAttributeAnswersWithOptionSelector = (state: Root) =>
  state.attributes.guestsAttributeAnswersWithOption;
export const isGuestsAttributeLoadedSelector = (tab: EAnalyticsScreenTabs) => (state: Root) =>
  state.attributes[tabMapField(tab)].isGuestsAttributesLoaded;
export const sortBySelector = (tab: EAnalyticsScreenTabs) => (state: Root) =>
  state.attributes[tabMapField(tab)].sortBy;
export const sortDirectionSelector = (tab: EAnalyticsScreenTabs) => (state: Root) =>
  state.attributes[tabMapField(tab)].sortDirection;
