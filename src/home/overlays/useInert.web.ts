import { useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/**
 * Takes a part of the page away from the mouse, the keyboard and screen readers while something
 * lies over it. What had the focus there gets it back.
 */
export function useInert(isInert: boolean) {
  const ref = useRef<View>(null);
  const focused = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement;
    const active = document.activeElement as HTMLElement | null;
    if (isInert) focused.current = element.contains(active) ? active : null;
    element.inert = isInert;
  }, [isInert]);
  // Not in the layout effect: React itself restores the focus right after it.
  useEffect(() => {
    if (!isInert) return undefined;
    return () => {
      const active = document.activeElement;
      if (!active || active === document.body) focused.current?.focus({ preventScroll: true });
    };
  }, [isInert]);
  return { ref };
}
