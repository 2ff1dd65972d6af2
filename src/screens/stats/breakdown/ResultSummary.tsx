import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { Skeleton } from '../Skeleton';
import { AnswersIcon, CommentsIcon, ViewsIcon, type StatsIconProps } from '../StatsIcons';
import { useStatsOverview } from '@/screens/stats/vesk_screen/useStatsOverview';

const { VIEWS, ANSWERS, COMMENTS } = EAnalyticsScreenTabs;

const icons: Partial<Record<EAnalyticsScreenTabs, ComponentType<StatsIconProps>>> = {
  [VIEWS]: ViewsIcon,
  [ANSWERS]: AnswersIcon,
  [COMMENTS]: CommentsIcon,
};

/** The result before the table: how many did what, of all people. */
export function ResultSummary() {
  const { t } = useTranslation();
  const { lines, hasFailed } = useStatsOverview(false);
  if (hasFailed || !lines.length) return null;
  return (
    <View style={styles.tiles} testID="stats-summary">
      {lines.map(({ tab, name, value }) => {
        const Icon = icons[tab];
        return (
          <View key={tab} accessible style={styles.tile}>
            {Icon && <Icon size={calcWidth(22)} />}
            {value === null ? (
              <Skeleton height={calcHeight(22)} width={36} />
            ) : (
              <Text numberOfLines={1} style={styles.number}>
                {value}
              </Text>
            )}
            <Text numberOfLines={1} style={styles.label}>
              {t(`veskScreen.veskStatsOverview.${name}`)}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: {
    flexDirection: 'row',
    gap: calcWidth(10),
    paddingTop: calcHeight(16),
    paddingHorizontal: calcWidth(16),
    backgroundColor: colors.white,
  },
  tile: {
    flex: 1,
    gap: 4,
    padding: calcWidth(12),
    borderRadius: radii.card,
    backgroundColor: colors.overviewBackground,
  },
  number: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s22 },
  label: { color: tones.secondaryText, fontSize: fontSizes.s13 },
});
