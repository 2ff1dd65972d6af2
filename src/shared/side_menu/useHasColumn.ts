import { useIsWideWindow } from '@/ui/scaling/useIsWideWindow';
import { useIsWindowTaken } from './wholeWindow';

/** The side menu stands beside the screens, for good. */
export function useHasColumn() {
  const isWide = useIsWideWindow();
  const isWindowTaken = useIsWindowTaken();
  return isWide && !isWindowTaken;
}
