import { Circle, Path } from 'react-native-svg';
import { GradientIcon } from '@/ui/brand/GradientIcon';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

/** A small fellow with one eye who doesn't know either. */
export const AINotApplicableIcon = () => (
  <GradientIcon
    width={calcWidth(96)}
    height={calcWidth(61)}
    viewBox="0 0 69 44"
    gradient={[colors.primaryBlue, colors.purpleChoose]}
    line={[20, 4, 50, 44]}
  >
    {paint => (
      <>
        <Path
          d="M20 30C10 30 6 24 5 15M49 30c10 0 14-6 15-15"
          stroke={paint}
          strokeWidth={5}
          strokeLinecap="round"
        />
        <Path d="M17 44V21a17.5 17.5 0 0 1 35 0v23z" fill={paint} />
        <Circle cx={34.5} cy={20} r={8.5} fill={colors.white} />
        <Circle cx={36.5} cy={18} r={4} fill={colors.darkPrimary} />
        <Path
          d="M30 35.5c2.5-2 6.500-2 9 0"
          stroke={colors.white}
          strokeWidth={2}
          strokeLinecap="round"
        />
      </>
    )}
  </GradientIcon>
);
