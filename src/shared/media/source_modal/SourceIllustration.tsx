import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** A film clapperboard in a circle. */
export function SourceIllustration() {
  const size = calcWidth(82);
  return (
    <Svg width={size} height={size} viewBox="0 0 82 82" fill="none">
      <Circle cx="41" cy="41" r="41" fill={colors.lightblue4} />
      <Rect x="20" y="37" width="42" height="26" rx="4" fill={colors.primaryBlue} />
      <Path
        d="M20.4 30.2 58.6 19a3 3 0 0 1 3.7 2l1 3.5a2 2 0 0 1-1.4 2.5L21 39z"
        fill={colors.text}
      />
      <Path
        d="m27 28.3 5.6 6.9M36.5 25.5l5.6 6.9M46 22.7l5.6 6.9"
        stroke={colors.white}
        strokeWidth="3"
      />
      <Path d="M37 44.5v11l9-5.5z" fill={colors.white} />
    </Svg>
  );
}
