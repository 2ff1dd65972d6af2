import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

/** Stands where photos will be. */
export const SearchPhotoIcon = () => (
  <Svg width={105} height={97} viewBox="0 0 105 97" fill="none">
    <Rect x={3} y={3} width={82} height={68} rx={12} stroke={colors.lightGray1} strokeWidth={6} />
    <Circle cx={27} cy={25} r={8} fill={colors.lightGray1} />
    <Path
      d="M4 60 27 40l16 13 14-15"
      stroke={colors.lightGray1}
      strokeWidth={6}
      strokeLinejoin="round"
    />
    <Circle cx={72} cy={60} r={21} fill={colors.white} stroke={colors.lightGray1} strokeWidth={6} />
    <Path d="m87 76 14 16" stroke={colors.lightGray1} strokeWidth={9} strokeLinecap="round" />
  </Svg>
);
