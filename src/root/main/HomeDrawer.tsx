import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer';
import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { activeOrganizationSelector, leadNameSelector } from '@/data/accounts/auth/authSelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { DrawerContent } from '@/screens/home/drawer/DrawerContent';
import { drawerModalSelector } from '@/core/home_state/menuStateSlice';
import { HomeStack } from '@/root/stacks/HomeStack';
import { Gliding } from '@/ui/motion/Gliding';
import { useInSight } from '@/ui/motion/useInSight';
import { useFocusInside } from '@/shared/side_menu/useFocusInside';
import { useInert } from '@/shared/side_menu/useInert';
import { closeSideMenu } from '@/shared/side_menu/sideMenu';
import { inBrowser } from '@/platform/os';
import { Exits } from '@/ui/overlays/Exits';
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

const renderMenu = () => <Menu />;

/** The phone's home, with the side menu in a drawer. */
export function HomeDrawer() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const organizationId = useSelector(activeOrganizationSelector).id;
  const leadName = useSelector(leadNameSelector);
  // A panel over the menu has swipes of its own.
  const swipeEnabled = useSelector(drawerModalSelector) === null;
  useEffect(() => {
    dispatch(trackEvent({ event: 'pageview', props: { page_title: StackName } }));
  }, [dispatch, organizationId, leadName]);

  return (
    <Drawer.Navigator
      drawerContent={renderMenu}
      screenOptions={{
        ...screenOptions,
        overlayAccessibilityLabel: t('buttons.close'),
        ...(!inBrowser && { swipeEnabled }),
      }}
    >
      <Drawer.Screen component={Screens} name={StackName} />
    </Drawer.Navigator>
  );
}

/** The drawer's own way in and out, ms. */
const SLIDE_MS = 300;

/** The navigator moves it. A finger can draw it in on phones, so there it is always complete. */
function Menu() {
  const isOpen = useDrawerStatus() === 'open';
  const isInSight = useInSight(isOpen, SLIDE_MS);
  const menu = useRef<View>(null);
  useFocusInside(menu, isOpen);
  return (
    <Gliding
      ref={menu}
      duration={SLIDE_MS}
      isGone={!isOpen}
      tabIndex={-1}
      style={[styles.whole, styles.menu]}
    >
      {(isInSight || !inBrowser) && <DrawerContent />}
      {isOpen && <Exits onLeave={closeSideMenu} />}
    </Gliding>
  );
}

function Screens() {
  const behindMenu = useInert(useDrawerStatus() === 'open');
  return (
    <View {...behindMenu} style={styles.whole}>
      <HomeStack />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { flex: 1 },
  menu: { outlineStyle: 'none' as 'solid' },
});
