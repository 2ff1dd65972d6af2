import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors } from '@/ui/theme/theme';
import { useDrag } from '@/ui/motion/useDrag';

interface Props {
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
export function RangeThumb(props: Props) {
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

export const THUMB_WIDTH = 16;

/** What a finger finds of it, and how much of that lies within the range: both thumbs can stand close together. */
const AREA = 44;
const INSIDE = 8;

const styles = StyleSheet.create({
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
