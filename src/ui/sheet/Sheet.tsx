import type { ReactNode } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal, type ModalProps } from '@/ui/modal/Modal';
import { ModalSwipeArea } from '@/ui/modal/ModalSwipeArea';
import { useMenuPlace } from '@/ui/modal/useMenuPlace';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';

interface Props extends Pick<ModalProps, 'isVisible' | 'onModalHide'> {
  /** What screen readers call it. */
  label?: string;
  /** Points, where it is a small menu. */
  menuWidth?: number;
  onClose: () => void;
  /** Without a grip it can't be swiped. */
  withGrip?: boolean;
  withoutHandle?: boolean;
  /** Takes the place of closing. */
  onSwipeDown?: () => void;
  onSwipeUp?: () => void;
  /** Where it is no menu. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Rises from the lower edge; on a wide window it stands as a small menu at the control that opened it. */
export function Sheet({
  label,
  menuWidth,
  onClose,
  withGrip = true,
  withoutHandle = false,
  onSwipeDown = onClose,
  onSwipeUp,
  style,
  children,
  ...modal
}: Props) {
  const menu = useMenuPlace(modal.isVisible === true, menuWidth);
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const maxHeight = Math.min(calcHeight(height - 90), height - top);
  return (
    <Modal
      {...modal}
      accessibilityLabel={label}
      onBackdropPress={onClose}
      swipeDirection={onSwipeUp ? upAndDown : 'down'}
      onSwipeComplete={({ swipingDirection }) =>
        swipingDirection === 'up' ? onSwipeUp?.() : onSwipeDown()
      }
      style={!menu && styles.screen}
      {...menu?.modal}
    >
      <View style={menu?.style ?? [styles.sheet, { maxHeight, paddingBottom: bottom }, style]}>
        {!menu && withGrip && (
          <ModalSwipeArea style={styles.grip}>
            {!withoutHandle && <View style={styles.handle} />}
          </ModalSwipeArea>
        )}
        {children}
      </View>
    </Modal>
  );
}

const upAndDown = ['up', 'down'] as const;

const styles = StyleSheet.create({
  screen: { justifyContent: 'flex-end' },
  sheet: {
    overflow: 'hidden',
    borderTopStartRadius: radii.sheet,
    borderTopEndRadius: radii.sheet,
    backgroundColor: colors.white,
  },
  grip: { alignItems: 'center', minHeight: calcHeight(28), paddingVertical: calcHeight(12) },
  handle: {
    width: calcWidth(46),
    height: calcHeight(4),
    borderRadius: calcHeight(2),
    backgroundColor: colors.gray7,
  },
});
