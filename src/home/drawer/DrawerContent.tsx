import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { logout } from '@/accounts/auth/authSlice';
import { setHomeActiveTab, Tabs } from '@/app/core/home_state/homeScreenSlice';
import { navigate } from '@/app/core/navigation/navigate';
import { Routes } from '@/app/core/routes/Routes';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { closeSideMenu } from '../side_menu/sideMenu';

/** The side menu: in a drawer on phones, beside the screens in the web app. */
export function DrawerContent() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const open = (tab: Tabs) => () => {
    dispatch(setHomeActiveTab(tab));
    navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
    closeSideMenu();
  };
  return (
    <View style={styles.menu}>
      <GenericButton content={t('homeScreen.myFeed')} onPress={open(Tabs.FEED)} />
      <GenericButton content={t('homeScreen.explore')} onPress={open(Tabs.EXPLORE)} />
      <GenericButton content={t('drawerNavigator.logout')} onPress={() => dispatch(logout())} />
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { flex: 1, gap: 12, paddingVertical: 60, paddingHorizontal: 24 },
});
