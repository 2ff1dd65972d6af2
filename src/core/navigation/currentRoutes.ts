import type { NavigationState, PartialState } from '@react-navigation/native';
import { isWeb } from '@/platform/os';
import { Routes } from '@/core/routes/Routes';
import { navigationRef } from './navigate';

type State = NavigationState | PartialState<NavigationState>;

/** The names on screen, from the root's to the innermost. */
export function getCurrentRoutes(): string[] {
  const namesOf = (state?: State): string[] => {
    const route = state?.routes[state.index ?? state.routes.length - 1];
    return route ? [route.name, ...namesOf(route.state)] : [];
  };
  return navigationRef.isReady() ? namesOf(navigationRef.getRootState()) : [];
}

export interface RouteEntry {
  name: string;
  params?: object;
}

/** The home, as the lowest entry of a navigation state that is set whole. */
export const getHomeScreen = (): RouteEntry =>
  isWeb
    ? { name: Routes.HomeStack.StackName, params: { screen: Routes.HomeStack.Home } }
    : { name: Routes.HomeDrawer.StackName };
