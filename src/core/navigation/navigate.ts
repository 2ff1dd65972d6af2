import {
  CommonActions,
  StackActions,
  createNavigationContainerRef,
  type NavigationState,
} from '@react-navigation/native';
import { isWeb } from '@/platform/os';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import type { ParamsIfAny, RouteParams } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';

/** Holds the navigation container while it is mounted. */
export const navigationRef = createNavigationContainerRef<RouteParams>();

const HOME = Routes.HomeStack.StackName;

export type RouteEntry = {
  [Name in keyof RouteParams]: { name: Name; params?: RouteParams[Name] };
}[keyof RouteParams];

/** The home, as the lowest entry of a navigation state that is set whole. */
export const getHomeScreen = (): RouteEntry =>
  isWeb
    ? { name: Routes.HomeStack.StackName, params: { screen: Routes.HomeStack.Home } }
    : { name: Routes.HomeDrawer.StackName };

/** The navigator on screen that knows a route. */
function findNavigator(name: string) {
  let state = navigationRef.getRootState() as NavigationState | undefined;
  while (state && !state.routeNames.includes(name)) {
    state = state.routes[state.index].state as NavigationState | undefined;
  }
  return state;
}

/** Whether a route is on screen or under what is. */
export const isOpen = (name: string) =>
  findNavigator(name)?.routes.some(route => route.name === name) ?? false;

/** A route that no navigator on screen knows is reported: nothing would happen, without a word. */
function isRegistered(name: string) {
  if (findNavigator(name)) return true;
  coreHost().dispatch(logError({ event: 'navigate: unknown route', data: { name } }));
  return false;
}

/**
 * Opens a route from anywhere; a route that is open already is returned to, with its new
 * parameters. Nested screens are named by `screen` and `params`. Does nothing before the container
 * is mounted.
 */
export function navigate<Name extends keyof RouteParams>(
  name: Name,
  ...[params]: ParamsIfAny<Name>
) {
  if (!navigationRef.isReady()) return;
  // On phones the home stands inside the drawer.
  const [route, routeParams] =
    !isWeb && name === HOME
      ? [Routes.HomeDrawer.StackName, { screen: HOME, params }]
      : [name, params];
  if (!isRegistered(route)) return;
  navigationRef.dispatch(CommonActions.navigate(route, routeParams, { pop: true }));
}

/** Opens a route on top, also when it is open below: Back leads to what is on screen now. */
export function push<Name extends keyof RouteParams>(name: Name, ...[params]: ParamsIfAny<Name>) {
  if (navigationRef.isReady()) navigationRef.dispatch(StackActions.push(name, params));
}

const homes: string[] = [HOME, Routes.HomeDrawer.StackName];
export const isHome = (name: string) => homes.includes(name);

/**
 * Sets the whole way to a screen: the last entry shows, going back walks through the others. The
 * home stays as it was left.
 */
export function resetTo(way: RouteEntry[]) {
  if (!navigationRef.isReady() || !way.every(({ name }) => isRegistered(name))) return;
  const [{ name: lowest }] = way;
  const open = (findNavigator(lowest)?.routes ?? []) as RouteEntry[];
  const home = isHome(lowest) && open.find(({ name }) => name === lowest);
  const routes = home ? [home, ...way.slice(1)] : way;
  navigationRef.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}

/** Opens a route right above the home: there is no way back to what was open. */
export function replace<Name extends keyof RouteParams>(
  name: Name,
  ...[params]: ParamsIfAny<Name>
) {
  const route = { name, params } as RouteEntry;
  resetTo(isHome(name) ? [route] : [getHomeScreen(), route]);
}
