import Svg, { Circle, Path, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

/** The face of the large play button. */
export const PlayCircleIcon = (props: SvgProps) => (
  <Svg width={49} height={49} viewBox="0 0 49 49" fill="none" {...props}>
    <Circle cx={24.5} cy={24.5} r={23} fill={colors.white} fillOpacity={0.3} />
    <Circle cx={24.5} cy={24.5} r={23} stroke={colors.white} strokeWidth={3} />
    <Path
      d="M20 16.6v15.8c0 1 1 1.6 1.9 1.1l13-7.9c.8-.5.8-1.7 0-2.2l-13-7.9c-.8-.5-1.9.1-1.9 1.1Z"
      fill={colors.white}
    />
  </Svg>
);
