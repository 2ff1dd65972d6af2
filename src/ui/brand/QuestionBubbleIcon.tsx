import { useId } from 'react';
import Svg, { Circle, Defs, LinearGradient, Path, Stop, type SvgProps } from 'react-native-svg';

/** A question that somebody answers. */
export function QuestionBubbleIcon(props: SvgProps) {
  // Several on one screen would take each other's colours.
  const gradient = useId();
  const color = `url(#${gradient})`;
  return (
    <Svg width={39} height={39} viewBox="0 0 39 39" fill="none" {...props}>
      <Defs>
        <LinearGradient id={gradient} x1="0" y1="0" x2="1" y2="1">
          <Stop stopColor="#d6249f" />
          <Stop offset={1} stopColor="#fd5949" />
        </LinearGradient>
      </Defs>
      <Path
        d="M19.5 3C10 3 2.5 9.6 2.5 17.8c0 4.6 2.4 8.7 6.1 11.4L7.2 36l7.7-4c1.5.4 3 .6 4.6.6 9.5 0 17-6.6 17-14.8S29 3 19.5 3Z"
        stroke={color}
        strokeWidth={2.6}
        strokeLinejoin="round"
      />
      <Path
        d="M15 14.4a4.6 4.6 0 1 1 6.9 4c-1.6.9-2.4 1.7-2.4 3.3"
        stroke={color}
        strokeWidth={2.6}
        strokeLinecap="round"
      />
      <Circle cx={19.5} cy={26.2} r={1.7} fill={color} />
    </Svg>
  );
}
