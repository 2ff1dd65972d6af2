import {
  type Action,
  type ActionCreatorWithOptionalPayload,
  isAnyOf,
  type PayloadAction,
} from '@reduxjs/toolkit';
import type { StatsQuery } from '@/data/stats/requests/statsQuery';
import type { EAnalyticsScreenTabs, UsersPage } from '@/data/stats/statsRecords';
import * as api from './analyticsApi';
import * as slice from './analyticsSlice';

interface UsersList {
  /** For records of errors. */
  workflow: string;
  load: ActionCreatorWithOptionalPayload<slice.LoadPayload | undefined>;
  store(page: slice.PagePayload): PayloadAction<slice.PagePayload>;
  fail(failure: { error: string }): PayloadAction<{ error: string }>;
  /** Changes the question that a load on its way has asked. */
  isRefiltered(action: Action): boolean;
  request(query: StatsQuery, state: slice.AnalyticsState): Promise<{ data: UsersPage }>;
}

/** How the people of each tab are loaded. */
export const usersLists: Record<EAnalyticsScreenTabs, UsersList> = {
  overview: {
    workflow: 'getOverviewDataSaga',
    load: slice.getOverviewData,
    store: slice.setOverviewData,
    fail: slice.setOverviewDataError,
    isRefiltered: slice.setOverviewFilter.match,
    request: (query, { overview }) => api.getOverviewList(query, overview.filter),
  },
  views: {
    workflow: 'getViewsDataSaga',
    load: slice.getViewsData,
    store: slice.setViewsData,
    fail: slice.setViewsDataError,
    isRefiltered: slice.setViewsFilter.match,
    request: (query, { views }) => api.getViewsList(query, views.filter),
  },
  answers: {
    workflow: 'getAnswersDataSaga',
    load: slice.getAnswersData,
    store: slice.setAnswersData,
    fail: slice.setAnswersDataError,
    isRefiltered: isAnyOf(slice.setAnswersFilter, slice.setAnswersIdsFilter),
    request: (query, { answers: { filter } }) =>
      api.getAnswersList({ ...query, answerIds: filter.answerIds }, filter.answered),
  },
  comments: {
    workflow: 'getCommentsDataSaga',
    load: slice.getCommentsData,
    store: slice.setCommentsData,
    fail: slice.setCommentsDataError,
    isRefiltered: slice.setCommentsFilter.match,
    request: (query, { comments }) => api.getCommentsList(query, comments.filter),
  },
};
