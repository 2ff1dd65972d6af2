import { Circle, Path, Rect } from 'react-native-svg';
import { GradientIcon, type SectionIconProps } from '@/ui/brand/GradientIcon';

/** A phone that plays a video. */
export const IntroSectionIcon = (props: SectionIconProps) => (
  <GradientIcon gradient={['#BC54BE', '#5802D5']} {...props}>
    {paint => (
      <>
        <Rect x={9} y={3} width={22} height={34} rx={5} stroke={paint} strokeWidth={2.6} />
        <Path d="M17.5 7.6h5" stroke={paint} strokeWidth={2} strokeLinecap="round" />
        <Circle cx={20} cy={31.8} r={1.9} fill={paint} />
        <Path
          d="M17.4 15.2v9l7.4-4.5z"
          fill={paint}
          stroke={paint}
          strokeWidth={1.8}
          strokeLinejoin="round"
        />
      </>
    )}
  </GradientIcon>
);
