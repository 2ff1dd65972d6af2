import Clapperboard from 'lucide-react-native/icons/clapperboard';
import Music from 'lucide-react-native/icons/music';
import PencilLine from 'lucide-react-native/icons/pencil-line';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';
import { Looping } from '../looping/Looping';

const WAVE = { length: 160, height: 48 };
/** Wider than any box that shows them, and one wave more. */
const WAVES = 6;

const wavePath = [
  `M0 ${WAVE.height}V18`,
  ...Array.from({ length: WAVES }, () => 'c40 0 40-16 80-16s40 16 80 16'),
  `V${WAVE.height}Z`,
].join('');

const waves = [
  { color: colors.lightPrimaryBlue, opacity: 0.55, bottom: 0, x: -WAVE.length, duration: 5000 },
  { color: colors.backgroundPurple, opacity: 0.55, bottom: -8, x: -WAVE.length, duration: 3300 },
  { color: colors.primaryBlue, opacity: 0.75, bottom: -16, x: -WAVE.length, duration: 4100 },
];

const icons = [
  { Icon: Music, start: '12%', top: '24%', duration: 1500 },
  { Icon: Clapperboard, start: '42%', top: '8%', duration: 1900 },
  { Icon: PencilLine, start: '72%', top: '28%', duration: 1700 },
] as const;

/** Signs of a lesson, afloat. */
export const IntroProcessingAnimation = () => (
  <View style={styles.sea}>
    {icons.map(({ Icon, duration, ...place }) => (
      <Looping key={duration} isReturning y={8} duration={duration} style={[styles.icon, place]}>
        <Icon color={colors.white} size={22} strokeWidth={1.75} />
      </Looping>
    ))}
    {waves.map(({ color, opacity, bottom, ...motion }) => (
      <Looping key={color} {...motion} style={[styles.wave, { bottom }]}>
        <Svg opacity={opacity} width={WAVE.length * WAVES} height={WAVE.height}>
          <Path d={wavePath} fill={color} />
        </Svg>
      </Looping>
    ))}
  </View>
);

const styles = StyleSheet.create({
  sea: { flex: 1, width: '100%', overflow: 'hidden' },
  icon: { position: 'absolute' },
  // The waves run to one side, whatever way the text runs.
  wave: { position: 'absolute', left: 0, height: WAVE.height },
});
