import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IS_IOS, isWeb } from '@/platform/os';
import { calcHeight } from '@/ui/scaling/scaling';

const DESIGNED = calcHeight(IS_IOS ? 90 : 65);
/** Of an icon with its label. */
const ROW = calcHeight(56);

/** The bar lies over the lowest part of the home. Some phones have system buttons below it. */
export function useTabBarHeight() {
  const { bottom } = useSafeAreaInsets();
  return isWeb ? 0 : Math.max(DESIGNED, ROW + bottom);
}
