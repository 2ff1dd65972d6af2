import { useWindowDimensions } from 'react-native';
import { isWeb } from '@/platform/os';
import { calcWidth } from '@/ui/scaling/scaling';

const WEB_PAGE = 410;
/** The buttons at both ends of the bar, with the room around them. */
const ENDS = calcWidth(120);

/** Width of one page of buttons. */
export function usePageWidth() {
  const { width } = useWindowDimensions();
  return isWeb ? Math.min(WEB_PAGE, width - ENDS) : width - ENDS;
}
