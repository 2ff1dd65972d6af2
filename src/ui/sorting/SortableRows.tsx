import { memo, useEffect, useMemo, useRef, useState, type ReactElement } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { inBrowser } from '@/platform/os';
import { Gliding } from '@/ui/motion/Gliding';
import { useDrag } from '@/ui/motion/useDrag';
import { colors } from '@/ui/theme/theme';
import { SortableRowContext } from './sortableRow';
import { createSorter, GLIDE_MS, placeOf, type Dragged, type Sizes } from './sorter';

/** Rows drawn beyond the window on each side: a fast scroll shows no gap. */
const BEYOND = 8;
/** Rows that scroll by before others are drawn. */
const STEP = 4;

interface Props<Item> extends Sizes {
  items: readonly Item[];
  /** Keep it unchanged from one drawing to the next, or every row is drawn again. */
  renderRow: (item: Item) => ReactElement;
  onReorder: (from: number, to: number) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Rows of one height, to be put in order by dragging. Only those near the window are there, so a list may
 * be as long as it likes.
 */
export function SortableRows<Item extends { id: number }>({
  items,
  renderRow,
  onReorder,
  style,
  ...sizes
}: Props<Item>) {
  const { height, gap, topSpace } = sizes;
  const pitch = height + gap;
  const scroll = useRef<ScrollView>(null);
  const windowHeight = useWindowDimensions().height;
  const [firstInView, setFirstInView] = useState(0);
  const [dragged, setDragged] = useState<Dragged>();
  const [sorter] = useState(() => createSorter(setDragged));
  useEffect(() =>
    sorter.update({
      ...sizes,
      length: items.length,
      onReorder,
      scrollTo: y => scroll.current?.scrollTo({ y, animated: false }),
    }),
  );
  useEffect(() => sorter.leave, [sorter]);

  const first = Math.max(0, firstInView - BEYOND);
  const end = Math.min(items.length, firstInView + Math.ceil(windowHeight / pitch) + BEYOND);
  const isShown = (index: number) => (index >= first && index < end) || index === dragged?.from;

  return (
    <ScrollView
      bounces={false}
      onLayout={({ nativeEvent }) => sorter.look({ height: nativeEvent.layout.height })}
      onScroll={({ nativeEvent }) => {
        const { y } = nativeEvent.contentOffset;
        sorter.look({ offset: y });
        // Not with every row: each change draws the list anew.
        setFirstInView(Math.floor(Math.max(0, y - topSpace) / pitch / STEP) * STEP);
      }}
      ref={scroll}
      scrollEnabled={!dragged}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
    >
      <View style={[style, { height: topSpace + items.length * pitch }]}>
        {dragged && (
          <View style={[styles.place, { top: topSpace + dragged.to * pitch + height / 2 }]} />
        )}
        <View style={[styles.rows, { marginTop: topSpace }]}>
          {items.map((item, index) => {
            if (!isShown(index)) return null;
            const isDragged = dragged?.from === index;
            return (
              <Row
                key={item.id}
                duration={isDragged && !dragged.isSettling ? 0 : GLIDE_MS}
                height={height}
                count={items.length}
                index={index}
                isLifted={isDragged}
                item={item}
                renderRow={renderRow}
                sorter={sorter}
                y={isDragged ? dragged.y : placeOf(index, dragged) * pitch}
              />
            );
          })}
        </View>
      </View>
    </ScrollView>
  );
}

interface RowProps<Item> {
  item: Item;
  index: number;
  count: number;
  height: number;
  /** From the top of the first row. */
  y: number;
  duration: number;
  isLifted: boolean;
  renderRow: (item: Item) => ReactElement;
  sorter: ReturnType<typeof createSorter>;
}

const Row = memo(function Row<Item>({
  item,
  index,
  count,
  height,
  y,
  duration,
  isLifted,
  renderRow,
  sorter,
}: RowProps<Item>) {
  const drag = useDrag({
    onStart: () => sorter.lift(index),
    onMove: (_, dy) => sorter.follow(dy),
    onEnd: sorter.drop,
  });
  const content = useMemo(() => renderRow(item), [renderRow, item]);
  return (
    <SortableRowContext
      value={{ index, count, isLifted, drag, move: steps => sorter.step(index, steps) }}
    >
      <Gliding
        duration={duration}
        style={[styles.row, { height }, isLifted && styles.lifted]}
        y={y}
      >
        {content}
      </Gliding>
    </SortableRowContext>
  );
}) as <Item>(props: RowProps<Item>) => ReactElement;

const styles = StyleSheet.create({
  rows: { flex: 1 },
  row: { position: 'absolute', start: 0, end: 0 },
  lifted: { zIndex: 1, ...(inBrowser && ({ userSelect: 'none' } as ViewStyle)) },
  // Where the dragged row would come to stand.
  place: {
    position: 'absolute',
    start: 30,
    end: 30,
    height: 1,
    backgroundColor: colors.primaryBlue,
  },
});
