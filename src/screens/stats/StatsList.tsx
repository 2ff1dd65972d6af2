import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { selectedFilterAttributeValueIdsSelector } from '@/data/stats/attributes/attributesSelectors';
import { isRefreshingSelector, usersListSelector } from '@/data/stats/lists/analyticsSelectors';
import { setIsNeedToScrollUp, setIsRefreshing } from '@/data/stats/lists/analyticsSlice';
import type { EAnalyticsScreenTabs } from '@/data/stats/statsRecords';
import { useIsPrinting } from '@/platform/page/useIsPrinting';
import { useInert } from '@/shared/side_menu/useInert';
import { PullToRefresh } from '@/ui/refresh/PullToRefresh';
import { calcHeight } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** How far a list scrolls, in points, before its head gets a line. */
const DIVIDER_OFFSET = 10;

interface Props<Item> {
  tab: EAnalyticsScreenTabs;
  items: readonly Item[];
  /** Keep it unchanged from one drawing to the next. */
  renderItem: (entry: { item: Item; index: number }) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  estimatedItemSize: number;
  /** Stays at the top; `isAway` when something has scrolled away under it. */
  renderHead: (isAway: boolean) => ReactElement;
  /** Scrolls away above the head, which stops at the top. */
  above?: ReactElement;
  /** Between the head and the first item. */
  header?: ReactElement;
  footer?: ReactElement;
  onEndReached?: () => void;
  /** Pull to refresh: the load ends `isRefreshing`. */
  onRefresh: () => void;
}

/** What all lists of the statistics share: their head, scrolling up on request, refreshing. */
export function StatsList<Item>({
  tab,
  renderHead,
  above,
  header,
  footer,
  items,
  onEndReached,
  onRefresh,
  ...props
}: Props<Item>) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const list = useRef<LegendListRef>(null);
  const [isAway, setIsAway] = useState(false);
  const headTop = useRef(0);
  const hasAbove = above !== undefined;
  const isPrinting = useIsPrinting();

  const isRefreshing = useSelector(isRefreshingSelector);
  const filter = useSelector(selectedFilterAttributeValueIdsSelector);
  useEffect(() => {
    void list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [filter, hasAbove, isFocused]);

  const { isNeedToScrollUp } = useSelector(usersListSelector(tab));
  useEffect(() => {
    if (!isNeedToScrollUp || !isFocused) return;
    void list.current?.scrollToOffset({ offset: 0, animated: true });
    dispatch(setIsNeedToScrollUp({ listType: tab, status: false }));
  }, [dispatch, isFocused, isNeedToScrollUp, tab]);

  const handleScroll = useCallback(
    ({ nativeEvent }: { nativeEvent: { contentOffset: { y: number } } }) =>
      setIsAway(nativeEvent.contentOffset.y > (hasAbove ? headTop.current : DIVIDER_OFFSET)),
    [hasAbove],
  );
  const handleRefresh = () => {
    dispatch(setIsRefreshing(true));
    onRefresh();
  };

  return (
    <View style={styles.screen}>
      {isPrinting && isFocused && (
        <View dataSet={onPaper}>
          {above}
          {renderHead(false)}
          {header}
          {items.map((item, index) => (
            <View key={props.keyExtractor(item, index)}>{props.renderItem({ item, index })}</View>
          ))}
        </View>
      )}
      {!hasAbove && renderHead(isAway)}
      <View style={styles.screen} testID={`stats-list-${tab}`}>
        <PullToRefresh isRefreshing={isRefreshing} onRefresh={handleRefresh}>
          {refreshControl => (
            <LegendList
              ref={list}
              contentContainerStyle={styles.content}
              data={items}
              drawDistance={400}
              // In its place the list would keep the room of a row above the footer.
              ListEmptyComponent={<View />}
              ListFooterComponent={footer}
              ListHeaderComponent={
                <>
                  {hasAbove && (
                    <View
                      onLayout={({ nativeEvent }) => {
                        headTop.current = nativeEvent.layout.height;
                      }}
                    >
                      {above}
                    </View>
                  )}
                  {hasAbove && <CoveredHead isCovered={isAway}>{renderHead(false)}</CoveredHead>}
                  {header}
                </>
              }
              maintainVisibleContentPosition={false}
              onEndReachedThreshold={0.1}
              onScroll={handleScroll}
              recycleItems={false}
              refreshControl={refreshControl}
              scrollEventThrottle={10}
              style={styles.screen}
              {...props}
              onEndReached={isFocused ? onEndReached : undefined}
            />
          )}
        </PullToRefresh>
        {hasAbove && isAway && <View style={styles.pinned}>{renderHead(true)}</View>}
      </View>
    </View>
  );
}

interface CoveredProps {
  isCovered: boolean;
  children: ReactElement;
}

/** The pinned copy takes its place, for the keyboard and screen readers too. */
const CoveredHead = ({ isCovered, children }: CoveredProps) => (
  <View {...useInert(isCovered)}>{children}</View>
);

const onPaper = { print: 'true' };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { paddingBottom: calcHeight(24) },
  pinned: { position: 'absolute', top: 0, start: 0, end: 0 },
});
