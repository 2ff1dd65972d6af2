import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';
import { getFlagShapes } from './flagShapes';

/** A country's flag in a circle. */
export function Flag({ country, size }: { country: string; size: number }) {
  return (
    <View aria-hidden style={[styles.flag, { width: size, height: size, borderRadius: size / 2 }]}>
      <Svg width={size} height={size} viewBox="0 0 24 24">
        {getFlagShapes(country).map(({ fill, d }, index) => (
          <Path key={index} fill={fill} d={d} />
        ))}
      </Svg>
      <View style={[StyleSheet.absoluteFill, styles.edge, { borderRadius: size / 2 }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  flag: { overflow: 'hidden', backgroundColor: colors.lightGray24 },
  // White flags end somewhere too.
  edge: { borderWidth: 1, borderColor: colors.shadowColor },
});
