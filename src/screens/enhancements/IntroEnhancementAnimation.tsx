import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Looping } from '@/ui/looping/Looping';
import { colors } from '@/ui/theme/theme';

/** Shares of the screen, sizes in points, ms. */
const stars = [
  { start: '14%', top: '22%', size: 34, duration: 620 },
  { start: '70%', top: '16%', size: 46, duration: 780 },
  { start: '42%', top: '34%', size: 26, duration: 540 },
  { start: '82%', top: '44%', size: 30, duration: 700 },
  { start: '8%', top: '56%', size: 42, duration: 830 },
  { start: '54%', top: '62%', size: 36, duration: 660 },
] as const;

const STAR = 'M12 0Q14 10 24 12Q14 14 12 24Q10 14 0 12Q10 10 12 0Z';

/** A sparkle over the whole picture; whoever shows it takes it away again. */
export const IntroEnhancementAnimation = () => (
  <View aria-hidden style={styles.sky}>
    {stars.map(({ size, duration, ...place }) => (
      <Looping
        key={duration}
        isReturning
        duration={duration}
        opacity={0}
        y={-18}
        style={[styles.star, place]}
      >
        <Svg width={size} height={size} viewBox="0 0 24 24">
          <Path d={STAR} fill={colors.white} />
        </Svg>
      </Looping>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // About as wide as an upright film on a large screen.
  sky: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    alignSelf: 'center',
    width: '100%',
    maxWidth: 420,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  star: { position: 'absolute' },
});
