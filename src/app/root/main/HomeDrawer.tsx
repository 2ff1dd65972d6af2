/*
 * Puts the phone's home screens and the side menu into one drawer navigator. The navigator renders
 * the menu itself, and the menu follows the drawer's status to decide what can be reached in it.
 * The home also reports page views.
 */
import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { activeOrganizationSelector, leadNameSelector } from '@/accounts/auth/authSelectors';
import { trackEvent } from '@/app/core/activity/appActivitySlice';
import { Routes } from '@/app/core/routes/Routes';
import { DrawerContent } from '@/home/drawer/DrawerContent';
import { HomeStack } from '@/home/home_stack/HomeStack';
import { Exits } from '@/home/overlays/Exits';
import { useInert } from '@/home/overlays/useInert';
import { closeSideMenu } from '@/home/side_menu/sideMenu';
import { APP_DRAWER_WIDTH } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

const Drawer = createDrawerNavigator();
const { StackName } = Routes.HomeStack;

const screenOptions = {
  headerShown: false,
  drawerType: 'front',
  drawerStyle: { width: APP_DRAWER_WIDTH, backgroundColor: colors.white },
  overlayColor: colors.transparentBlack,
} as const;

/**
 * Defined once outside the component, so the navigator gets the same function on each render. Menu
 * is an element of its own because it calls hooks.
 */
const renderMenu = () => <Menu />;

/** The phone's home, with the side menu in a drawer. */
export function HomeDrawer() {
  const dispatch = useDispatch();
  const organizationId = useSelector(activeOrganizationSelector).id;
  const leadName = useSelector(leadNameSelector);
  // A change of organization or lead name counts as a new page view, though the screen stays the
  // same.
  useEffect(() => {
    dispatch(trackEvent({ event: 'pageview', props: { page_title: StackName } }));
  }, [dispatch, organizationId, leadName]);

  return (
    <Drawer.Navigator drawerContent={renderMenu} screenOptions={screenOptions}>
      <Drawer.Screen component={HomeStack} name={StackName} />
    </Drawer.Navigator>
  );
}

/** Closed, the drawer is still mounted beside the screen. */
function Menu() {
  const isOpen = useDrawerStatus() === 'open';
  // While the drawer is closed its entries must not be reachable beside the home screen; the exits
  // are not even rendered then.
  const inert = useInert(!isOpen);
  return (
    <View {...inert} style={styles.menu}>
      <DrawerContent />
      {isOpen && <Exits onLeave={closeSideMenu} />}
    </View>
  );
}

const styles = StyleSheet.create({ menu: { flex: 1 } });
