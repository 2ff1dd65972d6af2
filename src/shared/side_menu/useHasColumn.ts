import { useWindowDimensions } from 'react-native';
import { isWeb } from '@/platform/os';
import { WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';
import { useIsWindowTaken } from './wholeWindow';

/** The side menu stands beside the screens, for good. */
export function useHasColumn() {
  const { width } = useWindowDimensions();
  const isWindowTaken = useIsWindowTaken();
  return isWeb && width >= WEB_WIDE_WINDOW && !isWindowTaken;
}
