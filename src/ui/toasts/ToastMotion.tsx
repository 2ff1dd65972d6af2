import { useEffect } from 'react';
import { Animated, useAnimatedValue } from 'react-native';
import { moving } from '@/platform/motion/reducedMotion';
import { LEAVING_MS } from './toastList';
import type { ToastMotionProps } from './ToastMotionProps';

/** Lets a toast come down from the top edge and go back. */
export function ToastMotion({ isLeaving, children }: ToastMotionProps) {
  const way = useAnimatedValue(0);
  useEffect(() => {
    Animated.timing(way, {
      toValue: isLeaving ? 0 : 1,
      duration: moving(LEAVING_MS),
      useNativeDriver: true,
    }).start();
  }, [way, isLeaving]);
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [-24, 0] });
  return (
    <Animated.View pointerEvents="box-none" style={{ opacity: way, transform: [{ translateY }] }}>
      {children}
    </Animated.View>
  );
}
