import type { PayloadAction } from '@reduxjs/toolkit';
import { EAggregatedFields, EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import * as slice from './attributesSlice';
import type { BreakdownFailure, BreakdownPage, BreakdownsPayload } from './breakdownReducers';

const { VIEWS, ANSWERS, COMMENTS, TOTAL_USERS_COUNT } = EAggregatedFields;

/** How the breakdowns of one tab are loaded. */
export interface BreakdownTab {
  tab: EAnalyticsScreenTabs;
  /** For records. */
  workflow: string;
  aggregatedFields: EAggregatedFields[];
  load: { match(action: unknown): action is PayloadAction<BreakdownsPayload> };
  store(page: BreakdownPage): PayloadAction<BreakdownPage>;
  fail(failure: BreakdownFailure): PayloadAction<BreakdownFailure>;
}

export const overviewBreakdowns: BreakdownTab = {
  tab: EAnalyticsScreenTabs.OVERVIEW,
  workflow: 'getOverviewAttributeSaga',
  aggregatedFields: [VIEWS, ANSWERS, COMMENTS, TOTAL_USERS_COUNT],
  load: slice.getOverviewAttributes,
  store: slice.setOverviewAttribute,
  fail: slice.setOverviewAttributeError,
};
export const viewsBreakdowns: BreakdownTab = {
  tab: EAnalyticsScreenTabs.VIEWS,
  workflow: 'getViewsAttributeSaga',
  aggregatedFields: [VIEWS, TOTAL_USERS_COUNT],
  load: slice.getViewsAttributes,
  store: slice.setViewsAttribute,
  fail: slice.setViewsAttributeError,
};
export const answersBreakdowns: BreakdownTab = {
  tab: EAnalyticsScreenTabs.ANSWERS,
  workflow: 'getAnswersAttributeSaga',
  aggregatedFields: [ANSWERS, TOTAL_USERS_COUNT],
  load: slice.getAnswersAttributes,
  store: slice.setAnswersAttribute,
  fail: slice.setAnswersAttributeError,
};
export const commentsBreakdowns: BreakdownTab = {
  tab: EAnalyticsScreenTabs.COMMENTS,
  workflow: 'getCommentsAttributeSaga',
  aggregatedFields: [COMMENTS, TOTAL_USERS_COUNT],
  load: slice.getCommentsAttributes,
  store: slice.setCommentsAttribute,
  fail: slice.setCommentsAttributeError,
};
