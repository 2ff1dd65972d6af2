import { LegendList } from '@legendapp/list/react-native';
import Check from 'lucide-react-native/icons/check';
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { AttributeValueRecord } from '@/data/stats/statsRecords';
import { inBrowser } from '@/platform/os';
import { Touchable } from '@/ui/buttons/Touchable';
import { PullToRefresh } from '@/ui/refresh/PullToRefresh';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { tones, colors, fontSizes, radii } from '@/ui/theme/theme';
import { ListLoading, ListNotice } from '../ListNotice';
import type { useValueChoice } from './useValueChoice';

interface Props {
  values: AttributeValueRecord[];
  choice: ReturnType<typeof useValueChoice>;
  isLoading?: boolean;
  hasFailed?: boolean;
  hasMore?: boolean;
  /** The next page, or the first one; absent where all values are there. */
  onLoad?: (handler: string, reset?: boolean) => void;
  /** Place of the first value that doesn't match the search, but is ticked. */
  othersFrom?: number;
  /** Takes all the room there is, not only what its values need. */
  isFilling?: boolean;
}

const ROW_HEIGHT = calcHeight(52);
const FOOTER_HEIGHT = calcHeight(110);
/** The largest part of the window's height. */
const MAX_SHARE = 0.58;

/** Phones only: a tick doesn't first close the keyboard. */
const taps: object = inBrowser ? {} : { keyboardShouldPersistTaps: 'handled' };

const keyOf = ({ id }: AttributeValueRecord) => String(id);

/** Values to tick. */
export function ValuesList({
  values,
  choice,
  isLoading = false,
  hasFailed = false,
  hasMore = false,
  onLoad,
  isFilling = false,
  othersFrom,
}: Props) {
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  const { selectedIds, toggle } = choice;
  const renderItem = useCallback(
    ({ item, index }: { item: AttributeValueRecord; index: number }) => (
      <>
        {index === othersFrom && (
          <Text style={styles.heading}>{t('analytics.attributes.filterPanel.selectedTitle')}</Text>
        )}
        <Touchable
          accessibilityRole="checkbox"
          aria-checked={selectedIds.has(item.id)}
          onPress={() => toggle(item)}
          style={styles.row}
        >
          <Text numberOfLines={2} style={styles.name}>
            {item.name}
          </Text>
          {selectedIds.has(item.id) && (
            <Check color={colors.primaryBlue} size={calcWidth(20)} strokeWidth={2.5} />
          )}
        </Touchable>
      </>
    ),
    [othersFrom, selectedIds, t, toggle],
  );

  const onRefresh = onLoad && (() => onLoad('handleRefresh', true));
  const renderFooter = () => {
    if (isLoading) return <ListLoading />;
    if (!onLoad) return undefined;
    if (hasFailed) return <ListNotice isFailed onRetry={() => onLoad('handleErrorRefresh')} />;
    if (values.length) return undefined;
    return <ListNotice isFailed={false} onRetry={() => onLoad('handleRefresh', true)} />;
  };
  const footer = renderFooter();
  const needed = values.length * ROW_HEIGHT + (footer ? FOOTER_HEIGHT : 0);
  return (
    <View
      style={
        isFilling
          ? styles.filling
          : [styles.fitting, { height: Math.min(needed, height * MAX_SHARE) }]
      }
    >
      <PullToRefresh onRefresh={onRefresh}>
        {refreshControl => (
          <LegendList
            data={values}
            estimatedItemSize={ROW_HEIGHT}
            extraData={selectedIds}
            keyExtractor={keyOf}
            ListFooterComponent={footer}
            onEndReached={
              hasMore && !isLoading && !hasFailed ? () => onLoad?.('handleEndReached') : undefined
            }
            onEndReachedThreshold={0.1}
            recycleItems={false}
            renderItem={renderItem}
            refreshControl={refreshControl}
            style={styles.filling}
            {...taps}
          />
        )}
      </PullToRefresh>
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  // In a low window the button below needs its room first.
  fitting: { flexShrink: 1 },
  heading: {
    marginTop: calcHeight(16),
    marginHorizontal: calcWidth(25),
    color: tones.secondaryText,
    fontSize: fontSizes.s13,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: calcWidth(12),
    height: ROW_HEIGHT,
    marginHorizontal: calcWidth(17),
    paddingHorizontal: calcWidth(8),
    borderRadius: radii.small,
  },
  name: { flex: 1, fontSize: fontSizes.s16, lineHeight: 1.25 * fontSizes.s16 },
});
