import Svg, { Path, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

/** The arrow at the end of a list's line. */
export function ChevronRightIcon(props: SvgProps) {
  return (
    <Svg width={7} height={13} viewBox="0 0 7 13" fill="none" {...props}>
      <Path
        d="M1 1.2 5.8 6.5 1 11.8"
        stroke={colors.primaryBlue}
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
