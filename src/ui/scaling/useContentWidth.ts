import { useWindowDimensions } from 'react-native';
import { isWeb } from '@/platform/os';
import { WEB_DRAWER_WIDTH, WEB_WIDE_WINDOW } from './scaling';

/** What the side column of the web app leaves to the screens; follows the window. */
export function useContentWidth() {
  const { width } = useWindowDimensions();
  return isWeb && width >= WEB_WIDE_WINDOW ? width - WEB_DRAWER_WIDTH : width;
}
