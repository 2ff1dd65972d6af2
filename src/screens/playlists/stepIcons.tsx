import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Rect, Stop, type SvgProps } from 'react-native-svg';
import { GradientIcon } from '@/ui/brand/GradientIcon';
import { colors } from '@/ui/theme/theme';

/** Three small phones, each with a play mark. */
export const SelectVesksIcon = (props: SvgProps) => (
  <GradientIcon gradient={[colors.purpleChoose, colors.backgroundPurple]} {...props}>
    {paint => (
      <>
        {[1, 14.5, 28].map(x => (
          <Rect key={x} x={x} y={10} width={11} height={20} rx={3} fill={paint} />
        ))}
        {[1, 14.5, 28].map(x => (
          <Path key={x} d={`M${x + 4} 17v6l4.4-3z`} fill={colors.white} />
        ))}
      </>
    )}
  </GradientIcon>
);

const bars = [
  { y: 5, from: colors.buttonPink, to: colors.redChoose },
  { y: 16, from: colors.greenChoose, to: colors.greenChoose },
  { y: 27, from: colors.blueChoose, to: colors.primaryBlue },
];

/** Three bars in an order. */
export function ArrangeIcon(props: SvgProps) {
  // Gradients are found by their ids in the whole page.
  const id = useId();
  return (
    <Svg width={40} height={40} viewBox="0 0 40 40" fill="none" {...props}>
      <Defs>
        {bars.map(({ y, from, to }) => (
          <LinearGradient key={y} id={`${id}${y}`} x1="0" y1="0" x2="1" y2="0">
            <Stop stopColor={from} />
            <Stop offset={1} stopColor={to} />
          </LinearGradient>
        ))}
      </Defs>
      {bars.map(({ y }) => (
        <Rect key={y} x={3} y={y} width={34} height={8} rx={4} fill={`url(#${id}${y})`} />
      ))}
    </Svg>
  );
}

/** An open box, and what leaves it. */
export const SharePlaylistIcon = (props: SvgProps) => (
  <GradientIcon gradient={[colors.blueChoose, colors.primaryBlue]} {...props}>
    {paint => (
      <>
        <Path
          d="M17 9h-7.5A4.5 4.5 0 0 0 5 13.5v17A4.5 4.5 0 0 0 9.5 35h17a4.5 4.5 0 0 0 4.5-4.5V26"
          stroke={paint}
          strokeWidth={3}
          strokeLinecap="round"
        />
        <Path
          d="M15 25c.5-8.5 6-12.5 17-12.5M26.5 5.5l7.5 7-7.5 7"
          stroke={paint}
          strokeWidth={3}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </>
    )}
  </GradientIcon>
);
