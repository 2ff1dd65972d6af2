import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isWeb } from '@/platform/os';
import { Modal } from '@/ui/modal/Modal';
import { ModalSwipeArea } from '@/ui/modal/ModalSwipeArea';
import { calcHeight, calcWidth, WEB_DRAWER_WIDTH, WEB_WIDE_WINDOW } from '@/ui/scaling/scaling';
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

/** The sheet of the share panel; in the web app it covers what lies beside the side column. */
export function SharePanelModal({
  label,
  onClose,
  onSwipeDown,
  onSwipeUp,
  children,
  ...modal
}: Props) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const maxHeight = Math.min(calcHeight(height - 90), height - top);
  const hasColumn = isWeb && width >= WEB_WIDE_WINDOW;
  return (
    <Modal
      {...modal}
      accessibilityLabel={label}
      onBackdropPress={onClose}
      onBackButtonPress={onClose}
      swipeDirection={upAndDown}
      onSwipeComplete={({ swipingDirection }) =>
        swipingDirection === 'up' ? onSwipeUp() : onSwipeDown()
      }
      style={styles.modal}
    >
      <View style={[styles.sheet, { maxHeight }, hasColumn && styles.besideColumn]}>
        <ModalSwipeArea style={styles.grip}>
          <View style={styles.handle} />
        </ModalSwipeArea>
        <ScrollView
          style={styles.scroll}
          contentContainerStyle={[styles.content, { paddingBottom: bottom + calcHeight(28) }]}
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
  besideColumn: { marginStart: WEB_DRAWER_WIDTH },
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
});
