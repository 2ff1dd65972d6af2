import Svg, { Path, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

export const SelectedCheckIcon = (props: SvgProps) => (
  <Svg width={36} height={29} viewBox="0 0 36 29" {...props}>
    <Path
      d="M3 14.5l10.5 10.5L33 4"
      fill="none"
      stroke={colors.greenChoose}
      strokeWidth={5.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
