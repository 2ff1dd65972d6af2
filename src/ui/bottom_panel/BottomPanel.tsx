import { type ComponentType, memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { TextKey } from '@/core/texts/textKey';
import { Modal } from '@/ui/modal/Modal';
import { useMenuPlace } from '@/ui/modal/useMenuPlace';
import { ModalSwipeArea } from '@/ui/modal/ModalSwipeArea';
import type { SwipeDirection } from '@/ui/modal/modalSettings';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';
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
  const { withoutHandle, onSwipeDown = hide, onSwipeUp } = componentProps;
  const { t } = useTranslation();
  const menu = useMenuPlace(isVisible, MENU_WIDTHS[componentName ?? '']);
  const screen = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const highest = Math.min(calcHeight(screen.height - 90), screen.height - insets.top);
  // The slice holds the props that belong to the name.
  const Menu = (componentName && bottomPanelMenus[componentName]) as
    ComponentType<{ onClosePanel: OnClosePanel }> | undefined;

  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={t((componentName && labels[componentName]) ?? 'buttons.more')}
      onModalHide={onModalHide}
      onBackdropPress={hide}
      swipeDirection={onSwipeUp ? upAndDown : 'down'}
      onSwipeComplete={({ swipingDirection }) =>
        swipingDirection === 'up' ? onSwipeUp?.() : onSwipeDown()
      }
      style={!menu && styles.modal}
      {...menu?.modal}
    >
      <View
        style={menu?.style ?? [styles.sheet, { maxHeight: highest, paddingBottom: insets.bottom }]}
      >
        {!menu && (
          <ModalSwipeArea style={styles.grip}>
            {!withoutHandle && <View style={styles.handle} />}
          </ModalSwipeArea>
        )}
        {Menu && <Menu {...componentProps} onClosePanel={onClosePanel} />}
      </View>
    </Modal>
  );
});

const upAndDown: readonly SwipeDirection[] = ['up', 'down'];

const styles = StyleSheet.create({
  modal: { justifyContent: 'flex-end' },
  sheet: {
    alignItems: 'center',
    overflow: 'hidden',
    borderTopStartRadius: radii.sheet,
    borderTopEndRadius: radii.sheet,
    backgroundColor: colors.white,
  },
  grip: {
    alignSelf: 'stretch',
    alignItems: 'center',
    minHeight: calcHeight(28),
    paddingVertical: calcHeight(12),
  },
  handle: {
    width: calcWidth(46),
    height: calcHeight(4),
    borderRadius: calcHeight(2),
    backgroundColor: colors.gray7,
  },
});
