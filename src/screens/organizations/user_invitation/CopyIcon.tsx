import Svg, { Path, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

/** A sheet with a folded corner before another one. */
export const CopyIcon = (props: SvgProps) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" {...props} fill={colors.primaryBlue}>
    <Path d="M5 2.5h10.2a1 1 0 1 1 0 2H6v12.2a1 1 0 1 1-2 0V3.5a1 1 0 0 1 1-1Z" />
    <Path
      fillRule="evenodd"
      d="M9.5 6.5H19a1.5 1.5 0 0 1 1.5 1.5v8.6a1 1 0 0 1-.3.7l-4 4a1 1 0 0 1-.7.3h-6A1.5 1.5 0 0 1 8 20.1V8a1.5 1.5 0 0 1 1.5-1.5Zm.5 2v11.1h4.5v-3.1c0-.6.4-1 1-1h3v-7Z"
    />
  </Svg>
);
