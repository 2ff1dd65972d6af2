import Svg, { Path, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';
import { wordmarkPath } from './wordmarkPath';

/** The product's name, as the page draws it while it loads. */
export function VesksWordmark(props: SvgProps) {
  return (
    <Svg viewBox="0 0 270 92" fill="none" {...props}>
      <Path
        d={wordmarkPath}
        stroke={colors.primaryBlue}
        strokeWidth={13}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
