import { useEffect, useLayoutEffect, useRef, type RefObject } from 'react';
import type { View } from 'react-native';
import { elementOf } from '@/platform/page/elementOf';

/**
 * The keyboard goes on in an opened panel, on what is chosen there if anything is, and afterwards
 * where it was.
 */
export function useFocusInside(panel: RefObject<View | null>, isOpen: boolean) {
  const opener = useRef<HTMLElement | null>(null);
  // Before the opener becomes inert, which takes the focus from it.
  useLayoutEffect(() => {
    if (!isOpen) return;
    opener.current = document.activeElement as HTMLElement | null;
    const element = elementOf(panel.current);
    const chosen = element.querySelector<HTMLElement>('[aria-checked=true]');
    (chosen ?? element).focus({ preventScroll: true });
  }, [panel, isOpen]);
  useEffect(() => {
    if (!isOpen) return undefined;
    const element = elementOf(panel.current);
    return () => {
      const { activeElement } = document;
      const isFree = !activeElement || activeElement === document.body;
      if (isFree || element.contains(activeElement)) opener.current?.focus({ preventScroll: true });
    };
  }, [panel, isOpen]);
}
