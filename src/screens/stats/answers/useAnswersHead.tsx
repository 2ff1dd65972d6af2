import { useSelector } from 'react-redux';
import { answersIdsFilterSelector } from '@/data/stats/lists/analyticsSelectors';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { AnswersAggregation } from './AnswersAggregation';
import { useVeskQuestion } from './useVeskQuestion';

/**
 * On top of the answers tab: the totals scroll away; the one that the lists are narrowed to stays.
 */
export function useAnswersHead(tab: EAnalyticsScreenTabs) {
  const hasQuestion = Boolean(useVeskQuestion());
  const isPicked = useSelector(answersIdsFilterSelector).length > 0 && tab === 'answers';
  const totals = tab === 'answers' && hasQuestion ? <AnswersAggregation /> : undefined;
  return {
    isPicked,
    above: isPicked ? undefined : totals,
    fixed: isPicked ? totals : undefined,
  };
}
