import { useTranslation } from 'react-i18next';
import { useOrganizationChoice } from '@/data/accounts/organizations/useOrganizationChoice';
import type { MenuProps } from '@/ui/bottom_panel/bottomPanelMenus';
import { MenuList } from '@/ui/bottom_panel/MenuList';

export function OrganizationMenu({ organization, onClosePanel }: MenuProps<'OrganizationMenu'>) {
  const { t } = useTranslation();
  const { key, isDangerous, run } = useOrganizationChoice(organization);
  return (
    <MenuList entries={[{ key, title: t(key), isDangerous, onPress: () => onClosePanel(run) }]} />
  );
}
