import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import type { TextKey } from '@/core/texts/textKey';
import { setIsNeedToScrollUp } from '@/data/stats/lists/analyticsSlice';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { createShadow } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { useShownMetrics } from '../analytics_tabs/useShownMetrics';
import {
  AnswersIcon,
  CommentsIcon,
  OverviewIcon,
  type StatsIconProps,
  ViewsIcon,
} from '../StatsIcons';

const tabs = [
  { tab: 'overview', title: 'analytics.overview.title', none: null, Icon: OverviewIcon },
  {
    tab: 'views',
    title: 'analytics.views.title',
    none: 'analytics.views.titleDisabled',
    Icon: ViewsIcon,
  },
  {
    tab: 'answers',
    title: 'analytics.answered.title',
    none: 'analytics.answered.titleDisabled',
    Icon: AnswersIcon,
  },
  {
    tab: 'comments',
    title: 'analytics.comments.title',
    none: 'analytics.comments.titleDisabled',
    Icon: CommentsIcon,
  },
] as const;

export function StatsTabBar({ state, navigation }: BottomTabBarProps) {
  const { bottom } = useSafeAreaInsets();
  const dispatch = useDispatch();
  const metrics = useShownMetrics('overview');
  const current = state.routes[state.index].name;
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { paddingBottom: bottom + SPACE }]}>
      {tabs.map(({ tab, title, none, Icon }) => {
        const isDisabled = none !== null && !metrics.includes(tab);
        return (
          <TabBarIcon
            key={tab}
            Icon={Icon}
            isDisabled={isDisabled}
            isSelected={tab === current}
            onPress={() => {
              if (tab === current) dispatch(setIsNeedToScrollUp({ listType: tab, status: true }));
              else navigation.navigate(tab);
            }}
            tab={tab}
            title={isDisabled ? none : title}
          />
        );
      })}
    </View>
  );
}

interface TabProps {
  tab: EAnalyticsScreenTabs;
  title: TextKey;
  Icon: ComponentType<StatsIconProps>;
  isSelected: boolean;
  /** The vesk has nothing of the kind; it keeps its place and says so. */
  isDisabled: boolean;
  onPress: () => void;
}

function TabBarIcon({ tab, title, Icon, isSelected, isDisabled, onPress }: TabProps) {
  const { t } = useTranslation();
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
        {t(title)}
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
