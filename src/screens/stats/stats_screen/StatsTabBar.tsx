import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { setIsNeedToScrollUp } from '@/data/stats/lists/analyticsSlice';
import { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { statsTabs } from '../analytics_tabs/statsTabs';
import { useAnalyticsTabs } from '../analytics_tabs/useAnalyticsTabs';

export function StatsTabBar({ state, navigation }: BottomTabBarProps) {
  const { bottom } = useSafeAreaInsets();
  const dispatch = useDispatch();
  const metrics = useAnalyticsTabs();
  const current = state.routes[state.index].name;
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { paddingBottom: bottom + SPACE }]}>
      {Object.values(EAnalyticsScreenTabs).map(tab => (
        <TabBarIcon
          key={tab}
          isDisabled={tab !== 'overview' && !metrics.includes(tab)}
          isSelected={tab === current}
          onPress={() => {
            if (tab === current) dispatch(setIsNeedToScrollUp({ listType: tab, status: true }));
            else navigation.navigate(tab);
          }}
          tab={tab}
        />
      ))}
    </View>
  );
}

interface TabProps {
  tab: EAnalyticsScreenTabs;
  isSelected: boolean;
  /** The vesk has nothing of the kind; it keeps its place and says so. */
  isDisabled: boolean;
  onPress: () => void;
}

function TabBarIcon({ tab, isSelected, isDisabled, onPress }: TabProps) {
  const { t } = useTranslation();
  const { Icon, texts } = statsTabs[tab];
  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={isSelected}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.tab, isSelected && styles.selected]}
      testID={`stats-tab-${tab}`}
    >
      <Icon isDisabled={isDisabled} isFilled={isSelected} size={calcWidth(24)} />
      <Text
        numberOfLines={1}
        style={[styles.label, isSelected && styles.selectedLabel, isDisabled && styles.disabled]}
      >
        {isDisabled && texts !== 'overview'
          ? t(`analytics.${texts}.titleDisabled`)
          : t(`analytics.${texts}.title`)}
      </Text>
    </Touchable>
  );
}

const SPACE = calcHeight(10);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 4,
    paddingTop: SPACE,
    paddingHorizontal: calcWidth(12),
    borderTopStartRadius: radii.sheet,
    borderTopEndRadius: radii.sheet,
    backgroundColor: colors.white,
    ...createShadow({ distance: 16, offset: [0, -4] }),
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    height: calcWidth(54),
    borderRadius: radii.card,
  },
  selected: { backgroundColor: colors.textInput },
  label: { color: colors.gray19, fontSize: fontSizes.s12 },
  selectedLabel: { color: colors.text, fontFamily: fontFamilies.GilroyBold },
  disabled: { color: colors.darkGray3 },
});
