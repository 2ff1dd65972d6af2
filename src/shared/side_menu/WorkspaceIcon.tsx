import { useId } from 'react';
import Svg, {
  Defs,
  Ellipse,
  G,
  LinearGradient,
  Mask,
  Path,
  Rect,
  Stop,
  type SvgProps,
} from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

/** A ringed planet: an organization without a logo. */
export function WorkspaceIcon(props: SvgProps) {
  // Gradients are found by their ids in the whole page.
  const id = useId();
  return (
    <Svg viewBox="0 0 33 31" fill="none" {...props}>
      <Defs>
        <LinearGradient id={id} x1={0} y1={31} x2={0} y2={0} gradientUnits="userSpaceOnUse">
          <Stop stopColor={colors.backgroundPurple} />
          <Stop offset={1} stopColor={colors.primaryBlue} />
        </LinearGradient>
        <Mask id={`${id}ring`} maskUnits="userSpaceOnUse" x={0} y={0} width={33} height={31}>
          <Rect width={33} height={31} fill="white" />
          <Path d="M2 15.5h29" stroke="black" strokeWidth={4.6} transform="rotate(-39 16.5 15.5)" />
        </Mask>
      </Defs>
      <G mask={`url(#${id}ring)`}>
        <Ellipse cx={16.5} cy={15.5} rx={9.6} ry={9.6} fill={`url(#${id})`} />
      </G>
      <Ellipse
        cx={16.5}
        cy={15.5}
        rx={15}
        ry={4.2}
        stroke={`url(#${id})`}
        strokeWidth={1.8}
        transform="rotate(-39 16.5 15.5)"
      />
    </Svg>
  );
}
