import { useId } from 'react';
import Svg, { Circle, Defs, G, LinearGradient, Path, Stop, type SvgProps } from 'react-native-svg';
import { GradientIcon } from '@/ui/brand/GradientIcon';

/** An eye: how often it was watched. */
export const WatchedCounterIcon = (props: Omit<SvgProps, 'children'>) => (
  <GradientIcon
    width={16}
    height={10}
    viewBox="0 0 16 10"
    gradient={['#664FF9', '#1253FA']}
    line={[0, 10, 0, 0]}
    {...props}
  >
    {paint => (
      <>
        <Path
          d="M.6 5C2.5 2.1 5 .6 8 .6S13.5 2.1 15.4 5C13.5 7.9 11 9.4 8 9.4S2.5 7.9.6 5Z"
          stroke={paint}
        />
        <Circle cx={8} cy={5} r={2.1} stroke={paint} />
      </>
    )}
  </GradientIcon>
);

/** A question in a bubble: answers, or how many of them were right. */
export const AnswersCounterIcon = (props: SvgProps) => (
  <Svg width={17} height={17} viewBox="0 0 17 17" fill="none" {...props}>
    <G stroke="#FF3C27" strokeWidth={1.2} strokeLinecap="round" strokeLinejoin="round">
      <Path d="M8.5 1.6a6.9 6.4 0 1 1-3 12.2l-3.3 1.5.9-3.3A6.9 6.4 0 0 1 8.5 1.6Z" />
      <Path d="M6.6 6.3c.1-1.1.9-1.8 2-1.8s1.9.7 1.9 1.7c0 1.3-1.9 1.4-1.9 2.9" />
    </G>
    <Circle cx={8.6} cy={11.2} r={0.8} fill="#FF3C27" />
  </Svg>
);

const BUBBLE = 'M5.5.8a4.7 4.1 0 1 1-1.7 7.9L1.3 10l.5-2.6A4.7 4.1 0 0 1 5.5.8Z';

const bubbles = [
  { colors: ['#664FF9', '#1253FA'], place: undefined },
  { colors: ['#17C868', '#62BD00'], place: 'translate(6.5 9)' },
  // This one speaks from the other side.
  { colors: ['#FE00C1', '#FF3C27'], place: 'translate(24 0) scale(-1 1)' },
] as const;

/** Three bubbles in a talk. */
export function CommentsCounterIcon(props: SvgProps) {
  // Gradients are found by their ids in the whole page.
  const id = useId();
  return (
    <Svg width={24} height={20} viewBox="0 0 24 20" {...props}>
      <Defs>
        {bubbles.map(({ colors: [from, to] }) => (
          <LinearGradient key={from} id={id + from.slice(1)} x1={0} y1={1} x2={0} y2={0}>
            <Stop stopColor={from} />
            <Stop offset={1} stopColor={to} />
          </LinearGradient>
        ))}
      </Defs>
      {bubbles.map(({ colors: [from], place }) => (
        <Path key={from} d={BUBBLE} fill={`url(#${id}${from.slice(1)})`} transform={place} />
      ))}
    </Svg>
  );
}
