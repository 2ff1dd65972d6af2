import type { PayloadAction } from '@reduxjs/toolkit';
import type { KeptBreakdowns } from '@/data/stats/lists/analyticsSlice';
import type {
  AttributeValueRecord,
  Cursor,
  DisplayMode,
  EAnalyticsScreenTabs,
} from '@/data/stats/statsRecords';
import {
  type AttributesMap,
  type AttributesState,
  getCleanedAttributesMap,
  tabMapField,
  tabMapFields,
} from './attributesState';

export interface BreakdownsPayload {
  attributeIds: number[];
  /** The first pages. */
  reset?: boolean;
  /** Pull to refresh: all other statistics of the vesk are dropped, too. */
  clearAnalyticsCache?: boolean;
}

/** The mode that the page was asked for: the screen may show the other one by now. */
interface Place {
  attributeId: number;
  displayMode: DisplayMode;
}

export interface BreakdownPage extends Place {
  values: AttributeValueRecord[];
  next: Cursor;
  reset?: boolean;
  /** The number of choices that the answers were narrowed to. */
  withSelectedAnswer?: number;
}

export interface BreakdownFailure extends Place {
  error: string;
  reset?: boolean;
}

type Tab = EAnalyticsScreenTabs;

/** A newer load takes over its attributes in both display modes. */
export const startBreakdowns =
  (tab: Tab) =>
  (state: AttributesState, { payload }: PayloadAction<BreakdownsPayload>) => {
    for (const mode of ['absolute', 'percentage'] as const) {
      for (const id of payload.attributeIds) {
        const entry = state[tabMapField(tab)][mode]?.[id];
        if (!entry) continue;
        entry.isLoading = mode === state.displayMode;
        if (entry.isLoading) entry.error = null;
      }
    }
  };

export const storeBreakdown =
  (tab: Tab) =>
  (state: AttributesState, { payload }: PayloadAction<BreakdownPage>) => {
    const { attributeId, displayMode, values, next, reset, withSelectedAnswer } = payload;
    const entry = state[tabMapField(tab)][displayMode]?.[attributeId];
    if (!entry) return;
    if (entry.next && entry.data.values && !reset) {
      entry.data.values.push(...values);
    } else {
      entry.data.values = values;
      if (!withSelectedAnswer) markAttribute(state, attributeId, values);
    }
    entry.isLoading = false;
    entry.error = null;
    entry.next = next;
  };

export const failBreakdown =
  (tab: Tab) =>
  (state: AttributesState, { payload }: PayloadAction<BreakdownFailure>) => {
    const { attributeId, displayMode, error, reset } = payload;
    const entry = state[tabMapField(tab)][displayMode]?.[attributeId];
    if (!entry) return;
    entry.isLoading = false;
    entry.error = error;
    if (!reset) return;
    // Without its cursor: the retry starts at the first page.
    entry.next = null;
    entry.data.values = [];
  };

/** Notes whether an attribute has any values. */
function markAttribute(state: AttributesState, id: number, values: AttributeValueRecord[]) {
  const first = values.slice(0, 1);
  const initial = state.initialAttributesMapById?.[id];
  const isFiltered = state.selectedValueIds.length > 0 || state.sharedWithFilter.length > 0;
  if (initial && !isFiltered) initial.data.values = first;
  const attribute = state.organizationAttributes.data?.find(each => each.id === id);
  if (attribute) attribute.values = first;
}

/** Drops all breakdowns but the kept ones, which stay in the display mode that is shown. */
export function dropBreakdowns(
  state: AttributesState,
  template: AttributesMap | null,
  kept: KeptBreakdowns[] = [],
) {
  for (const field of tabMapFields) {
    const before = state[field][state.displayMode];
    const ids = kept.flatMap(each => (each.field === field ? each.attributeIds : []));
    state[field].absolute = getCleanedAttributesMap(template);
    state[field].percentage = getCleanedAttributesMap(template);
    const shown = state[field][state.displayMode];
    for (const id of ids) if (shown && before?.[id]) shown[id] = before[id];
  }
}
