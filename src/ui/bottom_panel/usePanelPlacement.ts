import { useWindowDimensions } from 'react-native';
import { isWeb } from '@/platform/os';
import { WEB_DRAWER_WIDTH, WEB_WIDE_WINDOW } from '../scaling/scaling';
import { EBottomPanelComponentName } from './bottomPanelMenus';

const BESIDE_COLUMN = WEB_DRAWER_WIDTH + 20;
const MENU_WIDTH = WEB_DRAWER_WIDTH + 120;

const narrowMenus: Array<string | null> = [
  EBottomPanelComponentName.LanguageSelectMenu,
  EBottomPanelComponentName.LogoutMenu,
];

/** On a wide window some menus stand beside the side column; all others take the full width. */
export function usePanelPlacement(componentName: string | null) {
  const { width } = useWindowDimensions();
  if (isWeb && width >= WEB_WIDE_WINDOW) {
    if (narrowMenus.includes(componentName))
      return { marginStart: BESIDE_COLUMN, width: MENU_WIDTH };
    if (componentName === EBottomPanelComponentName.AnalyticsFilter)
      return { marginStart: BESIDE_COLUMN, width: width - BESIDE_COLUMN };
  }
  return { marginStart: 0, width };
}
