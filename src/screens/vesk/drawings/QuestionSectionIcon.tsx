import { Circle, Path } from 'react-native-svg';
import { GradientIcon, type SectionIconProps } from '@/ui/brand/GradientIcon';

/** A speech bubble that asks. */
export const QuestionSectionIcon = (props: SectionIconProps) => (
  <GradientIcon gradient={['#FE00C1', '#FF3C27']} {...props}>
    {paint => (
      <>
        <Path
          d="M20 4a15.5 15.5 0 1 1-8.2 28.7L4.6 35.4l2.5-7A15.5 15.5 0 0 1 20 4z"
          stroke={paint}
          strokeWidth={2.6}
          strokeLinejoin="round"
        />
        <Path
          d="M15.8 15.9a4.3 4.3 0 1 1 6.3 3.8c-1.5.8-2.1 1.6-2.1 3.2"
          stroke={paint}
          strokeWidth={2.6}
          strokeLinecap="round"
        />
        <Circle cx={20} cy={27.4} r={1.8} fill={paint} />
      </>
    )}
  </GradientIcon>
);
