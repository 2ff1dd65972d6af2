import { useEffect, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

let opener: HTMLElement | null = null;

/** To be called before the modal is drawn: it may take the focus while it is being drawn. */
export function rememberFocus() {
  const focused = document.activeElement as HTMLElement | null;
  if (focused && !focused.closest('[aria-modal]')) opener = focused;
}

function giveFocusBack() {
  const isFree = !document.activeElement || document.activeElement === document.body;
  if (isFree && opener?.isConnected) opener.focus({ preventScroll: true });
  opener = null;
}

/** Keeps clicks, Tab and screen readers away from what lies behind an open modal. */
export function useBehindModals(isCovered: boolean) {
  const ref = useRef<View>(null);
  useLayoutEffect(() => {
    (ref.current as unknown as HTMLElement).inert = isCovered;
  }, [isCovered]);
  // Not in the layout effect: React itself restores the focus right after it.
  useEffect(() => (isCovered ? giveFocusBack : undefined), [isCovered]);
  return { ref };
}
