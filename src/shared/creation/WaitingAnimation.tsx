import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { Looping } from '@/ui/looping/Looping';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

const SIZE = 200;

/** A star with four points around (0, 0). */
const star = (r: number) => {
  const waist = r * 0.22;
  return `M0 ${-r}Q${waist} ${-waist} ${r} 0Q${waist} ${waist} 0 ${r}Q${-waist} ${waist} ${-r} 0Q${-waist} ${-waist} 0 ${-r}Z`;
};

const stars = [
  { x: 38, y: 54, r: 13, color: colors.purpleChoose, duration: 1400 },
  { x: 166, y: 40, r: 17, color: colors.primaryBlue, duration: 1900 },
  { x: 172, y: 128, r: 10, color: colors.buttonPink, duration: 1200 },
  { x: 26, y: 138, r: 9, color: colors.lightPrimaryBlue, duration: 1700 },
];

/** Heights of the sound's bars, and how long each takes to sink. */
const bars = [
  { height: 12, duration: 520 },
  { height: 22, duration: 700 },
  { height: 30, duration: 610 },
  { height: 20, duration: 780 },
  { height: 26, duration: 560 },
  { height: 14, duration: 660 },
];

/** A clip with its sound, and the sparkle that it gets. */
export const WaitingAnimation = memo(function WaitingAnimation() {
  return (
    <View aria-hidden style={styles.scene}>
      <View style={styles.ground} />
      <Looping isReturning duration={1800} y={calcWidth(-8)} style={styles.clip}>
        <Svg width="100%" height="100%" viewBox="0 0 88 118">
          <Defs>
            <LinearGradient id="clip" x1="0" y1="0" x2="88" y2="118" gradientUnits="userSpaceOnUse">
              <Stop stopColor={colors.backgroundPurple} />
              <Stop offset={1} stopColor={colors.primaryBlue} />
            </LinearGradient>
          </Defs>
          <Rect width={88} height={118} rx={18} fill="url(#clip)" />
          <Path
            d="M37 33.500c0-2.300 2.500-3.800 4.500-2.600l16 9.600c2 1.200 2 4 0 5.200l-16 9.600c-2 1.200-4.500-.3-4.500-2.600z"
            fill={colors.white}
          />
        </Svg>
        <View style={styles.sound}>
          {bars.map(({ height, duration }) => (
            <Looping
              key={duration}
              isReturning
              duration={duration}
              y={calcWidth(height * 0.55)}
              style={[styles.bar, { height: calcWidth(height) }]}
            >
              {null}
            </Looping>
          ))}
        </View>
      </Looping>
      {stars.map(({ x, y, r, color, duration }) => (
        <Looping
          key={color}
          isReturning
          duration={duration}
          opacity={0.25}
          y={calcWidth(-5)}
          style={[styles.star, { left: calcWidth(x - r), top: calcWidth(y - r) }]}
        >
          <Svg
            width={calcWidth(2 * r)}
            height={calcWidth(2 * r)}
            viewBox={`${-r} ${-r} ${2 * r} ${2 * r}`}
          >
            <Path d={star(r)} fill={color} />
          </Svg>
        </Looping>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  scene: { width: calcWidth(SIZE), height: calcWidth(SIZE) },
  ground: {
    ...StyleSheet.absoluteFill,
    margin: calcWidth(14),
    borderRadius: calcWidth(SIZE / 2),
    backgroundColor: colors.lightBlue,
  },
  // A drawing: its places are the same in every direction of text.
  clip: {
    position: 'absolute',
    left: calcWidth(56),
    top: calcWidth(42),
    width: calcWidth(88),
    height: calcWidth(118),
  },
  sound: {
    position: 'absolute',
    bottom: calcWidth(14),
    left: calcWidth(14),
    right: calcWidth(14),
    height: calcWidth(30),
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    overflow: 'hidden',
  },
  bar: { width: calcWidth(5), borderRadius: calcWidth(2.5), backgroundColor: colors.white },
  star: { position: 'absolute' },
});
