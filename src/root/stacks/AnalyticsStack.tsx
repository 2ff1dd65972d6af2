import { createStackNavigator } from '@react-navigation/stack';
import { useSelector } from 'react-redux';
import type { RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { openVeskSelector } from '@/data/stats/lists/analyticsSelectors';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { VeskPreview } from '@/screens/previews/vesk_preview/VeskPreview';
import { VeskScreen } from '@/screens/stats/vesk_screen/VeskScreen';
import { ReturnToFeed } from '@/screens/stats/ReturnToFeed';
import { guardedScreen } from './guardedScreen';
import { plainScreens } from './plainScreens';

const AnalyticsScreen = lazyScreen(() =>
  import('@/screens/stats/stats_screen/AnalyticsScreen').then(part => part.AnalyticsScreen),
);

const Stack = createStackNavigator<RouteParams>();
const screens = Routes.AnalyticsStack;

/** The owner's view of one vesk. `openVeskStats` says which, and leads here. */
export function AnalyticsStack() {
  const hasVesk = Boolean(useSelector(openVeskSelector));
  // Deleted, or left behind with its organization.
  if (!hasVesk) return <ReturnToFeed />;
  return (
    <Stack.Navigator screenLayout={guardedScreen} screenOptions={plainScreens}>
      <Stack.Screen component={VeskScreen} name={screens.VeskOverview} />
      <Stack.Screen component={VeskPreview} name={screens.VeskPreview} />
      <Stack.Screen component={AnalyticsScreen} name={screens.Stats} />
    </Stack.Navigator>
  );
}
