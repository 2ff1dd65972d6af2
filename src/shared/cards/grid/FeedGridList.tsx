import { memo, useCallback, useEffect, useMemo, useRef, useState, type ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { PullToRefresh } from '@/ui/refresh/PullToRefresh';
import { calcHeight } from '@/ui/scaling/scaling';
import { useContentWidth } from '@/ui/scaling/useContentWidth';
import { colors, tones } from '@/ui/theme/theme';
import { getRowHeight } from '../card/cardSizes';
import { EmptyList } from './EmptyList';
import { FeedGridSkeleton } from './FeedGridSkeleton';
import { getGridLayout } from './gridLayout';
import { GridRow } from './GridRow';
import { GridRows } from './GridRows';
import type { GridRowsHandle, ScrollPlace } from './gridRowsProps';
import type { ListPlace } from './listPlace';
import { LoadingFailed } from './LoadingFailed';

interface FeedGridListProps<Item> {
  items: readonly Item[];
  /** Keep it unchanged from one drawing to the next, or every card is drawn again. */
  renderItem: (entry: { item: Item; index: number }) => ReactElement;
  /** The item's `id` when absent. */
  keyExtractor?: (item: Item) => string;
  isLoading: boolean;
  /** The last load did not succeed; then `onRetry` has to ask for it again. */
  isFailed?: boolean;
  onRetry?: () => void;
  /** More and smaller cards. */
  isSmall?: boolean;
  numColumns?: number;
  emptyListText?: string;
  renderEmptyList?: () => ReactElement;
  /** Without it the list can't be pulled. */
  onPullToRefresh?: () => void;
  /** Called when less than a screen is left, also again for the same items. */
  onEndReached?: () => void;
  /** The list comes back to where it was. */
  place?: ListPlace;
  /** Below the last cards, where a bar lies over the list. */
  bottomSpace?: number;
}

const FOOTER_HEIGHT = 64;
const TOP_SPACE = calcHeight(6);
const BOTTOM_SPACE = calcHeight(30);

const idOf = (item: unknown) => String((item as { id?: unknown }).id);

function PlainFeedGridList<Item>({
  items,
  renderItem,
  keyExtractor = idOf,
  isLoading,
  isFailed = false,
  onRetry,
  isSmall,
  numColumns,
  emptyListText,
  renderEmptyList,
  onPullToRefresh,
  onEndReached,
  place,
  bottomSpace = BOTTOM_SPACE,
}: FeedGridListProps<Item>) {
  const { t } = useTranslation();
  const contentWidth = useContentWidth();
  const layout = useMemo(
    () => getGridLayout(contentWidth, { isSmall, numColumns }),
    [contentWidth, isSmall, numColumns],
  );
  const { columns, gap, inset } = layout;
  const rows = useMemo(
    () =>
      Array.from({ length: Math.ceil(items.length / columns) }, (_, row) =>
        items.slice(row * columns, (row + 1) * columns),
      ),
    [items, columns],
  );
  const renderRow = useCallback(
    (row: readonly Item[], index: number) => (
      <GridRow
        firstIndex={index * columns}
        items={row}
        keyExtractor={keyExtractor}
        layout={layout}
        renderItem={renderItem}
      />
    ),
    [columns, keyExtractor, layout, renderItem],
  );

  // Who scrolls away from an end that failed, and back, wants it tried again: once each time.
  const list = useRef<GridRowsHandle>(null);
  const isEmpty = items.length === 0;
  useEffect(() => {
    // Another list begins at its top.
    if (isEmpty) place?.keep(0);
    return place?.connect(() => list.current?.scrollToTop());
  }, [isEmpty, place]);
  const wasAway = useRef(false);
  const [isScrolled, setIsScrolled] = useState(false);
  const handleScroll = ({ offset, left }: ScrollPlace) => {
    place?.keep(offset);
    setIsScrolled(offset > 0);
    // Rows on wide windows are few: there may be no screen between the two ends.
    const isAway = left > FOOTER_HEIGHT;
    if (wasAway.current && !isAway && isFailed && !isLoading) onRetry?.();
    wasAway.current = isAway;
  };

  if (!items.length && isLoading) return <FeedGridSkeleton layout={layout} />;
  if (!items.length) {
    return (
      <PullToRefresh onRefresh={onPullToRefresh}>
        {refreshControl => (
          <ScrollView contentContainerStyle={styles.whole} refreshControl={refreshControl}>
            {isFailed ? (
              <LoadingFailed onRetry={onRetry} />
            ) : (
              (renderEmptyList?.() ?? (
                <EmptyList message={emptyListText || t('homeScreen.emptySearchList')} />
              ))
            )}
          </ScrollView>
        )}
      </PullToRefresh>
    );
  }
  const cardWidth = (contentWidth - 2 * inset - (columns - 1) * gap) / columns;
  return (
    <View
      dataSet={{ 'intercom-target': 'feed-list-container' }}
      style={[styles.list, isScrolled && styles.scrolled]}
      testID="feed-list"
    >
      <PullToRefresh onRefresh={onPullToRefresh}>
        {refreshControl => (
          <GridRows
            contentStyle={{ paddingTop: TOP_SPACE, paddingBottom: bottomSpace }}
            footer={<FeedGridFooter isFailed={isFailed} isLoading={isLoading} onRetry={onRetry} />}
            initialOffset={place?.getOffset()}
            onEndReached={onEndReached}
            onScroll={handleScroll}
            ref={list}
            refreshControl={refreshControl}
            renderRow={renderRow}
            rowHeight={getRowHeight(cardWidth, isSmall)}
            rows={rows}
          />
        )}
      </PullToRefresh>
    </View>
  );
}

/** The grid of cards that all lists of content share. */
export const FeedGridList = memo(PlainFeedGridList) as typeof PlainFeedGridList;

interface Props {
  isLoading: boolean;
  isFailed: boolean;
  onRetry?: () => void;
}

/** Below the last cards. Its height stays, so that nothing moves when a page arrives. */
function FeedGridFooter({ isLoading, isFailed, onRetry }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.footer}>
      {isLoading && (
        <ActivityIndicator
          accessibilityLabel={t('buttons.loading')}
          color={colors.primaryBlue}
          size="small"
        />
      )}
      {isFailed && !isLoading && <LoadingFailed isRow onRetry={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // Parts cut cards from what stands above the list.
  list: { flex: 1, borderTopWidth: 1, borderTopColor: 'transparent' },
  scrolled: { borderTopColor: tones.line },
  whole: { flexGrow: 1 },
  footer: { minHeight: FOOTER_HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
