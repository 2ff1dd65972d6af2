import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Modal } from '@/ui/modal/Modal';
import { colors, radii } from '@/ui/theme/theme';

interface Props {
  isVisible: boolean;
  title: string;
  /** Without it the form has to be answered. */
  onClose?: () => void;
  children: ReactNode;
}

/** Shows sign-in forms over the app. */
export function FormDialog({ isVisible, title, onClose, children }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Modal
      isVisible={isVisible}
      accessibilityLabel={title}
      animationIn="fadeIn"
      onBackButtonPress={onClose}
      style={[styles.modal, { paddingTop: top + 12, paddingBottom: bottom + 12 }]}
    >
      <View style={styles.card}>
        <ScrollView
          bounces={false}
          keyboardShouldPersistTaps="handled"
          style={styles.scroll}
          contentContainerStyle={styles.content}
        >
          {children}
        </ScrollView>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  modal: { justifyContent: 'center', alignItems: 'center', paddingHorizontal: 12 },
  card: {
    flexShrink: 1,
    width: '100%',
    maxWidth: 420,
    overflow: 'hidden',
    borderRadius: radii.sheet,
    backgroundColor: colors.white,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 16, padding: 24 },
});
