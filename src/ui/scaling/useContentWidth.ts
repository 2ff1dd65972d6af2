import { useWindowDimensions } from 'react-native';
import { WEB_DRAWER_WIDTH } from './scaling';
import { useIsWideWindow } from './useIsWideWindow';

/** What the side column of the web app leaves to the screens; follows the window. */
export function useContentWidth() {
  const { width } = useWindowDimensions();
  return useIsWideWindow() ? width - WEB_DRAWER_WIDTH : width;
}
