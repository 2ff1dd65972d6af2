/*
 * Leads to a vesk's analytics and logs each call. Without a tab the overview is opened from
 * wherever the user is; with a tab the whole list of open routes is handed over anew.
 */
import { log } from '@/app/core/activity/appActivitySlice';
import { coreHost } from '@/app/core/host/host';
import { getHomeScreen } from '@/app/core/navigation/currentRoutes';
import { navigate, resetTo } from '@/app/core/navigation/navigate';
import { Routes } from '@/app/core/routes/Routes';

export const EAnalyticsScreenTabs = {
  overview: 'overview',
  views: 'views',
  answers: 'answers',
  comments: 'comments',
} as const;
export type EAnalyticsScreenTabs = (typeof EAnalyticsScreenTabs)[keyof typeof EAnalyticsScreenTabs];

const { StackName, VeskOverview, Stats } = Routes.AnalyticsStack;

/** The owner's screen of a vesk, or its statistics at a tab. The vesk's record is in the store. */
export function openVeskStats({ veskId, tab }: { veskId: number; tab?: EAnalyticsScreenTabs }) {
  coreHost().dispatch(log({ event: 'openVeskStats', data: { veskId, tab } }));
  const overview = { screen: VeskOverview, params: { veskId } };
  if (!tab) {
    navigate(StackName, overview);
    return;
  }
  // The order is the way back: from the statistics to the same vesk's overview, and from there to
  // the home.
  resetTo([
    getHomeScreen(),
    { name: StackName, params: overview },
    { name: StackName, params: { screen: Stats, params: { initialRouteName: tab } } },
  ]);
}
