import { useSelector } from 'react-redux';
import { sectionOf } from '@/data/content/records/sectionOf';
import { ESectionType } from '@/data/content/records/veskRecords';
import { veskItemSelector } from '@/data/content/vesks/veskSelectors';
import { veskIdSelector } from '@/data/stats/lists/analyticsSelectors';

/** What the open vesk asks; links lead to the answers also of one that asks nothing. */
export function useVeskQuestion() {
  const vesk = useSelector(veskItemSelector(useSelector(veskIdSelector)));
  return sectionOf(vesk, ESectionType.QUESTION)?.questions?.[0];
}
