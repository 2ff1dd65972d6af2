import { useEffect } from 'react';

/** Leaves an overlay when the user goes on under it: scrolls, or presses any key. */
export function useLeaveOn(event: 'wheel' | 'keydown', leave: (() => void) | undefined) {
  useEffect(() => {
    if (!leave) return undefined;
    const listener = () => leave();
    document.addEventListener(event, listener, { passive: true });
    return () => document.removeEventListener(event, listener);
  }, [event, leave]);
}
