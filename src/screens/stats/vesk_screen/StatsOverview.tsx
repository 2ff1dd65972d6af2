import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ChevronRightIcon } from '@/ui/buttons/ChevronRightIcon';
import { Touchable } from '@/ui/buttons/Touchable';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { shadows } from '@/ui/shadow/createShadow';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii } from '@/ui/theme/theme';
import { Divider } from '@/ui/widgets/Divider';
import { Error } from '@/screens/stats/Error';
import { Skeleton } from '@/screens/stats/Skeleton';
import { useStatsOverview } from './useStatsOverview';

/** How many viewed, answered and commented; each line opens the statistics at its tab. */
export function StatsOverview({ isRefreshing }: { isRefreshing: boolean }) {
  const { t } = useTranslation();
  const stats = useStatsOverview(isRefreshing);
  if (stats.hasFailed) return <Error onRefresh={stats.handleRefresh} />;

  const renderLine = (label: string, testID: string, onPress: () => void, value?: ReactNode) => (
    <Touchable
      disabled={!stats.isCanProceedToOverview}
      onPress={onPress}
      style={styles.line}
      testID={testID}
    >
      <Text numberOfLines={1} style={value === undefined ? styles.title : styles.label}>
        {label}
      </Text>
      {value}
      {stats.isCanProceedToOverview && <ChevronRightIcon />}
    </Touchable>
  );

  return (
    <View style={styles.card}>
      {renderLine(
        t('veskScreen.veskStatsOverview.title'),
        'stats-overview',
        stats.handleOverviewPress,
      )}
      {stats.lines.map(({ tab, name, value, onPress }) => (
        <View key={tab}>
          <Divider style={styles.divider} />
          {renderLine(
            t(`veskScreen.veskStatsOverview.${name}`),
            `stats-${tab}`,
            onPress,
            value === null ? (
              <Skeleton width={40} height={20} />
            ) : (
              <Text style={styles.value}>{value}</Text>
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: radii.card,
    backgroundColor: colors.white,
    overflow: 'hidden',
    ...shadows.raised,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(14),
    minHeight: calcHeight(56),
    paddingHorizontal: calcWidth(16),
  },
  title: { flex: 1, fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s16 },
  label: { flex: 1, fontSize: fontSizes.s16 },
  value: { fontFamily: fontFamilies.GilroyMedium, fontSize: fontSizes.s18 },
  divider: { marginHorizontal: calcWidth(16), backgroundColor: colors.overviewDivider },
});
