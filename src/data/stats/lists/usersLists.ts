import { type Action, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';
import type { StatsFilters, StatsScope } from '@/data/stats/requests/statsQuery';
import type { Cursor, EAnalyticsScreenTabs, UsersPage } from '@/data/stats/statsRecords';
import * as api from './analyticsApi';
import * as slice from './analyticsSlice';

export interface UsersList {
  tab: EAnalyticsScreenTabs;
  /** For records of errors. */
  workflow: string;
  store(page: slice.PagePayload): PayloadAction<slice.PagePayload>;
  fail(failure: { error: string }): PayloadAction<{ error: string }>;
  /** Changes the question that a load on its way has asked. */
  isRefiltered(action: Action): boolean;
  request(
    query: StatsScope & StatsFilters & { next: Cursor },
    state: slice.AnalyticsState,
  ): Promise<{ data: UsersPage }>;
  /** What a pull to refresh leaves beside the list itself. */
  kept: (keyof slice.AnalyticsState)[];
}

export const overviewList: UsersList = {
  tab: 'overview',
  workflow: 'getOverviewDataSaga',
  store: slice.setOverviewData,
  fail: slice.setOverviewDataError,
  isRefiltered: slice.setOverviewFilter.match,
  request: (query, { overview }) => api.getOverviewList({ ...query, filter: overview.filter }),
  kept: [],
};
export const viewsList: UsersList = {
  tab: 'views',
  workflow: 'getViewsDataSaga',
  store: slice.setViewsData,
  fail: slice.setViewsDataError,
  isRefiltered: slice.setViewsFilter.match,
  request: (query, { views }) => api.getViewsList({ ...query, filter: views.filter }),
  kept: [],
};
export const answersList: UsersList = {
  tab: 'answers',
  workflow: 'getAnswersDataSaga',
  store: slice.setAnswersData,
  fail: slice.setAnswersDataError,
  isRefiltered: isAnyOf(slice.setAnswersFilter, slice.setAnswersIdsFilter),
  request: (query, { answers: { filter } }) =>
    api.getAnswersList({ ...query, filter: filter.answered, answerIds: filter.answerIds }),
  kept: ['aggregatedAnswers'],
};
export const commentsList: UsersList = {
  tab: 'comments',
  workflow: 'getCommentsDataSaga',
  store: slice.setCommentsData,
  fail: slice.setCommentsDataError,
  isRefiltered: slice.setCommentsFilter.match,
  request: (query, { comments }) => api.getCommentsList({ ...query, filter: comments.filter }),
  kept: [],
};
