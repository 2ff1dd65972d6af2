import { useWindowDimensions, type ViewStyle } from 'react-native';
import { getIdentity } from '@/core/host/host';
import { isWeb } from '@/platform/os';
import { WEB_DRAWER_WIDTH, WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';
import { EBottomPanelComponentName } from './bottomPanelMenus';

const BESIDE_COLUMN = WEB_DRAWER_WIDTH + 20;
const MENU_WIDTH = WEB_DRAWER_WIDTH + 120;

const narrowMenus: Array<string | null> = [
  EBottomPanelComponentName.LanguageSelectMenu,
  EBottomPanelComponentName.LogoutMenu,
];

/** On a wide window some menus stand beside the side column; all others take the full width. */
export function usePanelPlacement(componentName: string | null): ViewStyle {
  const { width } = useWindowDimensions();
  if (!isWeb || width < WEB_WIDE_WINDOW) return { width };
  if (narrowMenus.includes(componentName)) {
    // The column is there for those who are signed in.
    if (!getIdentity().user) return { alignSelf: 'center', width: MENU_WIDTH };
    return { marginStart: BESIDE_COLUMN, width: MENU_WIDTH };
  }
  if (componentName === EBottomPanelComponentName.AnalyticsFilter)
    return { marginStart: BESIDE_COLUMN, width: width - BESIDE_COLUMN };
  return { width };
}
