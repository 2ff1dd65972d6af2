import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { sharedValue } from '@/platform/lifecycle/sharedValue';

// Screens that need the side column's room, such as an editor with panels of its own.
const takers = sharedValue(0);

export const useIsWindowTaken = () => takers.use() > 0;

/** While the screen is in front it has the whole window: the side column gives way. */
export function useWholeWindow() {
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (!isFocused) return undefined;
    takers.set(takers.get() + 1);
    return () => takers.set(takers.get() - 1);
  }, [isFocused]);
}
