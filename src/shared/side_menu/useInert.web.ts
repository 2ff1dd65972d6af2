import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/**
 * Takes a part of the page away from the mouse, the keyboard and screen readers while something
 * lies over it. Call it after `useFocusInside`, which remembers what had the focus there.
 */
export function useInert(isInert: boolean) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    (ref.current as unknown as HTMLElement).inert = isInert;
  }, [isInert]);
  return { ref };
}
