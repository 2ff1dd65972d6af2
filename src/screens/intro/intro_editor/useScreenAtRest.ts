import { useEffect, useState } from 'react';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';

/** ms. A screen that came without a transition reports no end of one. */
const LONGEST_WAIT = 1000;

type End = 'transition' | 'timer';

function createEntrance() {
  let end!: (cause: End) => void;
  const over = new Promise<End>(resolve => {
    end = resolve;
  });
  return { end, over };
}

/** Answers what waits until the screen has slid in, and tells what ended the waiting. */
export function useScreenAtRest(navigation: VeskScreenNavigation) {
  const [{ end, over }] = useState(createEntrance);
  useEffect(() => {
    const timer = setTimeout(() => end('timer'), LONGEST_WAIT);
    // The first screen of a stack comes with its stack.
    const stops = [navigation, navigation.getParent<VeskScreenNavigation>()].map(moving =>
      moving?.addListener('transitionEnd', () => end('transition')),
    );
    return () => {
      clearTimeout(timer);
      stops.forEach(stop => stop?.());
    };
  }, [end, navigation]);
  return over;
}
