import type { EAnalyticsScreenTabs, ESortByType } from '@/data/stats/statsRecords';
import { useAnalyticsTabs } from './useAnalyticsTabs';

/** The counts that a tab shows: the overview has all that the open vesk has anything for. */
export function useShownMetrics(tab: EAnalyticsScreenTabs): ESortByType[] {
  const { isViewsTabEnabled, isAnsweredTabEnabled, isCommentsTabEnabled } = useAnalyticsTabs();
  const isEnabled = {
    views: isViewsTabEnabled,
    answers: isAnsweredTabEnabled,
    comments: isCommentsTabEnabled,
  };
  return (['views', 'answers', 'comments'] as const).filter(
    metric => isEnabled[metric] && (tab === 'overview' || tab === metric),
  );
}
