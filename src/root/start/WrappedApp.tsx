import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { restoreSsoInProgress } from '@/screens/sign_in/single_sign_on/ssoInProgress';
import { ModalHost } from '@/ui/modal/ModalHost';
import { loadFonts } from '@/ui/theme/fonts';
import { ToastHost } from '@/ui/toasts/ToastHost';
import { store, storeRestored } from '@/root/store/store';
import { AppInit } from './AppInit';
import { DirectionRoot } from './DirectionRoot';

/** The root component: what every screen relies on, from the outside in. */
export function WrappedApp() {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    // Without its font the app shows the system's.
    const loaded = [storeRestored, loadFonts(), restoreSsoInProgress()];
    void Promise.allSettled(loaded).then(() => setIsReady(true));
  }, []);
  // The splash is still up.
  if (!isReady) return null;
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <DirectionRoot>
          <ModalHost>
            <AppInit />
          </ModalHost>
          <ToastHost />
        </DirectionRoot>
      </SafeAreaProvider>
    </Provider>
  );
}
