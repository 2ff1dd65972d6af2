import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { inBrowser } from '@/platform/os';

/**
 * A browser takes the focus from a button that is disabled or gone for a while. Whoever pressed it
 * stands on it again afterwards, unless they are elsewhere by then.
 */
export function useFocusAfter(isAway: boolean) {
  const button = useRef<View>(null);
  const takeFocus = useEffectEvent(() => {
    if (document.activeElement === document.body) button.current?.focus();
  });
  useLayoutEffect(() => {
    if (!isAway || !inBrowser) return undefined;
    const shown = button.current as unknown as Element | null;
    if (shown && shown !== document.activeElement) return undefined;
    return () => void setTimeout(() => takeFocus());
  }, [isAway]);
  return button;
}
