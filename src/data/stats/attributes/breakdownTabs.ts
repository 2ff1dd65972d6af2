import type { ActionCreatorWithPayload, PayloadAction } from '@reduxjs/toolkit';
import { EAggregatedFields, type EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import * as slice from './attributesSlice';
import type { BreakdownFailure, BreakdownPage, BreakdownsPayload } from './breakdownReducers';

const { VIEWS, ANSWERS, COMMENTS, TOTAL_USERS_COUNT } = EAggregatedFields;

interface BreakdownTab {
  /** For records: of all attributes, and of one. */
  workflows: [all: string, one: string];
  aggregatedFields: EAggregatedFields[];
  load: ActionCreatorWithPayload<BreakdownsPayload>;
  store(page: BreakdownPage): PayloadAction<BreakdownPage>;
  fail(failure: BreakdownFailure): PayloadAction<BreakdownFailure>;
}

/** How the breakdowns of each tab are loaded. */
export const breakdownTabs: Record<EAnalyticsScreenTabs, BreakdownTab> = {
  overview: {
    workflows: ['getOverviewAttributesSaga', 'getOverviewAttributeSaga'],
    aggregatedFields: [VIEWS, ANSWERS, COMMENTS, TOTAL_USERS_COUNT],
    load: slice.getOverviewAttributes,
    store: slice.setOverviewAttribute,
    fail: slice.setOverviewAttributeError,
  },
  views: {
    workflows: ['getViewsAttributesSaga', 'getViewsAttributeSaga'],
    aggregatedFields: [VIEWS, TOTAL_USERS_COUNT],
    load: slice.getViewsAttributes,
    store: slice.setViewsAttribute,
    fail: slice.setViewsAttributeError,
  },
  answers: {
    workflows: ['getAnswersAttributesSaga', 'getAnswersAttributeSaga'],
    aggregatedFields: [ANSWERS, TOTAL_USERS_COUNT],
    load: slice.getAnswersAttributes,
    store: slice.setAnswersAttribute,
    fail: slice.setAnswersAttributeError,
  },
  comments: {
    workflows: ['getCommentsAttributesSaga', 'getCommentsAttributeSaga'],
    aggregatedFields: [COMMENTS, TOTAL_USERS_COUNT],
    load: slice.getCommentsAttributes,
    store: slice.setCommentsAttribute,
    fail: slice.setCommentsAttributeError,
  },
};
