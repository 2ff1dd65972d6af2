import Svg, { Path, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';
import { starsPath } from './starsPath';

/** The stars behind what has just been created. */
export function BgMagicIcon(props: SvgProps) {
  return (
    <Svg viewBox="0 0 377 423" {...props}>
      <Path d={starsPath} fill={colors.primaryBlue} />
    </Svg>
  );
}
