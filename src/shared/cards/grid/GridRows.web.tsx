import {
  useDeferredValue,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { elementOf } from '@/platform/page/elementOf';
import type { GridRowsProps } from './gridRowsProps';

/** Drawn above and below the window, points. */
const AROUND = 800;

/** Only the rows around the window are in the page. */
export function GridRows<Row>({
  ref,
  rows,
  renderRow,
  rowHeight: expected,
  initialOffset = 0,
  footer,
  contentStyle,
  onScroll,
  onEndReached,
}: GridRowsProps<Row>) {
  const { height: windowHeight } = useWindowDimensions();
  // At first, and while another screen lies over the list.
  const [isHidden, setIsHidden] = useState(true);
  // Until it is known, the upper cards come alone, and so sooner.
  const [height, setHeight] = useState(windowHeight / 2);
  // Some cards are higher than expected: the first rows tell before anything is seen, and the highest
  // of them counts, as a card that can't be drawn is low.
  const content = useRef<View>(null);
  const [extra, setExtra] = useState(0);
  const rowHeight = expected + extra;
  useLayoutEffect(() => {
    const drawn = elementOf<Element>(content.current).children;
    const real = Math.max(...Array.from(drawn, row => row.getBoundingClientRect().height));
    if (real > 0) setExtra(Math.round(real - expected));
  }, [expected, isHidden, height]);

  const [top, setTop] = useState(initialOffset);
  // To the row's last point: drawn anew for each row that passes, not for each point.
  const moveTo = (y: number) => setTop(Math.ceil(y / rowHeight) * rowHeight - 1);
  const scrollView = useRef<ScrollView>(null);
  const place = useRef(initialOffset);
  const cut = useRef({ expected, wholeHeight: 0 });
  const wholeHeight = rows.length * rowHeight;
  useLayoutEffect(() => {
    // In a window of another width the same cards stand in other rows: they stay in sight.
    if (cut.current.expected !== expected) place.current *= wholeHeight / cut.current.wholeHeight;
    cut.current = { expected, wholeHeight };
  }, [expected, wholeHeight]);
  const returnToPlace = useEffectEvent(() => {
    scrollView.current?.scrollTo({ y: place.current, animated: false });
    moveTo(place.current);
  });
  useLayoutEffect(() => returnToPlace(), [expected, isHidden]);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => scrollView.current?.scrollTo({ y: 0, animated: true }),
  }));

  const isNearEnd = !isHidden && top + 2 * height > wholeHeight;
  const reachEnd = useEffectEvent(() => onEndReached?.());
  useEffect(() => {
    if (isNearEnd) reachEnd();
  }, [isNearEnd, rows]);

  // Keys go on from the card that has the focus, also when it has been scrolled away.
  const [focusedRow, setFocusedRow] = useState<number>();
  // What is around the window follows when the rest can be used: nothing at first.
  const topOfOthers = useDeferredValue(top, NaN);
  const isDrawn = (index: number) => {
    const isWithin = (from: number, to: number) =>
      (index + 1) * rowHeight > from && index * rowHeight < to;
    return (
      isWithin(top, top + height) ||
      isWithin(topOfOthers - AROUND, topOfOthers + height + AROUND) ||
      index === focusedRow
    );
  };
  return (
    <ScrollView
      contentContainerStyle={contentStyle}
      onLayout={({ nativeEvent: { layout } }) => {
        setIsHidden(layout.height === 0);
        if (layout.height > 0) setHeight(layout.height);
      }}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        // Under another screen it seems to be at its top.
        if (layoutMeasurement.height === 0) return;
        const { y } = contentOffset;
        place.current = y;
        moveTo(y);
        onScroll({ offset: y, left: contentSize.height - y - layoutMeasurement.height });
      }}
      ref={scrollView}
      scrollEventThrottle={1}
      style={styles.fill}
    >
      <View ref={content} style={{ height: wholeHeight }}>
        {rows.map(
          (row, index) =>
            isDrawn(index) && (
              <View
                key={index}
                onFocus={() => setFocusedRow(index)}
                style={[styles.row, { top: index * rowHeight }]}
              >
                {renderRow(row, index)}
              </View>
            ),
        )}
      </View>
      {footer}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { position: 'absolute', left: 0, right: 0 },
});
