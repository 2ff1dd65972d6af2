import { type ComponentType, memo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/ui/modal/Modal';
import { ModalSwipeArea } from '@/ui/modal/ModalSwipeArea';
import type { SwipeDirection } from '@/ui/modal/modalSettings';
import { calcHeight, calcWidth, WEB_DRAWER_WIDTH, WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';
import { getIdentity } from '@/core/host/host';
import { isWeb } from '@/platform/os';
import { bottomPanelMenus, EBottomPanelComponentName, type OnClosePanel } from './bottomPanelMenus';
import { useBottomPanel } from './useBottomPanel';

const BESIDE_COLUMN = WEB_DRAWER_WIDTH + 20;

const MENU_WIDTH = WEB_DRAWER_WIDTH + 120;

const narrowMenus: Array<string | null> = [
  EBottomPanelComponentName.LanguageSelectMenu,
  EBottomPanelComponentName.LogoutMenu,
];

/** On a wide window some menus stand beside the side column; all others take the full width. */
function usePanelPlacement(componentName: string | null): ViewStyle {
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

/** The one sheet that shows the app's small menus. `showBottomPanel` opens it. */
export const BottomPanel = memo(function BottomPanel() {
  const { isVisible, componentName, componentProps, hide, onClosePanel, onModalHide } =
    useBottomPanel();
  const { withoutHandle, onSwipeDown = hide, onSwipeUp } = componentProps;
  const { t } = useTranslation();
  const placement = usePanelPlacement(componentName);
  const screen = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const highest = Math.min(calcHeight(screen.height - 90), screen.height - insets.top);
  // The slice holds the props that belong to the name.
  const Menu = (componentName && bottomPanelMenus[componentName]) as
    ComponentType<{ onClosePanel: OnClosePanel }> | undefined;

  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={t('buttons.more')}
      onModalHide={onModalHide}
      onBackdropPress={hide}
      onBackButtonPress={hide}
      swipeDirection={onSwipeUp ? upAndDown : 'down'}
      onSwipeComplete={({ swipingDirection }) =>
        swipingDirection === 'up' ? onSwipeUp?.() : onSwipeDown()
      }
      style={styles.modal}
    >
      <View style={placement}>
        <View style={[styles.sheet, { maxHeight: highest, paddingBottom: insets.bottom }]}>
          <ModalSwipeArea style={styles.grip}>
            {!withoutHandle && <View style={styles.handle} />}
          </ModalSwipeArea>
          {Menu && <Menu {...componentProps} onClosePanel={onClosePanel} />}
        </View>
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
