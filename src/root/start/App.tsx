import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { isAuthDataMissingSelector } from '@/data/accounts/auth_form/authFormSelectors';
import {
  isAuthenticatedSelector,
  isFinishedInitAuthSelector,
} from '@/data/accounts/auth/authSelectors';
import { configSelector } from '@/core/activity/appActivitySelectors';
import { IS_PROD } from '@/core/environment/environment';
import { settings } from '@/core/environment/settings';
import { useI18n } from '@/core/texts/useI18n';
import { initDataDogRUM } from '@/core/tracking/monitoringLog';
import { supportChat } from '@/core/tracking/supportChat';
import { isWeb, PLATFORM } from '@/platform/os';
import { sessionRecording } from '@/platform/session_recording/sessionRecording';
import { hideSplash } from '@/platform/splash/hideSplash';
import { useHideSplash } from '@/platform/splash/useHideSplash';
import { BottomPanel } from '@/ui/bottom_panel/BottomPanel';
import { registerBottomPanelMenus } from '@/ui/bottom_panel/bottomPanelMenus';
import { LanguageSelectMenu } from '@/ui/bottom_panel/LanguageSelectMenu';
import { useBrowserHistory } from '@/root/browser/useBrowserHistory';
import { useUnmarkedText } from '@/root/browser/useUnmarkedText';
import { ConnectionLostModal } from '@/root/connection/ConnectionLostModal';
import { SlowConnectionModal } from '@/root/connection/SlowConnectionModal';
import { Gallery, isGalleryAsked } from '@/root/gallery/openGallery';
import { Navigation } from '@/root/navigation/lazyNavigation';
import { WebAuth } from '@/root/navigation/WebAuth';
import { UpgradeToContinueModal } from '@/root/version_check/UpgradeToContinueModal';
import { StartLoader } from './StartLoader';

// The one menu of the signed-out app; the main stack brings the others.
registerBottomPanelMenus({ LanguageSelectMenu });

interface AppProps {
  isAppOutdated: boolean;
  appStoreUrl: string;
}

/** Language and monitoring first; then the app itself, or the notice that it has to be updated. */
export function App({ isAppOutdated, appStoreUrl }: AppProps) {
  const { initPreferedLanguage, initPreferedLangFinished } = useI18n();
  const config = useSelector(configSelector);
  const isAuthenticated = useSelector(isAuthenticatedSelector);
  const isAuthDataMissing = useSelector(isAuthDataMissingSelector);
  const isFinishedInitAuth = useSelector(isFinishedInitAuthSelector);
  const isSettled = isFinishedInitAuth && initPreferedLangFinished;

  useHideSplash(isSettled && !isAuthenticated);

  useEffect(() => {
    void initPreferedLanguage();
    void initDataDogRUM();
  }, [initPreferedLanguage]);

  useEffect(() => {
    if (!isSettled) return;
    if (!isAuthenticated) {
      void supportChat.registerUnidentifiedUser();
      void supportChat.updateUser({ name: `Guest (${PLATFORM})` });
    }
    if (!isWeb && IS_PROD && settings.recordingKey) sessionRecording.start(settings.recordingKey);
  }, [isSettled, isAuthenticated]);

  useEffect(() => {
    // The screens that hide the splash are not drawn now.
    if (isAppOutdated || isGalleryAsked) hideSplash();
  }, [isAppOutdated]);

  if (!initPreferedLangFinished || !config) return <StartLoader />;
  if (isGalleryAsked) return <Gallery />;
  if (isAppOutdated) {
    return (
      <>
        <StartLoader />
        <UpgradeToContinueModal storeUrl={appStoreUrl} />
      </>
    );
  }
  return (
    <>
      <ConnectionLostModal />
      <SlowConnectionModal />
      {isFinishedInitAuth ? (
        <Screens isSignedIn={isAuthenticated && !isAuthDataMissing} />
      ) : (
        <StartLoader />
      )}
      <BottomPanel />
    </>
  );
}

function Screens({ isSignedIn }: { isSignedIn: boolean }) {
  useBrowserHistory(isSignedIn);
  useUnmarkedText();
  return isWeb && !isSignedIn ? <WebAuth /> : <Navigation isSignedIn={isSignedIn} />;
}
