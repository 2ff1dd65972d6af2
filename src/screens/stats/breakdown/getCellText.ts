import { formatCount } from '@/core/texts/formatCount';
import type { AttributeValueRecord, DisplayMode, ESortByType } from '@/data/stats/statsRecords';

type Counts = Pick<AttributeValueRecord, `${ESortByType}_absolute` | 'total_users_count'>;

/** In percent, from 0 to 100. */
export function getShare(counts: Counts, metric: ESortByType) {
  const total = counts.total_users_count;
  return total ? Math.round(((counts[`${metric}_absolute`] ?? 0) / total) * 100) : 0;
}

/** "67%", "8/12" or, where there is no room for the total, "8"; nothing for what was not counted. */
export function getCellText(
  counts: Counts,
  metric: ESortByType,
  { displayMode, isShort }: { displayMode: DisplayMode; isShort: boolean },
) {
  const count = counts[`${metric}_absolute`];
  if (count === undefined) return null;
  if (displayMode === 'percentage') return `${getShare(counts, metric)}%`;
  if (isShort) return formatCount(count);
  return `${formatCount(count)}/${formatCount(counts.total_users_count ?? 0)}`;
}
