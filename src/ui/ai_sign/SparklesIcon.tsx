import Svg, { Path } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

/** A star of four points: its sides bend in towards the centre. */
const star = (x: number, y: number, size: number) => {
  const waist = size * 0.16;
  return [
    `M${x} ${y - size}`,
    `Q${x + waist} ${y - waist} ${x + size} ${y}`,
    `Q${x + waist} ${y + waist} ${x} ${y + size}`,
    `Q${x - waist} ${y + waist} ${x - size} ${y}`,
    `Q${x - waist} ${y - waist} ${x} ${y - size}Z`,
  ].join('');
};

const stars = star(10, 13, 10) + star(20.5, 5.5, 5.5) + star(21.5, 18.5, 4);

interface Props {
  width?: number;
  height?: number;
  color?: string;
}

export function SparklesIcon({ width = 26, height = 23, color = colors.primaryBlue }: Props) {
  return (
    <Svg width={width} height={height} viewBox="0 0 26 23">
      <Path d={stars} fill={color} />
    </Svg>
  );
}
