import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import type { AnalyticsState } from './analyticsSlice';

interface Root {
  analytics: AnalyticsState;
}

/** The vesk whose statistics are open. */
export const veskIdSelector = (state: Root) => state.analytics.veskId;
export const openVeskSelector = (
  state: Root & Parameters<ReturnType<typeof veskItemSelector>>[0],
) => veskItemSelector(veskIdSelector(state))(state);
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

export const answersIdsFilterSelector = (state: Root) => state.analytics.answers.filter.answerIds;

/** As it was when its answers were counted: the vesk may have been edited since. */
export const answersQuestionSelector = (state: Root) =>
  state.analytics.aggregatedAnswers.data.question;
export const answersAggregatedSelector = (state: Root) =>
  state.analytics.aggregatedAnswers.data.aggregated;
export const answersAggregatedLoadingSelector = (state: Root) =>
  state.analytics.aggregatedAnswers.isLoading;
export const answersAggregatedErrorSelector = (state: Root) =>
  state.analytics.aggregatedAnswers.error;
