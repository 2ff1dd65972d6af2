import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { formatCount } from '@/core/texts/formatCount';
import { veskItemSelector, vesksLoadingStateMapSelector } from '@/data/content/vesks/veskSelectors';
import {
  organizationAttributesErrorSelector,
  organizationAttributesLoadingSelector,
} from '@/data/stats/attributes/attributesSelectors';
import { getOrganizationAttributes } from '@/data/stats/attributes/attributesSlice';
import {
  answersNumberSelector,
  commentsNumberSelector,
  getAnswersNum,
  getCommentsNum,
  getStatsOverview,
  getViewsNum,
  type StatsCounter,
  viewsNumberSelector,
} from '@/data/stats/counters/analyticsOverviewSlice';
import { hasDistributionsSelector, veskIdSelector } from '@/data/stats/lists/analyticsSelectors';
import { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { useAnalyticsTabs } from '@/screens/stats/analytics_tabs/useAnalyticsTabs';

const { OVERVIEW, VIEWS, ANSWERS, COMMENTS } = EAnalyticsScreenTabs;

export function useStatsOverview(isRefreshing: boolean) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const veskId = Number(useSelector(veskIdSelector));
  const vesk = useSelector(veskItemSelector(veskId));
  const veskLoad = useSelector(vesksLoadingStateMapSelector(veskId));
  const isAttributesLoading = useSelector(organizationAttributesLoadingSelector);
  const attributesError = useSelector(organizationAttributesErrorSelector);
  const isDistributionKnown = useSelector(hasDistributionsSelector) !== null;
  const tabs = useAnalyticsTabs();
  const views = useSelector(viewsNumberSelector);
  const answers = useSelector(answersNumberSelector);
  const comments = useSelector(commentsNumberSelector);

  // A counter that failed waits for the user.
  const isMissing = ({ isRequestInProgress, data, error }: StatsCounter) =>
    !isRequestInProgress && data === null && !error;
  const mayLoad = isFocused && !veskLoad.isLoading && !isRefreshing;
  const isViewsDue = mayLoad && tabs.isViewsTabEnabled && isMissing(views);
  const isAnswersDue = mayLoad && tabs.isAnsweredTabEnabled && isMissing(answers);
  const isCommentsDue = mayLoad && tabs.isCommentsTabEnabled && isMissing(comments);
  useEffect(() => {
    if (isViewsDue) dispatch(getViewsNum());
  }, [dispatch, isViewsDue]);
  useEffect(() => {
    if (isAnswersDue) dispatch(getAnswersNum());
  }, [dispatch, isAnswersDue]);
  useEffect(() => {
    if (isCommentsDue) dispatch(getCommentsNum());
  }, [dispatch, isCommentsDue]);

  const hasSections = Boolean(vesk?.vesk_sections);
  const isCanProceedToOverview = hasSections && !isAttributesLoading && isDistributionKnown;
  // Until the sections have come, everything may be there.
  const isOpen = veskLoad.isLoading && !hasSections;
  const valueOf = (counter: StatsCounter) => {
    const isLoading = (isAttributesLoading || counter.isLoading) && !isRefreshing;
    const isKnown = !isLoading && isDistributionKnown && counter.data !== null;
    return isKnown ? formatCount(counter.data ?? 0) : null;
  };

  const open = (handler: string, initialRouteName: EAnalyticsScreenTabs) => () => {
    if (!isCanProceedToOverview) return;
    const sections = vesk?.vesk_sections.map(({ type }) => type);
    const data =
      initialRouteName === OVERVIEW
        ? { isCanProceedToOverview }
        : { isAttributesLoading, vesk_sections: sections };
    dispatch(log({ event: `StatsOverview.${handler}`, data }));
    navigate(Routes.AnalyticsStack.Stats, { initialRouteName });
  };

  return {
    isCanProceedToOverview,
    hasFailed:
      (Boolean(veskLoad.error) && !veskLoad.isLoading) ||
      [views, answers, comments].some(({ error }) => error) ||
      Boolean(attributesError),
    handleRefresh() {
      dispatch(log({ event: 'StatsOverview.handleRefresh' }));
      dispatch(getStatsOverview());
      // Without the list the statistics stay closed.
      if (attributesError) {
        dispatch(getOrganizationAttributes({ organizationId: vesk?.organization }));
      }
    },
    handleOverviewPress: open('handleOverviewPress', OVERVIEW),
    lines: [
      {
        tab: VIEWS,
        name: 'totalViews' as const,
        isShown: tabs.isViewsTabEnabled || isOpen,
        value: valueOf(views),
        onPress: open('handleViewsPress', VIEWS),
      },
      {
        tab: ANSWERS,
        name: 'answered' as const,
        isShown: tabs.isAnsweredTabEnabled || isOpen,
        value: valueOf(answers),
        onPress: open('handleAnsweredPress', ANSWERS),
      },
      {
        tab: COMMENTS,
        name: 'comments' as const,
        isShown: tabs.isCommentsTabEnabled || isOpen,
        value: valueOf(comments),
        onPress: open('handleCommentsPress', COMMENTS),
      },
    ].filter(({ isShown }) => isShown),
  };
}
