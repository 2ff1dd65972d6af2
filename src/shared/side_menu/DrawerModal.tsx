import { useRef, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getIsRtl } from '@/core/texts/i18n';
import { askToDiscard, getUnsavedParts } from '@/core/unsaved_work/unsavedWork';
import { useKeyboardHeight } from '@/platform/keyboard/useKeyboardHeight';
import { isWeb } from '@/platform/os';
import { CircleButton, EButtonIcon } from '@/ui/buttons/CircleButton';
import { Exits } from '@/ui/overlays/Exits';
import {
  APP_DRAWER_WIDTH,
  calcWidth,
  deviceWidth,
  keyboardDismiss,
  WEB_DRAWER_WIDTH,
} from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontFamilies, fontSizes } from '@/ui/theme/theme';
import { Gliding } from '@/ui/motion/Gliding';
import { useFocusInside } from './useFocusInside';
import { SLIDE_MS, useSliding } from './useSliding';
import { useSwipeAway } from './useSwipeAway';

interface Props {
  isVisible: boolean;
  /** The panel has slid out. Also called once when it is first drawn hidden. */
  onClose: () => void;
  title?: string;
  /** What screen readers call the panel, when it shows no title. */
  label?: string;
  /** Built whether or not the panel is visible. */
  renderContent: (close: () => void, isVisible: boolean) => ReactNode;
  /** Stands in the body of another panel, and covers its header too. */
  fromModal?: boolean;
  /** A new number calls the panel back while it slides out. */
  opening?: number;
  /** The panel begins to slide out. */
  onLeave?: () => void;
}

/** A panel that slides over the side menu. */
export function DrawerModal({
  isVisible,
  onClose,
  title = '',
  label = title,
  renderContent,
  fromModal = false,
  opening = 0,
  onLeave,
}: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const { keyboardHeight } = useKeyboardHeight();
  const { isIn, leave: slideOut } = useSliding({ isVisible, onClose, opening, onLeave });
  const leave = () =>
    getUnsavedParts(true).includes('profile') ? askToDiscard(['profile'], slideOut) : slideOut();
  const isOpen = isVisible && isIn;
  const panel = useRef<View>(null);
  useFocusInside(panel, isOpen);
  const swipe = useSwipeAway(panel, leave);
  const space = Math.max(SPACE_ABOVE, top + SPACE_UNDER_INSET);
  const away = getIsRtl() ? -WIDTH : WIDTH;

  return (
    <>
      {isVisible && keyboardHeight > 0 && (
        <Pressable accessible={false} onPress={keyboardDismiss} style={styles.besidePanel} />
      )}
      <Gliding
        ref={panel}
        {...swipe}
        role="dialog"
        accessibilityLabel={label}
        tabIndex={-1}
        x={isIn ? 0 : away}
        isGone={!isOpen}
        duration={SLIDE_MS}
        style={[
          styles.panel,
          isVisible ? styles.visible : styles.hidden,
          { paddingBottom: bottom },
          fromModal && { top: -(space + BUTTON) },
        ]}
      >
        <View style={[styles.header, { marginTop: space }]}>
          <Text accessibilityRole="header" numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <CircleButton icon={EButtonIcon.CLOSE} onPress={leave} />
        </View>
        <View style={styles.body}>{renderContent(leave, isVisible)}</View>
        {isOpen && <Exits onLeave={leave} />}
      </Gliding>
    </>
  );
}

const WIDTH = isWeb ? WEB_DRAWER_WIDTH : APP_DRAWER_WIDTH;
const SPACE_ABOVE = isWeb ? 24 : 50;
const SPACE_UNDER_INSET = 8;
const BUTTON = calcWidth(40);

const styles = StyleSheet.create({
  besidePanel: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    bottom: 0,
    start: 0,
    width: deviceWidth,
  },
  panel: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    width: WIDTH,
    backgroundColor: colors.white,
    outlineStyle: 'none' as 'solid',
  },
  visible: { zIndex: 2, opacity: 1 },
  hidden: { zIndex: 0, opacity: 0 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: BUTTON,
    marginHorizontal: calcWidth(24),
  },
  title: {
    flexShrink: 1,
    minWidth: 0,
    fontFamily: fontFamilies.GilroyMedium,
    fontSize: fontSizes.s22,
    lineHeight: 1.25 * fontSizes.s22,
  },
  body: { flex: 1 },
});
