import { useId } from 'react';
import { Circle, Defs, G, LinearGradient, Path, Rect, Stop, type GProps } from 'react-native-svg';

/** The app's sign as part of a drawing, 240 by 240. */
export function VesksEmblem(props: GProps) {
  const id = useId();
  return (
    <G {...props}>
      <Defs>
        <LinearGradient id={id} x1={0} y1={240} x2={240} y2={0} gradientUnits="userSpaceOnUse">
          <Stop stopColor="#664FF9" />
          <Stop offset={1} stopColor="#1253FA" />
        </LinearGradient>
      </Defs>
      <Rect width={240} height={240} rx={58} fill={`url(#${id})`} />
      <Path
        d="M62 72l44 96a16 16 0 0 0 28 0l22-48"
        fill="none"
        stroke="#fff"
        strokeWidth={24}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle cx={172} cy={78} r={17} fill="#ffd166" />
    </G>
  );
}
