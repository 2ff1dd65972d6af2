import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import { elementOf } from '@/platform/page/elementOf';

/**
 * Takes a part of the page away from the mouse, the keyboard and screen readers while something
 * lies over it. Call it after `useFocusInside`, which remembers what had the focus there.
 */
export function useInert(isInert: boolean) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    elementOf(ref.current).inert = isInert;
  }, [isInert]);
  return { ref };
}
