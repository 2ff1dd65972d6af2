import { useNavigationState } from '@react-navigation/native';

/** The routes of the navigator around the caller, and the last of them. */
export function useCurrentRoute() {
  const routes = useNavigationState(state => state.routes);
  const route = routes.at(-1);
  return { routes, route, params: route?.params };
}
