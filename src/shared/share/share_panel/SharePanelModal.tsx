import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/ui/modal/Modal';
import { useMenuPlace } from '@/ui/modal/useMenuPlace';
import { ModalSwipeArea } from '@/ui/modal/ModalSwipeArea';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors, radii } from '@/ui/theme/theme';

interface Props {
  isVisible: boolean;
  label?: string;
  onClose: () => void;
  onModalHide: () => void;
  onSwipeDown: () => void;
  onSwipeUp: () => void;
  children?: ReactNode;
}

/** The sheet of the share panel; on a wide window a small one at the share button. */
export function SharePanelModal({
  label,
  onClose,
  onSwipeDown,
  onSwipeUp,
  children,
  ...modal
}: Props) {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const maxHeight = Math.min(calcHeight(height - 90), height - top);
  const menu = useMenuPlace(modal.isVisible, 440);
  return (
    <Modal
      {...modal}
      accessibilityLabel={label}
      onBackdropPress={onClose}
      swipeDirection={upAndDown}
      onSwipeComplete={({ swipingDirection }) =>
        swipingDirection === 'up' ? onSwipeUp() : onSwipeDown()
      }
      style={!menu && styles.modal}
      {...menu?.modal}
    >
      <View style={menu?.style ?? [styles.sheet, { maxHeight }]}>
        {!menu && (
          <ModalSwipeArea style={styles.grip}>
            <View style={styles.handle} />
          </ModalSwipeArea>
        )}
        <ScrollView
          style={styles.scroll}
          contentContainerStyle={[
            styles.content,
            menu ? styles.inMenu : { paddingBottom: bottom + calcHeight(28) },
          ]}
        >
          {children}
        </ScrollView>
      </View>
    </Modal>
  );
}

const upAndDown = ['up', 'down'] as const;

const styles = StyleSheet.create({
  modal: { justifyContent: 'flex-end' },
  sheet: {
    overflow: 'hidden',
    borderTopStartRadius: calcWidth(radii.sheet),
    borderTopEndRadius: calcWidth(radii.sheet),
    backgroundColor: colors.white,
  },
  grip: { alignItems: 'center', paddingVertical: calcHeight(12) },
  handle: {
    width: calcWidth(46),
    height: calcHeight(4),
    borderRadius: calcHeight(2),
    backgroundColor: colors.gray8,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: calcWidth(600),
    gap: calcHeight(20),
    paddingHorizontal: calcWidth(20),
    paddingTop: calcHeight(8),
  },
  // The closed list of share modes leaves its gap at the end.
  inMenu: { paddingTop: 20, paddingBottom: 4 },
});
