import Clapperboard from 'lucide-react-native/icons/clapperboard';
import Music from 'lucide-react-native/icons/music';
import PencilLine from 'lucide-react-native/icons/pencil-line';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';
import { Looping } from '@/ui/looping/Looping';

const WAVE = { length: 160, height: 56 };
/** Wider than any box that shows them, and one wave more. */
const WAVES = 6;

const wavePath = [
  `M0 ${WAVE.height}V18`,
  ...Array.from({ length: WAVES }, () => 'c40 0 40-16 80-16s40 16 80 16'),
  `V${WAVE.height}Z`,
].join('');

const waves = [
  { color: colors.backgroundPurple, opacity: 0.5, bottom: 0, duration: 5000 },
  { color: colors.lightPrimaryBlue, opacity: 0.5, bottom: -10, duration: 3300 },
  { color: colors.primaryBlue, opacity: 0.7, bottom: -20, duration: 4100 },
];

const icons = [
  { Icon: Music, start: '14%', duration: 1500 },
  { Icon: Clapperboard, start: '43%', duration: 1900 },
  { Icon: PencilLine, start: '72%', duration: 1700 },
] as const;

/** What a lesson is made of, afloat. */
export const IntroProcessingAnimation = () => (
  <View aria-hidden style={styles.sea}>
    {waves.map(({ color, opacity, bottom, duration }) => (
      <Looping key={color} duration={duration} style={[styles.wave, { bottom }]} x={-WAVE.length}>
        <Svg opacity={opacity} width={WAVE.length * WAVES} height={WAVE.height}>
          <Path d={wavePath} fill={color} />
        </Svg>
      </Looping>
    ))}
    {icons.map(({ Icon, start, duration }) => (
      <Looping key={start} isReturning duration={duration} style={[styles.icon, { start }]} y={8}>
        <Icon color={colors.white} size={22} strokeWidth={1.75} />
      </Looping>
    ))}
  </View>
);

const styles = StyleSheet.create({
  sea: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  // The waves run to one side, whatever way the text runs.
  wave: { position: 'absolute', left: 0, height: WAVE.height },
  icon: { position: 'absolute', bottom: WAVE.height },
});
