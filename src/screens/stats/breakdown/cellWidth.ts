import type { DisplayMode, EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { calcWidth } from '@/ui/scaling/scaling';

/** Room for "128,400" and a column's name, "Visualizações" too; for "128,400/129,977" where a count stands alone. */
export const getCellWidth = (tab: EAnalyticsScreenTabs, mode: DisplayMode) =>
  calcWidth(tab === 'overview' ? 78 : mode === 'percentage' ? 68 : 130);
