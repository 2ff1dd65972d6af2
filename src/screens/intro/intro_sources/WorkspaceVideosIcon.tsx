import { useId } from 'react';
import Svg, { Defs, G, LinearGradient, Path, Rect, Stop, type SvgProps } from 'react-native-svg';

const frames = [
  { x: 1, turn: -12, from: '#FE9900', to: '#FE6700' },
  { x: 13, turn: -4, from: '#FE00C1', to: '#FF3C27' },
  { x: 25, turn: 4, from: '#BC54BE', to: '#5802D5' },
  { x: 37, turn: 12, from: '#62BD00', to: '#17C868' },
];

/** A fan of videos. */
export function WorkspaceVideosIcon(props: SvgProps) {
  const id = useId();
  return (
    <Svg width={51} height={53} viewBox="0 0 51 53" fill="none" {...props}>
      <Defs>
        {frames.map(({ x, from, to }) => (
          <LinearGradient key={x} id={`${id}${x}`} x1={1} y1={0} x2={0} y2={1}>
            <Stop stopColor={from} />
            <Stop offset={1} stopColor={to} />
          </LinearGradient>
        ))}
      </Defs>
      {frames.map(({ x, turn }) => (
        <G key={x} transform={`rotate(${turn} ${x + 6.5} 26)`}>
          <Rect
            x={x}
            y={14}
            width={13}
            height={24}
            rx={3}
            stroke={`url(#${id}${x})`}
            strokeWidth={1.8}
          />
          <Path d={`M${x + 4.8} 23v6l4.6-3z`} fill={`url(#${id}${x})`} />
        </G>
      ))}
    </Svg>
  );
}
