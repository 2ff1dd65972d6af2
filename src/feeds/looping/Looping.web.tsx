import { useCallback } from 'react';
import { View } from 'react-native';
import type { LoopingProps } from './loopingProps';

/** Moves without end, for those who don't mind motion; the browser does it beside the page's work. */
export function Looping({
  children,
  x = 0,
  y = 0,
  opacity = 1,
  duration,
  isReturning,
  style,
}: LoopingProps) {
  const move = useCallback(
    (view: unknown) => {
      if (!view || matchMedia('(prefers-reduced-motion: reduce)').matches) return;
      const animation = (view as HTMLElement).animate(
        [
          { opacity: 1, transform: 'none' },
          { opacity, transform: `translate(${x}px, ${y}px)` },
        ],
        {
          duration,
          direction: isReturning ? 'alternate' : 'normal',
          easing: isReturning ? 'ease-in-out' : 'linear',
          iterations: Infinity,
        },
      );
      return () => animation.cancel();
    },
    [x, y, opacity, duration, isReturning],
  );
  return (
    <View ref={move} style={style}>
      {children}
    </View>
  );
}
