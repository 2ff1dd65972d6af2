import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors } from '@/ui/theme/theme';
import { LeftToRight } from '@/ui/widgets/LeftToRight';
import { useDrag } from '@/ui/motion/useDrag';
import { moveThumb, type Range } from './moveThumb';

interface Props {
  range: Range;
  max: number;
  /** Least distance of the thumbs, as a part of the whole track. */
  minGap: number;
  labels: readonly [start: string, end: string];
  formatValue: (value: number) => string;
  /** The thumb was let go. */
  onChange: (range: Range) => void;
  color?: string;
  /** Pictures of the whole track; what is not chosen of them is dimmed. */
  children?: ReactNode;
}

/** Chooses a part of a video with two thumbs. It follows `range` between two drags. */
export function RangeSlider(props: Props) {
  const { max, minGap, labels, formatValue, onChange, children, color = colors.pinkChoose } = props;
  const [width, setWidth] = useState(0);
  const [moved, setMoved] = useState<Range | null>(null);
  const last = useRef<Range | null>(null);
  const range = moved ?? props.range;
  const scale = max > 0 ? width / max : 0;

  const move = (thumb: 0 | 1, to: number) => {
    const next = moveThumb(range, thumb, to, { max, minGap: minGap * max });
    last.current = next;
    setMoved(next);
  };
  const release = () => {
    const chosen = last.current;
    last.current = null;
    setMoved(null);
    if (chosen) onChange(chosen);
  };

  return (
    <LeftToRight style={styles.room}>
      <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.track}>
        <View style={styles.content}>{children}</View>
        {children !== undefined && (
          <>
            <View style={[styles.outside, { start: 0, width: range[0] * scale }]} />
            <View style={[styles.outside, { end: 0, width: width - range[1] * scale }]} />
          </>
        )}
        <View
          pointerEvents="none"
          style={[
            styles.chosen,
            children === undefined && styles.marked,
            {
              start: range[0] * scale,
              width: (range[1] - range[0]) * scale,
              borderColor: color,
            },
          ]}
        />
        {([0, 1] as const).map(thumb => (
          <RangeThumb
            key={thumb}
            color={color}
            isEnd={thumb === 1}
            label={labels[thumb]}
            max={max}
            onMove={to => move(thumb, to)}
            onRelease={release}
            scale={scale}
            value={range[thumb]}
            valueText={formatValue(range[thumb])}
          />
        ))}
      </View>
    </LeftToRight>
  );
}

interface RangeThumbProps {
  label: string;
  value: number;
  max: number;
  /** The value as screen readers say it. */
  valueText: string;
  /** Points for each unit of the value. */
  scale: number;
  color: string;
  isEnd: boolean;
  onMove: (value: number) => void;
  onRelease: () => void;
}

/** A handle of the range. The arrow keys move it by one unit. */
function RangeThumb(props: RangeThumbProps) {
  const { label, value, max, valueText, scale, color, isEnd, onMove, onRelease } = props;
  const from = useRef(value);
  const panHandlers = useDrag({
    onStart: () => {
      from.current = value;
    },
    onMove: dx => onMove(from.current + dx / scale),
    onEnd: onRelease,
  });
  const step = (by: number) => {
    onMove(value + by);
    onRelease();
  };
  const onKeyDown = (event: { key: string; preventDefault: () => void }) => {
    const by = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 }[event.key];
    if (!by) return;
    event.preventDefault();
    step(by);
  };
  return (
    <View
      {...panHandlers}
      {...({ onKeyDown } as ViewProps)}
      accessible
      tabIndex={0}
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) =>
        step(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      aria-valuemin={0}
      aria-valuemax={Math.round(max)}
      aria-valuenow={Math.round(value)}
      aria-valuetext={valueText}
      style={[
        styles.area,
        isEnd
          ? { start: value * scale - INSIDE, paddingStart: INSIDE }
          : { start: value * scale + INSIDE - AREA, paddingEnd: INSIDE, alignItems: 'flex-end' },
      ]}
    >
      <View style={[styles.thumb, isEnd ? styles.end : styles.begin, { backgroundColor: color }]}>
        <View style={styles.grip} />
      </View>
    </View>
  );
}

const THUMB_WIDTH = 16;

/** What a finger finds of it, and how much of that lies within the range: both thumbs can stand close together. */
const AREA = 44;
const INSIDE = 8;

const styles = StyleSheet.create({
  // The thumbs stand outside of what they choose.
  room: { width: '100%', height: 48, paddingHorizontal: THUMB_WIDTH },
  track: { flex: 1 },
  content: { ...StyleSheet.absoluteFill, overflow: 'hidden', backgroundColor: colors.lightGray3 },
  outside: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    backgroundColor: colors.transparentBlack2,
  },
  marked: { backgroundColor: colors.pink },
  chosen: { position: 'absolute', top: 0, bottom: 0, borderTopWidth: 3, borderBottomWidth: 3 },
  area: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: AREA,
    cursor: 'pointer',
    touchAction: 'none',
  } as object,
  thumb: { flex: 1, width: THUMB_WIDTH, alignItems: 'center', justifyContent: 'center' },
  begin: { borderTopStartRadius: 8, borderBottomStartRadius: 8 },
  end: { borderTopEndRadius: 8, borderBottomEndRadius: 8 },
  grip: { width: 2, height: '40%', borderRadius: 1, backgroundColor: colors.white },
});
