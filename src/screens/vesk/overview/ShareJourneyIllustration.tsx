import { useId } from 'react';
import Svg, {
  Circle,
  Defs,
  G,
  LinearGradient,
  Path,
  Rect,
  Stop,
  type SvgProps,
} from 'react-native-svg';
import { colors } from '@/ui/theme/theme';

const bubble = 'M3 0h18a3 3 0 0 1 3 3v10a3 3 0 0 1-3 3H11l-5 5v-5H3a3 3 0 0 1-3-3V3a3 3 0 0 1 3-3z';
const dots = [7, 12, 17];

/** A vesk on its way: sent off, talked about, counted. */
export function ShareJourneyIllustration(props: SvgProps) {
  const id = useId();
  const gradient = (name: string, from: string, to: string) => (
    <LinearGradient id={`${id}${name}`} x1={0} y1={0} x2={1} y2={1}>
      <Stop stopColor={from} />
      <Stop offset={1} stopColor={to} />
    </LinearGradient>
  );
  return (
    <Svg width={221} height={85} viewBox="0 0 221 85" fill="none" {...props}>
      <Defs>
        {gradient('blue', '#BC54BE', '#1253FA')}
        {gradient('green', '#62BD00', '#17C868')}
        {gradient('red', '#FE00C1', '#FF3C27')}
        {gradient('chart', '#21D4FD', '#1253FA')}
      </Defs>
      <Path
        d="M26 60c22 16 40-2 52-14s30-20 46-4 26 22 44 10"
        stroke={colors.lightGray35}
        strokeWidth={2}
        strokeDasharray="4 4"
      />
      <Path d="M5 38l22 9-9.5 3.6L14 60z" fill={colors.lightGray35} />
      {[
        { name: 'blue', at: 'translate(48 22)' },
        { name: 'green', at: 'translate(92 8)' },
        { name: 'red', at: 'translate(152 16) scale(-1 1)' },
      ].map(({ name, at }) => (
        <G key={name} transform={at}>
          <Path d={bubble} fill={`url(#${id}${name})`} />
          {dots.map(x => (
            <Circle key={x} cx={x} cy={8} r={1.5} fill={colors.white} />
          ))}
        </G>
      ))}
      {[
        { x: 174, height: 18 },
        { x: 187, height: 32 },
        { x: 200, height: 46 },
      ].map(({ x, height }) => (
        <Rect
          key={x}
          x={x}
          y={70 - height}
          width={9}
          height={height}
          rx={2.5}
          fill={`url(#${id}chart)`}
        />
      ))}
    </Svg>
  );
}
