import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';
import { calcWidth } from '@/ui/scaling/scaling';

const SIZE = calcWidth(64);

/** Half a face and a text cursor: something about a name. */
export function ProfileCursorIcon() {
  // Gradients are found by their ids in the whole page.
  const id = useId();
  return (
    <Svg width={SIZE} height={SIZE} viewBox="0 0 64 64" fill="none" style={styles.icon}>
      <Defs>
        <LinearGradient id={id} x1={18} y1={14} x2={44} y2={50} gradientUnits="userSpaceOnUse">
          <Stop stopColor={colors.primaryBlue} />
          <Stop offset={1} stopColor={colors.backgroundPurple} />
        </LinearGradient>
      </Defs>
      <Circle cx={32} cy={32} r={30.5} fill={colors.lightGray7} />
      <Circle cx={32} cy={32} r={30.5} stroke={colors.primaryBlue} strokeWidth={2} />
      <Path
        d="M32 13c-9.4 0-16 6.7-16 15.6 0 4.4 1.6 7.4 3.4 10.2 1.3 2 1.8 4 1.8 6.4V51H32Z"
        fill={`url(#${id})`}
      />
      <Circle cx={25.4} cy={29} r={2.6} fill={colors.text} />
      <Rect x={36} y={19} width={14} height={24} rx={3.5} fill={colors.white} />
      <G stroke={colors.primaryBlue} strokeWidth={2.2} strokeLinecap="round">
        <Path d="M43 24.5v13M40.2 23.5c1.5 0 2.4.4 2.8 1.2.4-.8 1.3-1.2 2.8-1.2M40.2 38.5c1.5 0 2.4-.4 2.8-1.2.4.8 1.3 1.2 2.8 1.2" />
      </G>
    </Svg>
  );
}

const styles = StyleSheet.create({ icon: { alignSelf: 'center' } });
