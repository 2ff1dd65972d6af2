import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { ModalHost } from '@/ui/modal/ModalHost';
import { ToastHost } from '@/ui/toasts/ToastHost';
import { store, storeRestored } from '../store/store';
import { AppInit } from './AppInit';
import { DirectionRoot } from './DirectionRoot';

/** The root component: what every screen relies on, from the outside in. */
export function WrappedApp() {
  const [isRestored, setRestored] = useState(false);
  useEffect(() => void storeRestored.then(() => setRestored(true)), []);
  // The splash is still up.
  if (!isRestored) return null;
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
