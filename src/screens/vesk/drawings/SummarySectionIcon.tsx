import { Path, Rect } from 'react-native-svg';
import { GradientIcon, type SectionIconProps } from '@/ui/brand/GradientIcon';

/** A clipboard with a tick. */
export const SummarySectionIcon = (props: SectionIconProps) => (
  <GradientIcon gradient={['#FE9900', '#FE6700']} {...props}>
    {paint => (
      <>
        <Path
          d="M14 6.4h-2.5A4.5 4.5 0 0 0 7 10.9v21.6a4.5 4.5 0 0 0 4.5 4.5h17a4.5 4.5 0 0 0 4.5-4.5V10.9a4.5 4.5 0 0 0-4.5-4.5H26"
          stroke={paint}
          strokeWidth={2.6}
          strokeLinecap="round"
        />
        <Rect x={14} y={3} width={12} height={7} rx={2.6} stroke={paint} strokeWidth={2.6} />
        <Path
          d="M14 22.6l4.3 4.3 8-8.4"
          stroke={paint}
          strokeWidth={2.9}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </>
    )}
  </GradientIcon>
);
