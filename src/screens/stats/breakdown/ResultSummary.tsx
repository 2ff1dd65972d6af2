import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes, radii, tones } from '@/ui/theme/theme';
import { Skeleton } from '../Skeleton';
import { useStatsOverview } from '@/screens/stats/vesk_screen/useStatsOverview';

/** The result before the table: how many did what. */
export function ResultSummary() {
  const { t } = useTranslation();
  const { lines, hasFailed } = useStatsOverview(false);
  if (hasFailed || !lines.length) return null;
  return (
    <View style={styles.summary} testID="stats-summary">
      <Text style={styles.label}>{t('analytics.overview.inAll')}</Text>
      <View style={styles.tiles}>
        {lines.map(({ tab, name, value }) => (
          <View key={tab} accessible style={styles.tile}>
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
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  summary: {
    gap: calcHeight(8),
    paddingTop: calcHeight(16),
    paddingBottom: calcHeight(24),
    paddingHorizontal: calcWidth(16),
    backgroundColor: colors.white,
  },
  tiles: { flexDirection: 'row', gap: calcWidth(10) },
  tile: {
    flex: 1,
    gap: 4,
    minWidth: 0,
    paddingVertical: calcWidth(12),
    paddingHorizontal: calcWidth(10),
    borderRadius: radii.card,
    backgroundColor: colors.overviewBackground,
  },
  number: { fontFamily: fontFamilies.GilroyBold, fontSize: fontSizes.s22 },
  label: { color: tones.secondaryText, fontSize: fontSizes.s13 },
});
