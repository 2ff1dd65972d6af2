import { type ComponentType, memo } from 'react';
import { useTranslation } from 'react-i18next';
import type { TextKey } from '@/core/texts/textKey';
import { Sheet } from '@/ui/sheet/Sheet';
import { bottomPanelMenus, EBottomPanelComponentName, type OnClosePanel } from './bottomPanelMenus';
import { useBottomPanel } from './useBottomPanel';

/** Points, where the panel is a small menu. */
const MENU_WIDTHS: Partial<Record<string, number>> = {
  [EBottomPanelComponentName.ImportMedia]: 420,
};

/** What screen readers call the menus. */
const labels: Partial<Record<string, TextKey>> = {
  LanguageSelectMenu: 'buttons.language',
  LogoutMenu: 'drawerNavigator.logout',
  OrganizationMenu: 'drawerNavigator.workspace',
  OrganizationSelectMenu: 'homeScreen.switchOrganization',
  AnalyticsFilter: 'analytics.header.filter',
};

/** The one panel that shows the app's small menus. `showBottomPanel` opens it. */
export const BottomPanel = memo(function BottomPanel() {
  const { isVisible, componentName, componentProps, hide, onClosePanel, onModalHide } =
    useBottomPanel();
  const { withoutHandle, onSwipeDown, onSwipeUp } = componentProps;
  const { t } = useTranslation();
  // The slice holds the props that belong to the name.
  const Menu = (componentName && bottomPanelMenus[componentName]) as
    ComponentType<{ onClosePanel: OnClosePanel }> | undefined;

  return (
    <Sheet
      isVisible={isVisible}
      label={t((componentName && labels[componentName]) ?? 'buttons.more')}
      menuWidth={MENU_WIDTHS[componentName ?? '']}
      onClose={hide}
      onModalHide={onModalHide}
      onSwipeDown={onSwipeDown}
      onSwipeUp={onSwipeUp}
      withoutHandle={withoutHandle}
    >
      {Menu && <Menu {...componentProps} onClosePanel={onClosePanel} />}
    </Sheet>
  );
});
