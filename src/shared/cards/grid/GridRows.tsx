import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { startTransition, useCallback, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { GridRowsProps } from './gridRowsProps';

const keyOfRow = (_row: unknown, index: number) => String(index);

/** Only the rows around the window are drawn. */
export function GridRows<Row>({
  ref,
  rows,
  renderRow,
  rowHeight,
  initialOffset,
  footer,
  contentStyle,
  onScroll,
  onEndReached,
  refreshControl,
}: GridRowsProps<Row>) {
  // What is below the window follows when the rest can be used.
  const [isFirstDrawing, setIsFirstDrawing] = useState(true);
  const list = useRef<LegendListRef>(null);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => void list.current?.scrollToOffset({ offset: 0, animated: true }),
  }));
  return (
    <LegendList
      contentContainerStyle={contentStyle}
      data={rows}
      // Has the list look anew at what it has to draw.
      dataVersion={isFirstDrawing ? 0 : 1}
      drawDistance={isFirstDrawing ? 0 : 600}
      estimatedItemSize={rowHeight}
      initialScrollOffset={initialOffset}
      keyExtractor={keyOfRow}
      ListFooterComponent={footer}
      onEndReached={onEndReached}
      onEndReachedThreshold={1}
      onLoad={() => startTransition(() => setIsFirstDrawing(false))}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) =>
        onScroll({
          offset: contentOffset.y,
          left: contentSize.height - contentOffset.y - layoutMeasurement.height,
        })
      }
      recycleItems={false}
      ref={list}
      refreshControl={refreshControl}
      renderItem={useCallback(
        ({ item, index }: { item: Row; index: number }) => renderRow(item, index),
        [renderRow],
      )}
      style={styles.fill}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
