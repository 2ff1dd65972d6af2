import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FloatingProps } from './floatingProps';

/** Moves slowly up and down, for those who don't mind motion. */
export function Floating({ children, distance, duration }: FloatingProps) {
  const float = useCallback(
    (view: unknown) => {
      if (!view || matchMedia('(prefers-reduced-motion: reduce)').matches) return;
      const animation = (view as HTMLElement).animate(
        [{ transform: 'none' }, { transform: `translateY(${-distance}px)` }],
        { duration, easing: 'ease-in-out', direction: 'alternate', iterations: Infinity },
      );
      return () => animation.cancel();
    },
    [distance, duration],
  );
  return (
    <View ref={float} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}
