import {
  CommonActions,
  createNavigationContainerRef,
  type ParamListBase,
} from '@react-navigation/native';
import { isWeb } from '@/platform/os';
import { Routes } from '../routes/Routes';

/** Holds the navigation container while it is mounted. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

const HOME = Routes.HomeStack.StackName;

/**
 * Opens a route from anywhere; a route that is open already is returned to, with its new
 * parameters. Nested screens are named by `screen` and `params`. Does nothing before the container
 * is mounted.
 */
export function navigate(name: string, params: object = {}) {
  if (!navigationRef.isReady()) return;
  // On phones the home stands inside the drawer.
  const [route, routeParams] =
    !isWeb && name === HOME ? [Routes.HomeDrawer.StackName, { screen: HOME, params }] : [name, params];
  navigationRef.dispatch(CommonActions.navigate(route, routeParams, { pop: true }));
}

/** Opens a route as the only one: there is no way back to what was open. */
export function replace(name: string, params: object = {}) {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }));
}
