import { useSelector } from 'react-redux';
import { sectionOf } from '@/content/records/sectionOf';
import { ESectionType } from '@/content/records/veskRecords';
import { veskItemSelector } from '@/content/vesks/veskSelectors';
import { veskIdSelector } from '@/stats_data/lists/analyticsSelectors';

/** What the open vesk asks; links lead to the answers also of one that asks nothing. */
export function useVeskQuestion() {
  const vesk = useSelector(veskItemSelector(useSelector(veskIdSelector)));
  return sectionOf(vesk, ESectionType.QUESTION)?.questions?.[0];
}
