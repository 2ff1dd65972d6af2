import { useSelector } from 'react-redux';
import { sectionOf, ESectionType } from '@/data/content/records/veskRecords';
import { answersIdsFilterSelector, openVeskSelector } from '@/data/stats/lists/analyticsSelectors';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { AnswersAggregation } from './AnswersAggregation';

/**
 * On top of the answers tab: the totals scroll away; the one that the lists are narrowed to stays.
 * Links also lead to the answers of a vesk that asks nothing.
 */
export function useAnswersHead(tab: EAnalyticsScreenTabs) {
  const vesk = useSelector(openVeskSelector);
  const question = sectionOf(vesk, ESectionType.QUESTION)?.questions?.[0];
  const isPicked = useSelector(answersIdsFilterSelector).length > 0 && tab === 'answers';
  const totals =
    tab === 'answers' && question ? <AnswersAggregation question={question} /> : undefined;
  return {
    question,
    isPicked,
    above: isPicked ? undefined : totals,
    fixed: isPicked ? totals : undefined,
  };
}
