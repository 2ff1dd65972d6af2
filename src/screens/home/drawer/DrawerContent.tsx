import { DrawerStatusContext } from '@react-navigation/drawer';
import { use, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { EFeatureFlag, useFeatureFlag } from '@/core/flags/featureFlags';
import { EDrawerModal, closeDrawerModal } from '@/core/home_state/menuStateSlice';
import { getUnsavedParts } from '@/core/unsaved_work/unsavedWork';
import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { getFullName } from '@/data/accounts/getFullName';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { inBrowser, isWeb } from '@/platform/os';
import { useIsColumnOpen } from '@/shared/side_menu/sideMenu';
import { useDrawerModals } from '@/shared/side_menu/useDrawerModals';
import { useInert } from '@/shared/side_menu/useInert';
import { WorkspaceIcon } from '@/shared/side_menu/WorkspaceIcon';
import { VesksWordmark } from '@/ui/brand/VesksWordmark';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { Picture } from '@/ui/picture/Picture';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { Divider } from '@/ui/widgets/Divider';
import { AiButton } from '../side_column/AiButton';
import { AppLinks } from '../side_column/AppLinks';
import { CreateMenu } from '../side_column/CreateMenu';
import { DrawerFoot } from './DrawerFoot';
import { DrawerLink } from './DrawerLink';
import { DrawerNavItem } from './DrawerNavItem';
import { ProfileIcon } from './menuIcons';
import { useMenuItems } from './useMenuItems';
import { useTabChange } from './useTabChange';

const profileDataSet = { 'intercom-target': 'profile', cy: 'drawer-content-profile-btn' };

/** The side menu: in a drawer on phones, beside the screens in the web app. */
export function DrawerContent() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const insets = useSafeAreaInsets();
  const { keyboardHeight } = useKeyboardHeight();
  const organization = useSelector(activeOrganizationSelector);
  const user = useSelector(userSelector);
  const isAiOn = useFeatureFlag(EFeatureFlag.aiButton) && isWeb;
  const { openedModal, open, close, modals } = useDrawerModals();
  const tabs = useTabChange();
  const menu = useInert(openedModal !== null);
  const items = useMenuItems({
    openedModal,
    openModal: open,
    chooseTab: tabs.choose,
    withoutHelp: isAiOn,
  });
  useDrawerOpening();

  const toggleProfile = () => {
    dispatch(trackEvent({ event: 'profile' }));
    if (openedModal === EDrawerModal.Profile) close();
    else open(EDrawerModal.Profile);
  };

  return (
    // With the keyboard up, what a panel draws beside itself takes the taps on the home.
    <View style={[styles.drawer, isWeb && styles.column, keyboardHeight === 0 && styles.clipped]}>
      <View {...menu} style={styles.fill}>
        <ScrollView
          bounces={false}
          contentContainerStyle={[
            styles.menu,
            { paddingTop: insets.top + calcWidth(24), paddingBottom: insets.bottom },
          ]}
        >
          {isWeb && <ColumnLogo />}
          <View role="navigation">
            {items.map(item => (
              <DrawerNavItem key={item.text} {...item} />
            ))}
          </View>
          {isWeb && <CreateMenu />}
          {isAiOn && <AiButton />}
          <View style={styles.space} />
          <Divider style={styles.line} />
          <DrawerLink
            icon={
              organization.brand_share ? (
                <View style={styles.logo}>
                  <Picture fit="contain" uri={organization.brand_share} />
                </View>
              ) : (
                <WorkspaceIcon width={calcWidth(36)} height={calcWidth(36)} />
              )
            }
            caption={t('drawerNavigator.workspace')}
            title={organization.name ?? t('drawerNavigator.join')}
            onPress={() => open(EDrawerModal.Organization)}
            dataSet={{ 'intercom-target': 'workspace-tab' }}
          />
          <Divider style={styles.line} />
          <DrawerLink
            icon={
              user?.profile_image ? (
                <View style={styles.portrait}>
                  <Picture uri={user.profile_image} />
                </View>
              ) : (
                <ProfileIcon width={calcWidth(26)} height={calcWidth(26)} />
              )
            }
            title={getFullName(user ?? undefined) || t('appSettingsStack.profileScreen.title')}
            details={user?.email}
            onPress={toggleProfile}
            dataSet={profileDataSet}
          />
          <Divider style={styles.line} />
          {isWeb && <AppLinks />}
          <DrawerFoot />
        </ScrollView>
      </View>
      {modals}
      <BlueAndRedButtonsModal
        isVisible={tabs.isAsking}
        title={t('leaveConfirmationModal.title')}
        leftButtonLabel={t('common.cancel')}
        onLeftButtonClick={tabs.stay}
        rightButtonLabel={t('common.leave')}
        onRightButtonClick={tabs.leave}
      />
    </View>
  );
}

/** The menu opens without a panel over it, whatever was open before. */
function useDrawerOpening() {
  const dispatch = useDispatch();
  const isColumnOpen = useIsColumnOpen();
  const isDrawerOpen = use(DrawerStatusContext) === 'open';
  const isOpen = isWeb ? isColumnOpen : isDrawerOpen;
  useEffect(() => {
    if (isOpen && !isWeb) dispatch(trackEvent({ event: 'opening_side_menu' }));
    return () => {
      // What was typed there waits for its user.
      if (!getUnsavedParts(true).includes('profile')) dispatch(closeDrawerModal());
    };
  }, [dispatch, isOpen]);
}

/** The organization's logo at the top of the column, or the product's own. */
function ColumnLogo() {
  const logo = useSelector(activeOrganizationSelector).brand_icon;
  return (
    <View style={styles.columnLogo}>
      {logo ? (
        <Picture isAtStart fit="contain" uri={logo} />
      ) : (
        <VesksWordmark width={94} height={32} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  drawer: { flex: 1, backgroundColor: colors.white },
  column: { borderEndWidth: 1, borderEndColor: colors.lightGray1 },
  // Clipped, not hidden: the browser would scroll to what takes the focus beyond the edge.
  clipped: { overflow: inBrowser ? ('clip' as 'hidden') : 'hidden' },
  fill: { flex: 1 },
  menu: { flexGrow: 1, paddingHorizontal: calcWidth(12) },
  space: { flexGrow: 1, minHeight: calcWidth(24) },
  line: { backgroundColor: colors.lightGray1 },
  portrait: {
    width: calcWidth(32),
    height: calcWidth(32),
    borderRadius: calcWidth(16),
    overflow: 'hidden',
  },
  logo: { width: calcWidth(32), height: calcWidth(32), borderRadius: 8, overflow: 'hidden' },
  columnLogo: { width: 122, height: 32, marginStart: 12, marginBottom: 24 },
});
