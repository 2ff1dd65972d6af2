import { memo, type ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { ErrorBoundary } from '@/ui/error_boundary/ErrorBoundary';
import { Text } from '@/ui/text/Text';
import { colors, tones } from '@/ui/theme/theme';
import { COVER_RADIUS, COVER_RATIO, FOCUS_RING, ROW_GAP } from '../card/cardSizes';
import type { GridLayout } from './gridLayout';

interface GridRowProps<Item> {
  items: readonly Item[];
  /** Of its first item in the whole list. */
  firstIndex: number;
  layout: GridLayout;
  renderItem: (entry: { item: Item; index: number }) => ReactElement;
  keyExtractor: (item: Item) => string;
}

/** One line of cards; a last line that isn't full keeps the width of the others. */
function PlainGridRow<Item>({
  items,
  firstIndex,
  layout: { columns, gap, inset },
  renderItem,
  keyExtractor,
}: GridRowProps<Item>) {
  const keys = items.map(keyExtractor);
  return (
    <View style={[styles.row, { gap, paddingHorizontal: inset }]}>
      {Array.from({ length: columns }, (_, column) => {
        if (column >= items.length) return <View key={column} style={styles.cell} />;
        // A list may name an entry twice.
        const occurrence = keys.slice(0, column).filter(key => key === keys[column]).length;
        return (
          <View key={`${keys[column]} ${occurrence}`} style={styles.cell}>
            <ErrorBoundary renderFailed={renderFailed}>
              {renderItem({ item: items[column], index: firstIndex + column })}
            </ErrorBoundary>
          </View>
        );
      })}
    </View>
  );
}

const renderFailed = () => <CardFailed />;

function CardFailed() {
  const { t } = useTranslation();
  return (
    <View style={styles.failed}>
      <Text style={styles.failedText}>{t('start.cardFailed')}</Text>
    </View>
  );
}

const isSameRow = (before: GridRowProps<unknown>, now: GridRowProps<unknown>) =>
  before.firstIndex === now.firstIndex &&
  before.layout === now.layout &&
  before.renderItem === now.renderItem &&
  before.keyExtractor === now.keyExtractor &&
  before.items.length === now.items.length &&
  before.items.every((item, index) => item === now.items[index]);

/** Rows are cut anew for every page; only those with other items are drawn again. */
export const GridRow = memo(PlainGridRow, isSameRow) as typeof PlainGridRow;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingTop: FOCUS_RING, paddingBottom: ROW_GAP - FOCUS_RING },
  failed: {
    justifyContent: 'center',
    aspectRatio: COVER_RATIO,
    padding: 12,
    borderRadius: COVER_RADIUS,
    backgroundColor: colors.lightGray7,
  },
  failedText: { color: tones.secondaryText, textAlign: 'center' },
  cell: { flex: 1, minWidth: 0 },
});
