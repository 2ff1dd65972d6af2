import type { DisplayMode, EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { calcWidth } from '@/ui/scaling/scaling';

/** Room for "100%"; for "123/4567" where a count stands alone. */
export const getCellWidth = (tab: EAnalyticsScreenTabs, mode: DisplayMode) =>
  calcWidth(tab === 'overview' || mode === 'percentage' ? 50 : 84);
