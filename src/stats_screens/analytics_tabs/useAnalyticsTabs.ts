import { useSelector } from 'react-redux';
import { veskItemSelector } from '@/content/vesks/veskSelectors';
import { hasIntro, hasQuestion } from '@/stats_data/counters/countedSections';
import { veskIdSelector } from '@/stats_data/lists/analyticsSelectors';

/** What there is to count for the open vesk. */
export function useAnalyticsTabs() {
  const veskId = useSelector(veskIdSelector);
  const vesk = useSelector(veskItemSelector(veskId));
  return {
    isViewsTabEnabled: hasIntro(vesk),
    isAnsweredTabEnabled: hasQuestion(vesk),
    isCommentsTabEnabled: Boolean(vesk?.discussion_enabled),
  };
}
