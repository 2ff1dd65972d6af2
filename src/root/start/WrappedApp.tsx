import { type ReactNode, useEffect, useState } from 'react';
import { Provider, useSelector, useDispatch } from 'react-redux';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { StatusBar, StyleSheet, View, type ViewProps } from 'react-native';
import { restoreSsoInProgress } from '@/screens/sign_in/single_sign_on/ssoInProgress';
import { ErrorBoundary } from '@/ui/error_boundary/ErrorBoundary';
import { HintLayer } from '@/ui/hints/HintLayer';
import { ModalHost } from '@/ui/modal/ModalHost';
import { loadFonts } from '@/ui/theme/fonts';
import { ToastHost } from '@/ui/toasts/ToastHost';
import { store, storeRestored } from '@/root/store/store';
import { translationsAreInitializedSelector } from '@/core/activity/appActivitySelectors';
import { useVersionCheck } from '@/root/version_check/useVersionCheck';
import { i18n } from '@/core/texts/i18n';
import { motionKnown } from '@/platform/motion/reducedMotion';
import { inBrowser, isWeb } from '@/platform/os';
import { logout } from '@/data/accounts/auth/authSlice';
import { restartApp } from '@/platform/restart/restartApp';
import { hideSplash } from '@/platform/splash/hideSplash';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { App } from './App';
import { StartLoader } from './StartLoader';
import { useStartUp } from './useStartUp';
import { useLanguage } from './useLanguage';
import { StartNotice } from './StartNotice';
import { startTexts } from './startTexts';

/** In a browser the layout mirrors by the direction written on its outermost element. */
function DirectionRoot({ children }: { children: ReactNode }) {
  const hasTexts = useSelector(translationsAreInitializedSelector);
  const language = useLanguage();
  const direction = inBrowser && { dir: hasTexts ? i18n.dir(language) : 'ltr' };
  return (
    <View style={styles.root} {...(direction as ViewProps)}>
      {children}
    </View>
  );
}

/** Starts the launch and waits for the texts and for the store's word on this version. */
function AppInit() {
  const { handleCheckVersion, isAppOutdated, isInProgress, appStoreUrl } = useVersionCheck();
  const hasTexts = useSelector(translationsAreInitializedSelector);
  useStartUp(handleCheckVersion);

  if (!hasTexts || isInProgress) return <StartLoader />;
  return <App appStoreUrl={appStoreUrl} isAppOutdated={isAppOutdated} />;
}

/** The root component: what every screen relies on, from the outside in. */
export function WrappedApp() {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    // Without its font the app shows the system's.
    const loaded = [storeRestored, loadFonts(), motionKnown, restoreSsoInProgress()];
    void Promise.allSettled(loaded).then(() => setIsReady(true));
  }, []);
  // The splash is still up.
  if (!isReady) return null;
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        {/* The app lies under Android's bar, and is white. */}
        <StatusBar barStyle="dark-content" />
        <DirectionRoot>
          <ErrorBoundary renderFailed={retry => <AppFailed onLoggedOut={retry} />}>
            <ModalHost>
              <AppInit />
            </ModalHost>
            <ToastHost />
            {isWeb && <HintLayer />}
          </ErrorBoundary>
        </DirectionRoot>
      </SafeAreaProvider>
    </Provider>
  );
}

const styles = StyleSheet.create({ root: { flex: 1 } });

/** The app can't be drawn at all, say for an odd record of its user. */
function AppFailed({ onLoggedOut }: { onLoggedOut: () => void }) {
  const dispatch = useDispatch();
  const texts = startTexts();
  useEffect(hideSplash, []);
  const logOut = () => {
    dispatch(logout());
    onLoggedOut();
  };
  return (
    <StartNotice title={texts.failed} description={texts.failedDescription}>
      <GenericButton content={texts.reload} onPress={() => void restartApp()} width={200} />
      <GenericButton content={texts.logOut} look="quiet" onPress={logOut} width={200} />
    </StartNotice>
  );
}
