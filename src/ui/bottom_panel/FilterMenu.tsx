import { useTranslation } from 'react-i18next';
import type { MenuProps } from './bottomPanelMenus';
import { MenuList } from './MenuList';

export function FilterMenu({
  filters,
  currentFilter,
  onChangeFilter,
  onClosePanel,
}: MenuProps<'AnalyticsFilter'>) {
  const { t } = useTranslation();
  return (
    <MenuList
      entries={filters.map(({ label, value }) => ({
        key: value,
        title: t(label),
        isActive: value === currentFilter,
        onPress: () => onClosePanel(() => onChangeFilter(value)),
      }))}
    />
  );
}
