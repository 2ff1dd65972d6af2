import { log } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { navigate, resetTo, getHomeScreen, type RouteEntry } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { getOrganizationAttributes } from '@/data/stats/attributes/attributesSlice';
import { getStatsOverview } from '@/data/stats/counters/analyticsOverviewSlice';
import { getVeskDistributions, prepareAnalytics } from '@/data/stats/lists/analyticsSlice';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';

const { StackName, VeskOverview, Stats } = Routes.AnalyticsStack;

/** Going back from the statistics leads to the vesk's screen, and from there to the home. */
const getAnalyticsStatsRoute = (initialRouteName: EAnalyticsScreenTabs): RouteEntry[] => [
  getHomeScreen(),
  { name: StackName, params: { screen: VeskOverview } },
  { name: StackName, params: { screen: Stats, params: { initialRouteName } } },
];

/**
 * Begins a visit to the statistics of a vesk whose record is in the store: at the vesk's own screen,
 * or at a tab.
 */
export function openVeskStats({ veskId, tab }: { veskId: number; tab?: EAnalyticsScreenTabs }) {
  const { dispatch, getState } = coreHost();
  dispatch(log({ event: 'openVeskStats', data: { veskId, tab } }));
  // First of all: the loads ask which vesk it is.
  dispatch(prepareAnalytics(veskId));
  dispatch(getStatsOverview());
  // Of a record that has just gone, the active organization's are asked for.
  const organizationId = getState().vesk.vesksMap[veskId]?.organization;
  dispatch(getOrganizationAttributes({ organizationId }));
  dispatch(getVeskDistributions());
  if (tab) resetTo(getAnalyticsStatsRoute(tab));
  else navigate(StackName, { screen: VeskOverview });
}
