import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

const CHOSEN = '[aria-checked=true]';
const PRESSABLE = '[tabindex="0"]:not([aria-disabled=true]), button:enabled';

/** An opened panel takes the focus, on its chosen entry if there is one, and gives it back. */
export function usePanelFocus(isOpen: boolean) {
  const ref = useRef<View>(null);
  useEffect(() => {
    if (!isOpen) return undefined;
    const panel = ref.current as unknown as HTMLElement;
    const opener = document.activeElement as HTMLElement | null;
    const entry = panel.querySelector(CHOSEN) ?? panel.querySelector(PRESSABLE);
    (entry as HTMLElement | null)?.focus({ preventScroll: true });
    return () => {
      // Whoever went on to something else with the mouse stays there.
      const active = document.activeElement as HTMLElement | null;
      if (!panel.contains(active)) return;
      active?.blur();
      opener?.focus({ preventScroll: true });
    };
  }, [isOpen]);
  return ref;
}
