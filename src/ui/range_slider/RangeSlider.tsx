import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/theme/theme';
import { LeftToRight } from '@/ui/widgets/LeftToRight';
import { moveThumb, type Range } from './moveThumb';
import { RangeThumb, THUMB_WIDTH } from './RangeThumb';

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
});
