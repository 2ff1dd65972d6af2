import { useSelector } from 'react-redux';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { hasIntro, hasQuestion } from '@/data/stats/counters/countedSections';
import { veskIdSelector } from '@/data/stats/lists/analyticsSelectors';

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
