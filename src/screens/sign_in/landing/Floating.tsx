import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Easing, StyleSheet } from 'react-native';
import type { FloatingProps } from './floatingProps';

/** Moves slowly up and down, for those who don't mind motion. */
export function Floating({ children, distance, duration }: FloatingProps) {
  const [height] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const easing = Easing.inOut(Easing.sin);
    const moveTo = (toValue: number) =>
      Animated.timing(height, { toValue, duration, easing, useNativeDriver: true });
    const floating = Animated.loop(Animated.sequence([moveTo(-distance), moveTo(0)]));
    let isShown = true;
    void AccessibilityInfo.isReduceMotionEnabled().then(isReduced => {
      if (isShown && !isReduced) floating.start();
    });
    return () => {
      isShown = false;
      floating.stop();
    };
  }, [height, distance, duration]);

  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateY: height }] }]}>
      {children}
    </Animated.View>
  );
}
