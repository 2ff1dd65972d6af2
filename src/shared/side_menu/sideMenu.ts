import { DrawerActions, type NavigationState } from '@react-navigation/native';
import { navigationRef } from '@/core/navigation/navigate';
import { sharedValue } from '@/platform/lifecycle/sharedValue';
import { isWeb } from '@/platform/os';

// Only the web app on a narrow window needs it: phones have a drawer navigator, and on wide windows
// the menu is always there.
const isColumnOpen = sharedValue(false);

export const useIsColumnOpen = isColumnOpen.use;

export function toggleSideMenu() {
  if (isWeb) isColumnOpen.set(!isColumnOpen.get());
  else navigationRef.dispatch(DrawerActions.toggleDrawer());
}

/** For entries of the menu that lead to a screen: it would go on covering a part of it. */
export function closeSideMenu() {
  if (isWeb) isColumnOpen.set(false);
  else closeDrawer(navigationRef.getRootState());
}

/** Also behind the screen that an entry has opened: there the drawer hears only what is sent to it. */
function closeDrawer(state?: Partial<NavigationState>) {
  if (state?.type === 'drawer')
    navigationRef.dispatch({ ...DrawerActions.closeDrawer(), target: state.key });
  else state?.routes?.forEach(route => closeDrawer(route.state as Partial<NavigationState>));
}
