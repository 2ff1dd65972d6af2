import { useSelector } from 'react-redux';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType } from '@/data/content/records/veskRecords';
import { openVeskSelector } from '@/data/stats/lists/analyticsSelectors';

/** What the open vesk asks; links lead to the answers also of one that asks nothing. */
export function useVeskQuestion() {
  return sectionOf(useSelector(openVeskSelector), ESectionType.QUESTION)?.questions?.[0];
}
