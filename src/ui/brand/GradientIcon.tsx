import { useId, type ReactNode } from 'react';
import Svg, { Defs, G, LinearGradient, Stop, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

export interface SectionIconProps extends SvgProps {
  /** The section is empty or can't be opened. */
  isGrey?: boolean;
}

interface Props extends Omit<SectionIconProps, 'children'> {
  /** Upper right to lower left. */
  gradient: readonly [from: string, to: string];
  /** Gets what the shapes are painted with. */
  children: (paint: string) => ReactNode;
}

/** A drawing of 40 by 40 in one gradient, in grey where `isGrey`. */
export function GradientIcon({ gradient: [from, to], isGrey = false, children, ...props }: Props) {
  // Gradients are found by their ids in the whole page.
  const id = useId();
  return (
    <Svg width={40} height={40} viewBox="0 0 40 40" fill="none" {...props}>
      <Defs>
        <LinearGradient id={id} x1={36} y1={4} x2={4} y2={36} gradientUnits="userSpaceOnUse">
          <Stop stopColor={from} />
          <Stop offset={1} stopColor={to} />
        </LinearGradient>
      </Defs>
      <G opacity={isGrey ? 0.6 : 1}>{children(isGrey ? colors.gray19 : `url(#${id})`)}</G>
    </Svg>
  );
}
