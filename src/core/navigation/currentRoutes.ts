import type { NavigationState, PartialState } from '@react-navigation/native';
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
