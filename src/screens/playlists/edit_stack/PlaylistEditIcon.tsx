import Svg, { Path, Rect, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

const cards = [
  { x: 1, y: 9, height: 21 },
  { x: 27, y: 9, height: 21 },
  { x: 12, y: 5, height: 29 },
];

/** Three video cards side by side. */
export const PlaylistEditIcon = (props: SvgProps) => (
  <Svg width={39} height={39} viewBox="0 0 39 39" fill="none" {...props}>
    {cards.map(({ x, y, height }) => (
      <Rect
        key={x}
        x={x}
        y={y}
        width={x === 12 ? 15 : 11}
        height={height}
        rx={3.5}
        fill={colors.primaryBlue}
        stroke={colors.white}
        strokeWidth={1.5}
      />
    ))}
    <Path d="M17.5 15.5v8l6-4zM4.5 17v5l3.5-2.5zM31 17v5l3.5-2.5z" fill={colors.white} />
  </Svg>
);
