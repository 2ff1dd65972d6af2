import { useOrganizations } from '@/data/accounts/organizations/useOrganizations';
import type { MenuProps } from '@/ui/bottom_panel/bottomPanelMenus';
import { MenuList } from '@/ui/bottom_panel/MenuList';
import { calcHeight } from '@/ui/scaling/scaling';

export function OrganizationSelectMenu({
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
