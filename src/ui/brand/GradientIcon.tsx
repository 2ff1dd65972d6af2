import { useId, type ReactNode } from 'react';
import Svg, { Defs, G, LinearGradient, Stop, type SvgProps } from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

export interface SectionIconProps extends SvgProps {
  /** The section is empty or can't be opened. */
  isGrey?: boolean;
}

interface Props extends Omit<SectionIconProps, 'children'> {
  gradient: readonly [from: string, to: string];
  /** From where to where it runs, in the units of the drawing: by itself from the upper right to the lower left. */
  line?: readonly [x1: number, y1: number, x2: number, y2: number];
  /** How wide the shapes' own lines are, round at their ends and corners. Without it they have none. */
  pen?: number;
  /** The shapes. A function gets what to fill them with. */
  children: ReactNode | ((paint: string) => ReactNode);
}

const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A drawing in one gradient, 40 by 40 unless told otherwise. */
export function GradientIcon({
  gradient: [from, to],
  line: [x1, y1, x2, y2] = [36, 4, 4, 36],
  pen,
  isGrey = false,
  children,
  ...props
}: Props) {
  // Gradients are found by their ids in the whole page.
  const id = useId();
  const paint = isGrey ? colors.gray19 : `url(#${id})`;
  return (
    <Svg width={40} height={40} viewBox="0 0 40 40" fill="none" {...props}>
      <Defs>
        <LinearGradient id={id} x1={x1} y1={y1} x2={x2} y2={y2} gradientUnits="userSpaceOnUse">
          <Stop stopColor={from} />
          <Stop offset={1} stopColor={to} />
        </LinearGradient>
      </Defs>
      <G opacity={isGrey ? 0.6 : 1} {...(pen && { ...round, stroke: paint, strokeWidth: pen })}>
        {typeof children === 'function' ? children(paint) : children}
      </G>
    </Svg>
  );
}
