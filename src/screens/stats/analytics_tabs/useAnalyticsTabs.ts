import { useSelector } from 'react-redux';
import { hasIntro, hasQuestion } from '@/data/stats/counters/countedSections';
import { openVeskSelector } from '@/data/stats/lists/analyticsSelectors';
import type { EAnalyticsScreenTabs, ESortByType } from '@/data/stats/statsRecords';

/** The counts that a tab shows: the overview has all that the open vesk has anything for. */
export function useAnalyticsTabs(tab: EAnalyticsScreenTabs = 'overview'): ESortByType[] {
  const vesk = useSelector(openVeskSelector);
  const isEnabled = {
    views: hasIntro(vesk),
    answers: hasQuestion(vesk),
    comments: Boolean(vesk?.discussion_enabled),
  };
  return (['views', 'answers', 'comments'] as const).filter(
    metric => isEnabled[metric] && (tab === 'overview' || tab === metric),
  );
}
