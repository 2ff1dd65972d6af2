import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ModalProps } from '@/ui/modal/Modal';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { DialogCard } from './DialogCard';

interface Props extends Pick<ModalProps, 'isVisible' | 'onModalHide' | 'accessibilityLabel'> {
  onClose?: () => void;
  title?: string;
  description?: ReactNode;
  /** The buttons. */
  children?: ReactNode;
}

/** A dialog with a close button, whose buttons the owner draws. */
export function BaseModal({ children, ...props }: Props) {
  return (
    <DialogCard withCloseButton {...props}>
      <View style={styles.buttons}>{children}</View>
    </DialogCard>
  );
}

const styles = StyleSheet.create({
  buttons: {
    alignSelf: 'stretch',
    alignItems: 'center',
    marginTop: calcHeight(20),
    paddingHorizontal: calcWidth(24),
    paddingBottom: calcHeight(24),
  },
});
