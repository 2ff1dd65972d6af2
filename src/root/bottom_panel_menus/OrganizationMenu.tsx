import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import {
  showLeaveUserOrganization,
  showUpdateUserOrganizationNameForm,
} from '@/data/accounts/organizations/organizationSlice';
import type { MenuProps } from '@/ui/bottom_panel/bottomPanelMenus';
import { MenuList } from '@/ui/bottom_panel/MenuList';

/** Owners may rename their organization, all others may leave it. */
export function OrganizationMenu({ organization, onClosePanel }: MenuProps<'OrganizationMenu'>) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const [key, action] = organization.is_owner
    ? (['organizationMenu.rename', showUpdateUserOrganizationNameForm] as const)
    : (['organizationMenu.leave', showLeaveUserOrganization] as const);
  const onPress = () => onClosePanel(() => dispatch(action()));
  return (
    <MenuList entries={[{ key, title: t(key), isDangerous: !organization.is_owner, onPress }]} />
  );
}
