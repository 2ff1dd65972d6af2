import Svg, { Path, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

// x, y, outer radius, turn in degrees; on an area of 377 by 423.
const STARS = [
  [60, 48, 22, 0],
  [188, 30, 12, 12],
  [318, 62, 30, -8],
  [112, 128, 14, 20],
  [250, 140, 18, 5],
  [30, 206, 16, -14],
  [340, 196, 12, 10],
  [176, 222, 10, 0],
  [82, 300, 28, 8],
  [300, 300, 20, -12],
  [198, 352, 15, 15],
  [44, 392, 12, -6],
] as const;

const star = ([x, y, radius, turn]: (typeof STARS)[number]) => {
  const points = Array.from({ length: 10 }, (_, index) => {
    const angle = ((index * 36 + turn - 90) * Math.PI) / 180;
    const reach = index % 2 === 0 ? radius : radius * 0.42;
    return `${(x + reach * Math.cos(angle)).toFixed(1)} ${(y + reach * Math.sin(angle)).toFixed(1)}`;
  });
  return `M${points.join('L')}z`;
};

const path = STARS.map(star).join('');

/** The stars behind what has just been created. */
export function BgMagicIcon(props: SvgProps) {
  return (
    <Svg viewBox="0 0 377 423" {...props}>
      <Path d={path} fill={colors.primaryBlue} />
    </Svg>
  );
}
