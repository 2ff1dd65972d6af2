import { useSelector } from 'react-redux';
import { openVeskSelector } from '@/data/stats/lists/analyticsSelectors';
import { VeskPreview } from '@/screens/previews/vesk_preview/VeskPreview';
import { ReturnToFeed } from '@/screens/stats/ReturnToFeed';
import { AnalyticsScreen } from '@/screens/stats/stats_screen/AnalyticsScreen';
import { VeskScreen } from '@/screens/stats/vesk_screen/VeskScreen';
import { ScreenStack } from './ScreenStack';

/** The owner's view of one vesk. `openVeskStats` says which, and leads here. */
export function AnalyticsStack() {
  const hasVesk = Boolean(useSelector(openVeskSelector));
  // Deleted, or left behind with its organization.
  if (!hasVesk) return <ReturnToFeed />;
  return (
    <ScreenStack screens={{ VeskOverview: VeskScreen, VeskPreview, Stats: AnalyticsScreen }} />
  );
}
