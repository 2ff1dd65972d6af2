import { useId } from 'react';
import {
  Circle,
  ClipPath,
  Defs,
  Ellipse,
  G,
  LinearGradient,
  Path,
  Rect,
  Stop,
} from 'react-native-svg';

const skin = '#c98a63';
const shadedSkin = '#b97a55';
const hair = '#2b1a14';
const wood = '#a85a34';

/** A barista who shows how to heat milk, 200 by 290. */
export function LessonVideo() {
  const id = useId();
  return (
    <G>
      <Defs>
        <ClipPath id={`${id}frame`}>
          <Rect width={200} height={290} rx={24} />
        </ClipPath>
        <LinearGradient id={`${id}wall`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#ffd3a0" />
          <Stop offset="1" stopColor="#ffb98a" />
        </LinearGradient>
      </Defs>
      <G clipPath={`url(#${id}frame)`}>
        <Rect width={200} height={290} fill={`url(#${id}wall)`} />
        <CoffeeBar />
        <Barista />
        <Counter />
      </G>
      <G fill="#fff">
        <Rect x={14} y={12} width={54} height={4} rx={2} />
        <Rect x={73} y={12} width={54} height={4} rx={2} opacity={0.6} />
        <Rect x={132} y={12} width={54} height={4} rx={2} opacity={0.6} />
        <Path d="M20 267.5v11l9-5.5z" stroke="#fff" strokeWidth={2} strokeLinejoin="round" />
        <Rect x={40} y={271} width={142} height={4} rx={2} opacity={0.4} />
        <Rect x={40} y={271} width={64} height={4} rx={2} />
        <Circle cx={104} cy={273} r={5} />
      </G>
    </G>
  );
}

const CoffeeBar = () => (
  <G>
    <Path d="M150 0v38" stroke="#7c3f22" strokeWidth={2} />
    <Circle cx={150} cy={60} r={34} fill="#fff3cf" opacity={0.4} />
    <Path d="M132 56a18 18 0 0 1 36 0z" fill="#e2604a" />
    <Path d="M145 56a5 5 0 0 0 10 0z" fill="#fff3cf" />
    <Rect x={14} y={88} width={62} height={5} rx={2.5} fill={wood} />
    <Rect x={20} y={68} width={12} height={20} rx={3} fill="#fff" />
    <Rect x={36} y={74} width={14} height={14} rx={4} fill="#0f8a7e" />
    <Rect x={54} y={64} width={11} height={24} rx={3} fill="#fff7ec" />
    <Rect x={54} y={72} width={11} height={8} fill="#e2604a" />
  </G>
);

const Barista = () => (
  <G>
    <Path d="M44 290c-2-66 8-94 34-103l22-7 22 7c26 9 36 37 34 103z" fill="#1253fa" />
    <Path d="M76 290v-76c0-6 4-10 10-10h28c6 0 10 4 10 10v76z" fill="#22345c" />
    <Path d="M86 206l-4-22M114 206l4-22" stroke="#22345c" strokeWidth={6} />
    <Path d="M88 158h24v22c0 7-5 11-12 11s-12-4-12-11z" fill={shadedSkin} />
    <Path d="M88 164c5 6 19 6 24 0v5c-6 7-18 7-24 0z" fill="#000" opacity={0.16} />
    <Path
      d="M88 94a12 11 0 1 1 24 0a12 11 0 1 1-24 0zM70 130c0-22 12-34 30-34s30 12 30 34v8H70z"
      fill={hair}
    />
    <Circle cx={71} cy={138} r={5.5} fill={shadedSkin} />
    <Circle cx={129} cy={138} r={5.5} fill={shadedSkin} />
    <Path d="M72 130c0-17 11-26 28-26s28 9 28 26v10c0 18-12 29-28 29s-28-11-28-29z" fill={skin} />
    <Path d="M71 134c0-21 11-33 29-33s29 12 29 33c-6-10-16-16-29-16s-23 6-29 16z" fill={hair} />
    <Path
      d="M83 131q5.5-3 11 0M106 131q5.5-3 11 0"
      stroke={hair}
      strokeWidth={2.2}
      strokeLinecap="round"
      fill="none"
    />
    <Circle cx={89} cy={138} r={2.6} fill="#26201d" />
    <Circle cx={111} cy={138} r={2.6} fill="#26201d" />
    <Path
      d="M92 153q8 7.5 16 0z"
      fill="#fff"
      stroke="#8f3b30"
      strokeWidth={1.7}
      strokeLinejoin="round"
    />
    <Circle cx={82} cy={148} r={4.5} fill="#e8604a" opacity={0.25} />
    <Circle cx={118} cy={148} r={4.5} fill="#e8604a" opacity={0.25} />
  </G>
);

const Counter = () => (
  <G>
    <Rect y={256} width={200} height={34} fill="#8a4526" />
    <Rect y={254} width={200} height={5} fill={wood} />
    <Path
      d="M58 212c-7 16-6 30 10 31"
      stroke="#0f47d8"
      strokeWidth={19}
      strokeLinecap="round"
      fill="none"
    />
    <Circle cx={72} cy={243} r={9} fill={skin} />
    <Path d="M76 224h26l6 8-5 1-2 21a4 4 0 0 1-4 4H80a4 4 0 0 1-4-4z" fill="#dfe6ee" />
    <Path d="M76 224h26l6 8-5 1H76z" fill="#f5f8fb" />
    <Path d="M122 236h36v6c0 10-8 15-18 15s-18-5-18-15z" fill="#fff" />
    <Path d="M158 239c8 0 8 11-2 11" stroke="#fff" strokeWidth={4} fill="none" />
    <Ellipse cx={140} cy={236} rx={18} ry={4} fill="#b06a3c" />
    <Path
      d="M134 228c-4-6 4-8 0-14M144 228c-4-6 4-8 0-14"
      stroke="#fff"
      strokeWidth={2.5}
      strokeLinecap="round"
      opacity={0.85}
      fill="none"
    />
  </G>
);
