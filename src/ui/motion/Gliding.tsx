import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { moving } from '@/platform/motion/reducedMotion';
import type { GlidingProps } from './glidingProps';

/** A view that moves to its place from wherever it is on its way. */
export function Gliding({
  x = 0,
  y = 0,
  turn = 0,
  isGone = false,
  duration,
  style,
  ...props
}: GlidingProps) {
  const transform = [
    { translateX: useGliding(x, duration) },
    { translateY: useGliding(y, duration) },
    {
      rotate: useGliding(turn, duration).interpolate({
        inputRange: [0, 360],
        outputRange: ['0deg', '360deg'],
      }),
    },
  ];
  return (
    <Animated.View
      accessibilityElementsHidden={isGone}
      importantForAccessibility={isGone ? 'no-hide-descendants' : 'auto'}
      pointerEvents={isGone ? 'none' : 'auto'}
      style={[style, { transform }]}
      {...props}
    />
  );
}

function useGliding(toValue: number, duration: number) {
  const [value] = useState(() => new Animated.Value(toValue));
  useEffect(() => {
    const run = Animated.timing(value, {
      toValue,
      duration: moving(duration),
      easing: Easing.linear,
      useNativeDriver: true,
    });
    run.start();
    return () => run.stop();
  }, [value, toValue, duration]);
  return value;
}
