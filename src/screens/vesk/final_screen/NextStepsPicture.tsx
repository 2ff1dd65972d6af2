import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** A vesk on its way to learners, and what comes back from them. */
export function NextStepsPicture() {
  // Several may stand on one page.
  const id = useId();
  return (
    <Svg width={calcWidth(154)} height={calcWidth(76)} viewBox="0 0 154 76">
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          <Stop stopColor={colors.backgroundPurple} />
          <Stop offset={1} stopColor={colors.primaryBlue} />
        </LinearGradient>
      </Defs>
      <Rect x={24} y={6} width={42} height={60} rx={9} fill={`url(#${id})`} />
      <Path
        d="M40 27.500c0-1.600 1.700-2.500 3-1.700l11 6.900c1.200.8 1.200 2.600 0 3.400l-11 6.900c-1.300.8-3-.1-3-1.700z"
        fill={colors.white}
      />
      <Path
        d="M72 38C80 26 88 48 96 35"
        fill="none"
        stroke={colors.lightGray2}
        strokeDasharray="4 4"
        strokeLinecap="round"
        strokeWidth={2}
      />
      {learners.map(({ x, y, color }) => (
        <Path
          key={color}
          d={`M${x - 11} ${y + 19}c0-7 5-11 11-11s11 4 11 11z`}
          fill={color}
          strokeLinejoin="round"
        />
      ))}
      {learners.map(({ x, y, color }) => (
        <Circle key={color} cx={x} cy={y} r={6.5} fill={color} />
      ))}
    </Svg>
  );
}

const learners = [
  { x: 108, y: 20, color: colors.buttonPink },
  { x: 134, y: 28, color: colors.orangeChoose },
  { x: 118, y: 48, color: colors.blueChoose },
];
