import type { EAnalyticsScreenTabs } from '@/stats_data/records/statsRecords';
import type { AnalyticsState } from './analyticsSlice';

interface Root {
  analytics: AnalyticsState;
}

/** The vesk whose statistics are open. */
export const veskIdSelector = (state: Root) => state.analytics.veskId;
export const hasDistributionsSelector = (state: Root) => state.analytics.hasDistributions;
export const currentListSelector = (state: Root) => state.analytics.currentList;
export const isRefreshingSelector = (state: Root) => state.analytics.isRefreshing;
export const isFilterBottomSheetOpenSelector = (state: Root) =>
  state.analytics.isFilterBottomSheetOpen;
export const isFilterTooltipShownSelector = (state: Root) => state.analytics.isFilterTooltipShown;

/** All of one tab's users list. */
export const usersListSelector =
  <Tab extends EAnalyticsScreenTabs>(tab: Tab) =>
  (state: Root) =>
    state.analytics[tab];

export const overviewDataSelector = (state: Root) => state.analytics.overview.data;
export const overviewLoadingSelector = (state: Root) => state.analytics.overview.isLoading;
export const overviewErrorSelector = (state: Root) => state.analytics.overview.error;
export const overviewNextSelector = (state: Root) => state.analytics.overview.next;
export const overviewFilterSelector = (state: Root) => state.analytics.overview.filter;
export const isNeedToScrollUpOverviewSelector = (state: Root) =>
  state.analytics.overview.isNeedToScrollUp;

export const viewsDataSelector = (state: Root) => state.analytics.views.data;
export const viewsLoadingSelector = (state: Root) => state.analytics.views.isLoading;
export const viewsErrorSelector = (state: Root) => state.analytics.views.error;
export const viewsNextSelector = (state: Root) => state.analytics.views.next;
export const viewsFilterSelector = (state: Root) => state.analytics.views.filter;
export const isNeedToScrollUpViewsSelector = (state: Root) =>
  state.analytics.views.isNeedToScrollUp;

export const answersDataSelector = (state: Root) => state.analytics.answers.data;
export const answersLoadingSelector = (state: Root) => state.analytics.answers.isLoading;
export const answersErrorSelector = (state: Root) => state.analytics.answers.error;
export const answersNextSelector = (state: Root) => state.analytics.answers.next;
export const answersFilterSelector = (state: Root) => state.analytics.answers.filter.answered;
export const answersIdsFilterSelector = (state: Root) => state.analytics.answers.filter.answerIds;
export const isNeedToScrollUpAnswersSelector = (state: Root) =>
  state.analytics.answers.isNeedToScrollUp;

export const commentsDataSelector = (state: Root) => state.analytics.comments.data;
export const commentsLoadingSelector = (state: Root) => state.analytics.comments.isLoading;
export const commentsErrorSelector = (state: Root) => state.analytics.comments.error;
export const commentsNextSelector = (state: Root) => state.analytics.comments.next;
export const commentsFilterSelector = (state: Root) => state.analytics.comments.filter;
export const isNeedToScrollUpCommentsSelector = (state: Root) =>
  state.analytics.comments.isNeedToScrollUp;

export const answersQuestionSelector = (state: Root) =>
  state.analytics.aggregatedAnswers.data.question;
export const answersAggregatedSelector = (state: Root) =>
  state.analytics.aggregatedAnswers.data.aggregated;
export const answersAggregatedLoadingSelector = (state: Root) =>
  state.analytics.aggregatedAnswers.isLoading;
export const answersAggregatedErrorSelector = (state: Root) =>
  state.analytics.aggregatedAnswers.error;
