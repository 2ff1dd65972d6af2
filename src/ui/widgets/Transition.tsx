import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { moving } from '@/platform/motion/reducedMotion';
import { MOST_GROWTH } from '@/ui/text/BaseText';
import type { TransitionProps, TransitionTextProps } from './transitionProps';

/** A view that moves from one of its states to another. */
export function Transition({ states, state, from, duration, style, ...props }: TransitionProps) {
  const eased = useEasedStyle(states, state, from, duration);
  return <Animated.View style={[style, eased]} {...props} />;
}

export function TransitionText({
  states,
  state,
  from,
  duration,
  style,
  ...props
}: TransitionTextProps) {
  const eased = useEasedStyle(states, state, from, duration);
  return <Animated.Text maxFontSizeMultiplier={MOST_GROWTH} style={[style, eased]} {...props} />;
}

function useEasedStyle(
  states: readonly Readonly<Record<string, string | number>>[],
  state: number,
  from = state,
  duration = 250,
) {
  const [position] = useState(() => new Animated.Value(from));
  useEffect(() => {
    const run = Animated.timing(position, {
      toValue: state,
      duration: moving(duration),
      useNativeDriver: false,
    });
    run.start();
    return () => run.stop();
  }, [position, state, duration]);

  const inputRange = states.map((_, index) => index);
  return Object.fromEntries(
    Object.keys(states[0]).map(property => [
      property,
      position.interpolate({
        inputRange,
        outputRange: states.map(style => style[property]) as number[] | string[],
      }),
    ]),
  );
}
