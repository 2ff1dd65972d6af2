import { DrawerActions, type NavigationState } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { navigationRef } from '@/core/navigation/navigate';
import { isWeb } from '@/platform/os';

// Only the web app on a narrow window needs it: phones have a drawer navigator, and on wide windows
// the menu is always there.
let isColumnOpen = false;
const listeners = new Set<() => void>();

function setColumnOpen(isOpen: boolean) {
  isColumnOpen = isOpen;
  listeners.forEach(listener => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const useIsColumnOpen = () => useSyncExternalStore(subscribe, () => isColumnOpen);

export function toggleSideMenu() {
  if (isWeb) setColumnOpen(!isColumnOpen);
  else navigationRef.dispatch(DrawerActions.toggleDrawer());
}

/** For entries of the menu that lead to a screen: it would go on covering a part of it. */
export function closeSideMenu() {
  if (isWeb) setColumnOpen(false);
  else closeDrawer(navigationRef.getRootState());
}

/** Also behind the screen that an entry has opened: there the drawer hears only what is sent to it. */
function closeDrawer(state?: Partial<NavigationState>) {
  if (state?.type === 'drawer')
    navigationRef.dispatch({ ...DrawerActions.closeDrawer(), target: state.key });
  else state?.routes?.forEach(route => closeDrawer(route.state as Partial<NavigationState>));
}
