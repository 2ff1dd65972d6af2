import { useTranslation } from 'react-i18next';
import { useOrganizationChoice } from '@/data/accounts/organizations/useOrganizationChoice';
import { useOrganizations } from '@/data/accounts/organizations/useOrganizations';
import { registerDrawerModals } from '@/shared/side_menu/drawerModalBodies';
import { type MenuProps, registerBottomPanelMenus } from '@/ui/bottom_panel/bottomPanelMenus';
import { FilterMenu } from '@/ui/bottom_panel/FilterMenu';
import { ImportMediaMenu } from '@/ui/bottom_panel/ImportMediaMenu';
import { LanguageSelectMenu } from '@/ui/bottom_panel/LanguageSelectMenu';
import { LogoutMenu } from '@/ui/bottom_panel/LogoutMenu';
import { MenuList } from '@/ui/bottom_panel/MenuList';
import { lazyScreen } from '@/ui/lazy/lazyScreen';
import { calcHeight } from '@/ui/scaling/scaling';

/** Everything that the bottom panel can show, and what slides over the side menu. */
export function registerMenus() {
  registerBottomPanelMenus({
    OrganizationMenu,
    LanguageSelectMenu,
    LogoutMenu,
    OrganizationSelectMenu,
    ImportMedia: ImportMediaMenu,
    AnalyticsFilter: FilterMenu,
  });
  registerDrawerModals({
    Profile: lazyScreen(async () => {
      return (await import('@/screens/organizations/profile/Profile')).Profile;
    }),
    Organization: lazyScreen(async () => {
      return (await import('@/screens/organizations/organization_list/OrganizationList'))
        .OrganizationList;
    }),
    InviteCollaborators: lazyScreen(async () => {
      return (await import('@/screens/organizations/user_invitation/UserInvitation'))
        .UserInvitation;
    }),
  });
}

function OrganizationMenu({ organization, onClosePanel }: MenuProps<'OrganizationMenu'>) {
  const { t } = useTranslation();
  const { key, isDangerous, run } = useOrganizationChoice(organization);
  return (
    <MenuList entries={[{ key, title: t(key), isDangerous, onPress: () => onClosePanel(run) }]} />
  );
}

function OrganizationSelectMenu({
  title,
  isCreator,
  onOrganizationSelect,
  onClosePanel,
}: MenuProps<'OrganizationSelectMenu'>) {
  const organizations = useOrganizations({ isCreator });
  return (
    <MenuList
      title={title}
      maxHeight={calcHeight(299)}
      entries={organizations.map(organization => ({
        key: organization.id,
        title: organization.name,
        onPress: () => onClosePanel(() => onOrganizationSelect(organization)),
      }))}
    />
  );
}
