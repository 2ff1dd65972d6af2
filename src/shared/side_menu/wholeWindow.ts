import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect, useSyncExternalStore } from 'react';

// Screens that need the side column's room, such as an editor with panels of its own.
let takers = 0;
const listeners = new Set<() => void>();

function change(by: 1 | -1) {
  takers += by;
  listeners.forEach(listener => listener());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const useIsWindowTaken = () => useSyncExternalStore(subscribe, () => takers > 0);

/** While the screen is in front it has the whole window: the side column gives way. */
export function useWholeWindow() {
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (!isFocused) return undefined;
    change(1);
    return () => change(-1);
  }, [isFocused]);
}
