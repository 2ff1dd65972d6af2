import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useScreenFocus } from '@/platform/lifecycle/useScreenFocus';
import { isMotionReduced } from '@/platform/motion/reducedMotion';
import type { LoopingProps } from './loopingProps';

/** Moves without end, for those who don't mind motion. */
export function Looping({
  children,
  x = 0,
  y = 0,
  opacity = 1,
  duration,
  isReturning = false,
  style,
}: LoopingProps) {
  const [way] = useState(() => new Animated.Value(0));
  const isInFront = useScreenFocus();

  useEffect(() => {
    // Under other screens it would still cost the battery.
    if (!isInFront || isMotionReduced()) return undefined;
    const easing = isReturning ? Easing.inOut(Easing.ease) : Easing.linear;
    const move = (toValue: number) =>
      Animated.timing(way, { toValue, duration, easing, useNativeDriver: true });
    const loop = Animated.loop(isReturning ? Animated.sequence([move(1), move(0)]) : move(1));
    loop.start();
    return () => loop.stop();
  }, [way, duration, isReturning, isInFront]);

  const between = (end: number, start = 0) =>
    way.interpolate({ inputRange: [0, 1], outputRange: [start, end] });
  const moving = {
    opacity: between(opacity, 1),
    transform: [{ translateX: between(x) }, { translateY: between(y) }],
  };
  return <Animated.View style={[style, moving]}>{children}</Animated.View>;
}
