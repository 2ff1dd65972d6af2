import { type ComponentType, memo, useCallback, useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { TextKey } from '@/core/texts/textKey';
import { Sheet } from '@/ui/sheet/Sheet';
import { logError } from '@/core/activity/appActivitySlice';
import { useBufferedTasks } from '@/ui/modal/useBufferedTasks';
import { bottomPanelMenus, EBottomPanelComponentName, type OnClosePanel } from './bottomPanelMenus';
import {
  bottomPanelDataSelector,
  bottomPanelVisibleSelector,
  clearBottomPanel,
  hideBottomPanel,
  type BottomPanelState,
} from './bottomPanelSlice';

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
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const store = useStore<{ bottomPanel: BottomPanelState }>();
  const isVisible = useSelector(bottomPanelVisibleSelector);
  const { componentName, componentProps } = useSelector(bottomPanelDataSelector);
  const { addTask, clearTasks, callNextTask } = useBufferedTasks();

  useEffect(clearTasks, [clearTasks, componentProps]);

  const hide = useCallback(() => void dispatch(hideBottomPanel()), [dispatch]);

  // A menu's action runs only once the sheet is gone, and only if that menu asked for it.
  const onClosePanel: OnClosePanel = useCallback(
    action => {
      if (action) addTask('chosen', action);
      hide();
    },
    [addTask, hide],
  );

  const onModalHide = async () => {
    try {
      await callNextTask();
    } catch (error) {
      dispatch(logError({ event: 'BottomPanel: menu action', error }));
    }
    // The action may have opened the next menu.
    if (store.getState().bottomPanel.componentProps === componentProps)
      dispatch(clearBottomPanel());
    componentProps.onModalHide?.();
  };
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
      onSwipeDown={componentProps.onSwipeDown}
      onSwipeUp={componentProps.onSwipeUp}
      withoutHandle={componentProps.withoutHandle}
    >
      {Menu && <Menu {...componentProps} onClosePanel={onClosePanel} />}
    </Sheet>
  );
});
