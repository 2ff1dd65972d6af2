import { useEffect, useRef, type ComponentRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '@/platform/page/elementOf';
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
  const view = useRef<ComponentRef<typeof View>>(null);

  useEffect(() => {
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    const element = elementOf(view.current);
    const animation = element.animate(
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
    // Behind another screen it would still ask the browser for each frame. What is around it stands still.
    const sight = new IntersectionObserver(entries => {
      if (entries.at(-1)!.isIntersecting) animation.play();
      else animation.pause();
    });
    sight.observe(element.parentElement!);
    return () => {
      sight.disconnect();
      // One that runs on keeps its element in memory.
      animation.cancel();
    };
  }, [x, y, opacity, duration, isReturning]);

  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
