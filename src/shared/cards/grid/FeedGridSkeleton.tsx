import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { isWeb } from '@/platform/os';
import { calcHeight } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { COVER_RADIUS, COVER_RATIO, ROW_GAP, TEXTS_HEIGHT } from '../card/cardSizes';
import { Looping } from '@/ui/looping/Looping';
import type { GridLayout } from './gridLayout';

/** More than any window shows; the rest is cut off. */
const ROWS = 4;

/** The places of the first cards, until they come. */
export function FeedGridSkeleton({ layout: { columns, gap, inset } }: { layout: GridLayout }) {
  const { t } = useTranslation();
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel={t('buttons.loading')}
      style={styles.list}
      testID="feed-skeleton"
    >
      <Looping isReturning duration={900} opacity={0.5}>
        {Array.from({ length: ROWS }, (_row, row) => (
          <View key={row} style={[styles.row, { gap, paddingHorizontal: inset }]}>
            {Array.from({ length: columns }, (_card, card) => (
              <View key={card} style={styles.card}>
                <View style={styles.cover} />
                <View style={styles.name} />
                <View style={styles.counters} />
              </View>
            ))}
          </View>
        ))}
      </Looping>
    </View>
  );
}

const bar = { height: 10, marginStart: 4, borderRadius: 5, backgroundColor: colors.lightGray7 };

const styles = StyleSheet.create({
  list: { flex: 1, paddingTop: calcHeight(12), overflow: 'hidden' },
  row: { flexDirection: 'row' },
  card: { flex: 1, marginBottom: ROW_GAP },
  cover: {
    aspectRatio: COVER_RATIO,
    borderRadius: COVER_RADIUS,
    backgroundColor: colors.lightGray7,
  },
  name: { ...bar, width: '70%', marginTop: isWeb ? 14 : 10 },
  counters: {
    ...bar,
    width: '40%',
    marginTop: 10,
    marginBottom: TEXTS_HEIGHT - 30 - (isWeb ? 14 : 10),
  },
});
