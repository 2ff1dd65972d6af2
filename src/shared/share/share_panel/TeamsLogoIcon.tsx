import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

interface Props {
  width: number;
  height?: number;
  fill?: string;
}

/** Two people and a board with a T. */
export const TeamsLogoIcon = ({ width, height = width, fill = colors.primaryBlue }: Props) => (
  <Svg width={width} height={height} viewBox="0 0 32 32">
    <Circle cx={18} cy={6} r={4.5} fill={fill} />
    <Circle cx={27} cy={8} r={3} fill={fill} />
    <Path d="M24 13h7v8a5 5 0 0 1-7 4.5Z" fill={fill} />
    <Path d="M12 12h12v10a8 8 0 0 1-12 6.5Z" fill={fill} />
    <Rect x={1} y={9} width={16} height={16} rx={2} fill={fill} stroke={colors.white} />
    <Path d="M5 13.5h8M9 13.5v8" stroke={colors.white} strokeWidth={2.2} />
  </Svg>
);
