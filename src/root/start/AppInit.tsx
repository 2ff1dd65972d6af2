import { useSelector } from 'react-redux';
import { translationsAreInitializedSelector } from '@/core/activity/appActivitySelectors';
import { useVersionCheck } from '@/root/version_check/useVersionCheck';
import { App } from './App';
import { StartLoader } from './StartLoader';
import { useStartUp } from './useStartUp';

/** Starts the launch and waits for the texts and for the store's word on this version. */
export function AppInit() {
  const { handleCheckVersion, isAppOutdated, isInProgress, appStoreUrl } = useVersionCheck();
  const hasTexts = useSelector(translationsAreInitializedSelector);
  useStartUp(handleCheckVersion);

  if (!hasTexts || isInProgress) return <StartLoader />;
  return <App appStoreUrl={appStoreUrl} isAppOutdated={isAppOutdated} />;
}
