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
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { useAnalyticsTabs } from '../analytics_tabs/useAnalyticsTabs';

const lines = [
  { tab: 'views', name: 'totalViews', handler: 'handleViewsPress', load: getViewsNum },
  { tab: 'answers', name: 'answered', handler: 'handleAnsweredPress', load: getAnswersNum },
  { tab: 'comments', name: 'comments', handler: 'handleCommentsPress', load: getCommentsNum },
] as const;

export function useStatsOverview(isRefreshing: boolean) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const veskId = Number(useSelector(veskIdSelector));
  const vesk = useSelector(veskItemSelector(veskId));
  const veskLoad = useSelector(vesksLoadingStateMapSelector(veskId));
  const isAttributesLoading = useSelector(organizationAttributesLoadingSelector);
  const attributesError = useSelector(organizationAttributesErrorSelector);
  const isDistributionKnown = useSelector(hasDistributionsSelector) !== null;
  const metrics = useAnalyticsTabs();
  const counters = {
    views: useSelector(viewsNumberSelector),
    answers: useSelector(answersNumberSelector),
    comments: useSelector(commentsNumberSelector),
  };

  // A counter that failed waits for the user.
  const isMissing = ({ isLoading, data, error }: StatsCounter) =>
    !isLoading && data === null && !error;
  const mayLoad = isFocused && !veskLoad.isLoading && !isRefreshing;
  const due = metrics.filter(metric => mayLoad && isMissing(counters[metric])).join(' ');
  useEffect(() => {
    for (const { tab, load } of lines) if (due.includes(tab)) dispatch(load());
  }, [dispatch, due]);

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
      initialRouteName === 'overview'
        ? { isCanProceedToOverview }
        : { isAttributesLoading, vesk_sections: sections };
    dispatch(log({ event: `StatsOverview.${handler}`, data }));
    navigate(Routes.AnalyticsStack.Stats, { initialRouteName });
  };

  return {
    isCanProceedToOverview,
    hasFailed:
      (Boolean(veskLoad.error) && !veskLoad.isLoading) ||
      Object.values(counters).some(({ error }) => error) ||
      Boolean(attributesError),
    handleRefresh() {
      dispatch(log({ event: 'StatsOverview.handleRefresh' }));
      dispatch(getStatsOverview());
      // Without the list the statistics stay closed.
      if (attributesError) {
        dispatch(getOrganizationAttributes({ organizationId: vesk?.organization }));
      }
    },
    handleOverviewPress: open('handleOverviewPress', 'overview'),
    lines: lines
      .filter(({ tab }) => metrics.includes(tab) || isOpen)
      .map(({ tab, name, handler }) => ({
        tab,
        name,
        value: valueOf(counters[tab]),
        onPress: open(handler, tab),
      })),
  };
}
