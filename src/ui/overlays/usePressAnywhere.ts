import { useEffect } from 'react';

const listeners = new Set<() => void>();

/** For the view around the whole app: hears of every press before its target does, and takes none. */
export const pressWatch = {
  onStartShouldSetResponderCapture() {
    listeners.forEach(listener => listener());
    return false;
  },
};

/** Leaves an overlay by the next press, which still reaches what it was meant for. */
export function usePressAnywhere(leave: (() => void) | undefined) {
  useEffect(() => {
    if (!leave) return undefined;
    listeners.add(leave);
    return () => void listeners.delete(leave);
  }, [leave]);
}
