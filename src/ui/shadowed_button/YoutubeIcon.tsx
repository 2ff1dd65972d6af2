import { useId } from 'react';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

interface Props {
  width?: number;
  height?: number;
}

export function YoutubeIcon({ width = 50, height = 52 }: Props) {
  // Two drawings on one page must not share a gradient: it goes with the first that leaves.
  const gradient = `youtube${useId().replace(/\W/g, '')}`;
  const fill = `url(#${gradient})`;
  return (
    <Svg width={width} height={height} viewBox="0 0 50 52">
      <Defs>
        <LinearGradient id={gradient} gradientUnits="userSpaceOnUse" x1="46" y1="9" x2="4" y2="43">
          <Stop offset="0" stopColor="#FE00C1" />
          <Stop offset="1" stopColor="#FF3C27" />
        </LinearGradient>
      </Defs>
      <Rect
        x="4"
        y="10"
        width="42"
        height="32"
        rx="10"
        fill="none"
        stroke={fill}
        strokeWidth="3.5"
      />
      <Path
        d="M21 20.5v11l9.5-5.5z"
        fill={fill}
        stroke={fill}
        strokeWidth="2.5"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
