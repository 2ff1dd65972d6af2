import Svg, { Path, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';
import { Mirrored } from '@/ui/widgets/Mirrored';

/** The arrow at the end of a list's line. */
export const ChevronRightIcon = (props: SvgProps) => (
  <Mirrored>
    <Svg width={7} height={13} viewBox="0 0 7 13" fill="none" {...props}>
      <Path
        d="M1 1.2 5.8 6.5 1 11.8"
        stroke={colors.primaryBlue}
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  </Mirrored>
);
