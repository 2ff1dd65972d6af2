import { useWindowDimensions } from 'react-native';
import { isWeb } from '@/platform/os';
import { WEB_WIDE_WINDOW } from './scaling';

/** The web app has room for its side column beside the screens, and for menus at their controls. */
export function useIsWideWindow() {
  const { width } = useWindowDimensions();
  return isWeb && width >= WEB_WIDE_WINDOW;
}
