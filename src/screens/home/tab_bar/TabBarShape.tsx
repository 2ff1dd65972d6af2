import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

/** How far the edge rises behind the button in the middle. */
const HUMP = 18;

/** The white ground of the bar. Its edge is drawn several times, softer each time, as a shadow. */
export function TabBarShape({ height }: { height: number }) {
  const [width, setWidth] = useState(0);
  const middle = width / 2;
  const edge =
    `M-20 ${HUMP}H${middle - 70}c28 0 36 ${-HUMP + 1} 70 ${-HUMP + 1}` +
    `s42 ${HUMP - 1} 70 ${HUMP - 1}H${width + 20}`;
  return (
    <View
      pointerEvents="none"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.shape}
    >
      {width > 0 && (
        <Svg width={width} height={height + HUMP} style={styles.drawing}>
          {SHADOW.map(strokeWidth => (
            <Path
              key={strokeWidth}
              d={edge}
              fill="none"
              stroke={colors.shadowColor}
              strokeWidth={strokeWidth}
            />
          ))}
          <Path d={`${edge}V${height + HUMP}H-20Z`} fill={colors.white} />
        </Svg>
      )}
    </View>
  );
}

const SHADOW = [9, 5, 2];

const styles = StyleSheet.create({
  shape: { ...StyleSheet.absoluteFill, top: -HUMP },
  drawing: { overflow: 'visible' },
});
