import { useWindowDimensions } from 'react-native';
import { isWeb } from '@/platform/os';
import { WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';

/** The side menu stands beside the screens, for good. */
export function useHasColumn() {
  const { width } = useWindowDimensions();
  return isWeb && width >= WEB_WIDE_WINDOW;
}
