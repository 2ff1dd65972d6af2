import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { VESKS_ORGANIZATION_ID, DASHBOARD_URL } from '@/core/environment/environment';
import { homeTabsActiveTabSelector, Tabs } from '@/core/home_state/homeScreenSlice';
import { EDrawerModal } from '@/core/home_state/menuStateSlice';
import { tokenRef } from '@/core/http/vesksApi';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { chosenLanguageQuery } from '@/core/texts/preferredLanguage';
import { supportChat } from '@/core/tracking/supportChat';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { openWindow } from '@/platform/links/openWindow';
import { isWeb } from '@/platform/os';
import { closeSideMenu } from '@/shared/side_menu/sideMenu';
import type { MenuItem } from './DrawerNavItem';
import {
  DashboardIcon,
  ExploreIcon,
  HelpIcon,
  InviteCollaboratorsIcon,
  MyVesksIcon,
} from './menuIcons';

const navigateHomeDataSet = { 'intercom-target': 'my-vesks-tab', cy: 'my-vesks-tab-button' };

interface Options {
  openedModal: EDrawerModal | null;
  openModal: (modal: EDrawerModal) => void;
  chooseTab: (tab: Tabs) => void;
  /** Something else in the menu leads there. */
  withoutHelp: boolean;
}

/** The entries of the side menu, in their order. */
export function useMenuItems({ openedModal, openModal, chooseTab, withoutHelp }: Options) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const activeTab = useSelector(homeTabsActiveTabSelector);
  const { id, is_creator, show_dashboard } = useSelector(activeOrganizationSelector);

  return useMemo((): MenuItem[] => {
    const track = (event: string, props?: Record<string, unknown>) =>
      dispatch(trackEvent({ event, props }));
    return [
      {
        text: t('homeScreen.myVesks'),
        Icon: MyVesksIcon,
        action: () => chooseTab(Tabs.FEED),
        isActive: activeTab === Tabs.FEED && openedModal === null,
        dataSet: navigateHomeDataSet,
      },
      {
        text: t('homeScreen.explore'),
        Icon: ExploreIcon,
        action: () => chooseTab(Tabs.EXPLORE),
        isActive: activeTab === Tabs.EXPLORE && openedModal === null,
        dataSet: { 'intercom-target': 'explore-tab' },
      },
      {
        text: t('drawerNavigator.dashboard'),
        Icon: DashboardIcon,
        action: () => {
          track('redirect_to_dashboard', { target_url: '/' });
          openDashboard();
          closeSideMenu();
        },
        isHidden: !show_dashboard,
        dataSet: { 'intercom-target': 'dashboard-tab' },
      },
      {
        text: t('drawerNavigator.inviteCollaborators'),
        Icon: InviteCollaboratorsIcon,
        action: () => {
          track('invite_collaborators');
          openModal(EDrawerModal.InviteCollaborators);
        },
        isActive: openedModal === EDrawerModal.InviteCollaborators,
        isHidden: !is_creator || id === VESKS_ORGANIZATION_ID,
        dataSet: { 'intercom-target': 'invite-collaborators-tab' },
      },
      {
        text: t('drawerNavigator.help'),
        Icon: HelpIcon,
        action: () => {
          track('open_intercom_help');
          void supportChat.displayHelp();
        },
        isHidden: withoutHelp,
        dataSet: { 'intercom-target': 'help-button' },
      },
    ];
  }, [
    t,
    dispatch,
    activeTab,
    openedModal,
    show_dashboard,
    is_creator,
    id,
    withoutHelp,
    openModal,
    chooseTab,
  ]);
}

const { StackName, Dashboard } = Routes.PreviewStack;

/** The statistics site: its own window in the web app, a screen on phones. */
function openDashboard() {
  if (isWeb) {
    const token = encodeURIComponent(tokenRef.current ?? '');
    openWindow(`${DASHBOARD_URL}/?token=${token}${chosenLanguageQuery()}`);
  } else {
    navigate(StackName, { screen: Dashboard, params: { path: '/' } });
  }
}
