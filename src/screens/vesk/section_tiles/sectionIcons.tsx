import { Circle, Path, Rect } from 'react-native-svg';
import { GradientIcon, type SectionIconProps } from '@/ui/brand/GradientIcon';

/** A phone that plays a video. */
export const IntroSectionIcon = (props: SectionIconProps) => (
  <GradientIcon gradient={['#BC54BE', '#5802D5']} pen={2.6} {...props}>
    {paint => (
      <>
        <Rect x={9} y={3} width={22} height={34} rx={5} />
        <Path d="M17.5 7.6h5" strokeWidth={2} />
        <Circle cx={20} cy={31.8} r={1.9} fill={paint} stroke="none" />
        <Path d="M17.4 15.2v9l7.4-4.5z" fill={paint} strokeWidth={1.8} />
      </>
    )}
  </GradientIcon>
);

/** A speech bubble that asks. */
export const QuestionSectionIcon = (props: SectionIconProps) => (
  <GradientIcon gradient={['#FE00C1', '#FF3C27']} pen={2.6} {...props}>
    {paint => (
      <>
        <Path d="M20 4a15.5 15.5 0 1 1-8.2 28.7L4.6 35.4l2.5-7A15.5 15.5 0 0 1 20 4z" />
        <Path d="M15.8 15.9a4.3 4.3 0 1 1 6.3 3.8c-1.5.8-2.1 1.6-2.1 3.2" />
        <Circle cx={20} cy={27.4} r={1.8} fill={paint} stroke="none" />
      </>
    )}
  </GradientIcon>
);

/** A clipboard with a tick. */
export const SummarySectionIcon = (props: SectionIconProps) => (
  <GradientIcon gradient={['#FE9900', '#FE6700']} pen={2.6} {...props}>
    <Path d="M14 6.4h-2.5A4.5 4.5 0 0 0 7 10.9v21.6a4.5 4.5 0 0 0 4.5 4.5h17a4.5 4.5 0 0 0 4.5-4.5V10.9a4.5 4.5 0 0 0-4.5-4.5H26" />
    <Rect x={14} y={3} width={12} height={7} rx={2.6} />
    <Path d="M14 22.6l4.3 4.3 8-8.4" strokeWidth={2.9} />
  </GradientIcon>
);
