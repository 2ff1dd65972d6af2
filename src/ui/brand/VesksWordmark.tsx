import Svg, { Path, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

/** The product's name, as the page draws it while it loads. */
export function VesksWordmark(props: SvgProps) {
  return (
    <Svg viewBox="0 0 270 92" fill="none" {...props}>
      <Path
        d="M8 36l20 48 20-48M64 60h44a22 24 0 1 0-7 17M157 44c-4-5-9-8-16-8-9 0-15 5-15 12 0 16 32 8 32 24 0 7-7 12-16 12-8 0-14-3-18-9M177 8v76M207 36l-30 27M189 53l20 31M261 44c-4-5-9-8-16-8-9 0-15 5-15 12 0 16 32 8 32 24 0 7-7 12-16 12-8 0-14-3-18-9"
        stroke={colors.primaryBlue}
        strokeWidth={13}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
