import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInSight } from '@/ui/motion/useInSight';
import { Backdrop } from '@/ui/overlays/Backdrop';
import { pressWatch } from '@/ui/overlays/usePressAnywhere';
import { TooltipHost } from '@/ui/tooltip/TooltipHost';
import { useBehindModals } from './focusBehindModals';
import { ModalLayer } from './ModalLayer';
import { presentedModals } from './presentedModals';

const DOUBLE_TAP_MS = 300;

/**
 * Stands around the whole app and draws the open modal over it. Modals are plain views: toasts
 * drawn after this host lie above them. Their children don't see the contexts of the screen that
 * owns them, so they navigate through `navigate`.
 */
export function ModalHost({ children }: { children: ReactNode }) {
  const modals = presentedModals.use();
  // The second half of a double tap is not meant for what lay behind the modal.
  const isJustClosed = useInSight(
    modals.some(({ isVisible }) => isVisible),
    DOUBLE_TAP_MS,
  );
  const behind = useBehindModals(modals.some(({ isNotice }) => !isNotice));
  return (
    <View {...pressWatch} style={styles.host}>
      <View {...behind} style={styles.host}>
        <TooltipHost>{children}</TooltipHost>
      </View>
      {modals.map(modal => (
        <ModalLayer key={modal.id} {...modal} />
      ))}
      {modals.length === 0 && isJustClosed && <Backdrop />}
    </View>
  );
}

const styles = StyleSheet.create({ host: { flex: 1 } });
