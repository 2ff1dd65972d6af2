import { useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBehindModals } from './focusBehindModals';
import { ModalLayer } from './ModalLayer';
import { getPresentedModals, subscribeToModals } from './presentedModals';

/**
 * Stands around the whole app and draws the open modal over it. Modals are plain views: toasts
 * drawn after this host lie above them. Their children don't see the contexts of the screen that
 * owns them, so they navigate through `navigate`.
 */
export function ModalHost({ children }: { children: ReactNode }) {
  const modals = useSyncExternalStore(subscribeToModals, getPresentedModals, getPresentedModals);
  const behind = useBehindModals(modals.length > 0);
  return (
    <View style={styles.host}>
      <View {...behind} style={styles.host}>
        {children}
      </View>
      {modals.map(modal => (
        <ModalLayer key={modal.id} {...modal} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ host: { flex: 1 } });
