import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { toastConfig } from './toastConfig';
import { getToasts, subscribeToToasts } from './toastList';
import { ToastMotion } from './ToastMotion';

/**
 * Draws the toasts. Stands after the host of the modals, so above them, and from the start: screen
 * readers read what changes in a region they know.
 */
export function ToastHost() {
  const toasts = useSyncExternalStore(subscribeToToasts, getToasts, getToasts);
  const insets = useSafeAreaInsets();
  // The banner hangs from the very top; notes follow it, or keep clear of the status bar.
  const banners = toasts.filter(toast => toast.kind === 'networkError');
  const notes = toasts.filter(toast => toast.kind !== 'networkError');
  const top = banners.length > 0 ? 0 : insets.top;

  return (
    <View
      accessibilityLiveRegion="polite"
      aria-live="polite"
      pointerEvents="none"
      style={styles.host}
      testID="toasts"
    >
      {[...banners, ...notes].map(({ id, kind, props, isLeaving }, index) => {
        const Toast = toastConfig[kind] as React.ComponentType<object>;
        const isFirstNote = index === banners.length;
        return (
          <ToastMotion
            key={id}
            isLeaving={isLeaving}
            style={kind !== 'networkError' && { marginTop: isFirstNote ? top + 16 : 8 }}
          >
            <Toast {...props} />
          </ToastMotion>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  host: { position: 'absolute', top: 0, start: 0, end: 0 },
});
