import { useEffect } from 'react';

/** Leaves an overlay that covers a list when the user scrolls on. */
export function useWheel(leave: (() => void) | undefined) {
  useEffect(() => {
    if (!leave) return undefined;
    const listener = () => leave();
    document.addEventListener('wheel', listener, { passive: true });
    return () => document.removeEventListener('wheel', listener);
  }, [leave]);
}
