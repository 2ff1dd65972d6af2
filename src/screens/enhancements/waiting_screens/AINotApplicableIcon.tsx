import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** A small fellow with one eye who doesn't know either. */
export function AINotApplicableIcon() {
  const body = useId();
  return (
    <Svg width={calcWidth(96)} height={calcWidth(61)} viewBox="0 0 69 44" fill="none">
      <Defs>
        <LinearGradient id={body} x1="20" y1="4" x2="50" y2="44" gradientUnits="userSpaceOnUse">
          <Stop stopColor={colors.primaryBlue} />
          <Stop offset={1} stopColor={colors.purpleChoose} />
        </LinearGradient>
      </Defs>
      <Path
        d="M20 30C10 30 6 24 5 15M49 30c10 0 14-6 15-15"
        stroke={`url(#${body})`}
        strokeWidth={5}
        strokeLinecap="round"
      />
      <Path d="M17 44V21a17.5 17.5 0 0 1 35 0v23z" fill={`url(#${body})`} />
      <Circle cx={34.5} cy={20} r={8.5} fill={colors.white} />
      <Circle cx={36.5} cy={18} r={4} fill={colors.darkPrimary} />
      <Path
        d="M30 35.5c2.5-2 6.500-2 9 0"
        stroke={colors.white}
        strokeWidth={2}
        strokeLinecap="round"
      />
    </Svg>
  );
}
