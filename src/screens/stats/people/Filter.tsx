import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { EBottomPanelComponentName } from '@/ui/bottom_panel/bottomPanelMenus';
import { showBottomPanel } from '@/ui/bottom_panel/bottomPanelSlice';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import type { PeopleFilter } from './peopleFilters';

interface Props {
  filters: PeopleFilter[];
  currentFilter: string;
  onChangeFilter: (filter: PeopleFilter) => void;
}

/** Whom the list shows; a press offers the others. */
export function Filter({ filters, currentFilter, onChangeFilter }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const current = filters.find(({ value }) => value === currentFilter) ?? filters[0];

  const open = () => {
    dispatch(log({ event: 'Filter.handleFilterPress', data: { currentFilter } }));
    dispatch(
      showBottomPanel({
        componentName: EBottomPanelComponentName.AnalyticsFilter,
        componentProps: {
          currentFilter,
          filters: filters.map(({ label, value }) => ({ label, value })),
          onChangeFilter(chosen) {
            const filter = filters.find(({ value }) => value === chosen);
            if (filter) onChangeFilter(filter);
          },
        },
      }),
    );
  };

  return (
    <Touchable onPress={open} style={styles.button} testID="people-filter">
      <Text numberOfLines={1} style={styles.label}>
        {t(current.label)}
      </Text>
      <ChevronDown color={colors.primaryBlue} size={calcWidth(18)} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 4,
    minHeight: calcHeight(36),
    paddingHorizontal: calcWidth(8),
    borderRadius: radii.small,
  },
  label: { flexShrink: 1, fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s15 },
});
