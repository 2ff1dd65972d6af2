import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationState,
  type ParamListBase,
} from '@react-navigation/native';
import { isWeb } from '@/platform/os';
import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { Routes } from '@/core/routes/Routes';
import type { RouteEntry } from './currentRoutes';

/** Holds the navigation container while it is mounted. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

const HOME = Routes.HomeStack.StackName;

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
export function navigate(name: string, params: object = {}) {
  if (!navigationRef.isReady()) return;
  // On phones the home stands inside the drawer.
  const [route, routeParams] =
    !isWeb && name === HOME
      ? [Routes.HomeDrawer.StackName, { screen: HOME, params }]
      : [name, params];
  if (!isRegistered(route)) return;
  // The web app's creation flows take the place of the home. Going home, one leaves them for good.
  if (name === HOME && !isOpen(route)) {
    resetTo([{ name: route, params: routeParams }]);
    return;
  }
  navigationRef.dispatch(CommonActions.navigate(route, routeParams, { pop: true }));
}

/** Sets the whole way to a screen: the last entry shows, going back walks through the others. */
export function resetTo(routes: RouteEntry[]) {
  if (!navigationRef.isReady() || !routes.every(({ name }) => isRegistered(name))) return;
  navigationRef.dispatch(CommonActions.reset({ index: routes.length - 1, routes }));
}

/** Opens a route as the only one: there is no way back to what was open. */
export const replace = (name: string, params: object = {}) => resetTo([{ name, params }]);
