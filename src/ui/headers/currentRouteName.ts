import type { NavigationProp, ParamListBase } from '@react-navigation/native';

/** The screen that the navigator around a component shows, as usage events name it. */
export function currentRouteName(navigation: NavigationProp<ParamListBase>): string | undefined {
  const state = navigation.getState();
  return state?.routes[state.index]?.name;
}
