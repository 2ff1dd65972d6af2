import {
  type AttributeRecord,
  type AttributeValueRecord,
  type Cursor,
  type DisplayMode,
  type EAnalyticsScreenTabs,
  ESortByType,
  ESortingDirection,
  type ESharedWithFilter,
  type GuestsAttributeData,
} from '@/data/stats/statsRecords';

interface Loaded<Data> {
  isLoading: boolean;
  error: string | null;
  data: Data | null;
}

/** One attribute in one map. */
export interface AttributeEntry {
  isLoading: boolean;
  error: string | null;
  /** `values` is null until loaded for this map. */
  data: Omit<AttributeRecord, 'values'> & { values: AttributeValueRecord[] | null };
  next: Cursor;
}

export interface FilterAttributeEntry extends AttributeEntry {
  selectedValues: AttributeValueRecord[];
}

export type AttributesMap<Entry = AttributeEntry> = Record<number, Entry>;

/** The breakdowns of one tab: both display modes load and page on their own. */
interface AttributeTabMap {
  sortBy: ESortByType;
  sortDirection: ESortingDirection;
  /** Both are null until the organization's attributes are known. */
  absolute: AttributesMap | null;
  percentage: AttributesMap | null;
  isGuestsAttributesLoaded: boolean;
}

const tabMap = (sortBy: ESortByType): AttributeTabMap => ({
  sortBy,
  sortDirection: ESortingDirection.DESC,
  absolute: null,
  percentage: null,
  isGuestsAttributesLoaded: false,
});

const nothing = { isLoading: false, error: null, data: null };

export interface AttributesState {
  displayMode: DisplayMode;
  overviewAttributesMapById: AttributeTabMap;
  viewsAttributesMapById: AttributeTabMap;
  answersAttributesMapById: AttributeTabMap;
  commentsAttributesMapById: AttributeTabMap;
  /** Of all attributes, in the order of their ids. */
  selectedValueIds: number[];
  filterAttributesMapById: AttributesMap<FilterAttributeEntry> | null;
  filterSearchValue: string;
  /** Empty: no such filter. */
  sharedWithFilter: ESharedWithFilter[];
  searchValues: Loaded<AttributeValueRecord[]> & { next: Cursor };
  /** With at most one value each: tells which attributes have any for this vesk without filters. */
  initialAttributesMapById: AttributesMap | null;
  /** `values` is null until a tab has loaded the attribute; then it has at most one. */
  organizationAttributes: Loaded<AttributeEntry['data'][]>;
  guestsAttribute: Loaded<GuestsAttributeData>;
  /** For the answers tab while choices of the question are picked. */
  guestsAttributeAnswersWithOption: Loaded<GuestsAttributeData>;
}

export const initialAttributesState: AttributesState = {
  displayMode: 'percentage',
  overviewAttributesMapById: tabMap(ESortByType.VIEWS),
  viewsAttributesMapById: tabMap(ESortByType.VIEWS),
  answersAttributesMapById: tabMap(ESortByType.ANSWERS),
  commentsAttributesMapById: tabMap(ESortByType.COMMENTS),
  selectedValueIds: [],
  filterAttributesMapById: null,
  filterSearchValue: '',
  sharedWithFilter: [],
  searchValues: { ...nothing, next: null },
  initialAttributesMapById: null,
  organizationAttributes: nothing,
  guestsAttribute: nothing,
  guestsAttributeAnswersWithOption: nothing,
};

export const tabMapField = (tab: EAnalyticsScreenTabs) => `${tab}AttributesMapById` as const;

export const tabMapFields = [
  'overviewAttributesMapById',
  'viewsAttributesMapById',
  'answersAttributesMapById',
  'commentsAttributesMapById',
] as const;

/** The same attributes, none of them loaded. */
export const getCleanedAttributesMap = (map: AttributesMap | null): AttributesMap =>
  Object.fromEntries(
    Object.values(map ?? {}).map(({ data }) => [
      data.id,
      { isLoading: false, error: null, data: { ...data, values: null }, next: null },
    ]),
  );
