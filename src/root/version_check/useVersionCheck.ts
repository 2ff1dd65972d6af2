import { useCallback, useState } from 'react';
import { EEnvironment, ENV } from '@/core/environment/environment';
import { localOrigin, settings } from '@/core/environment/settings';
import { isWeb } from '@/platform/os';
import { lookUpStoreVersion } from '@/platform/store_version/lookUpStoreVersion';
import { isNewerMajor } from './isNewerMajor';

const LOOKUP_URL = settings.storeLookupUrl || `${localOrigin}/stores/lookup`;

/** The first screen waits no longer; a later answer still counts. */
const LONGEST_PROGRESS_MS = 3000;

export function useVersionCheck() {
  const [appStoreUrl, setAppStoreUrl] = useState('');
  const [isInProgress, setIsInProgress] = useState(false);

  const handleCheckVersion = useCallback(async (showProgress = false) => {
    if (isWeb || ENV === EEnvironment.QA) return;
    if (showProgress) setIsInProgress(true);
    const timer = setTimeout(() => setIsInProgress(false), LONGEST_PROGRESS_MS);
    try {
      const { storeUrl, latestVersion, currentVersion } = await lookUpStoreVersion(
        LOOKUP_URL,
        settings.appStoreId,
      );
      if (isNewerMajor(latestVersion, currentVersion)) setAppStoreUrl(storeUrl);
    } catch {
      // A store that can't be asked keeps nobody out.
    }
    clearTimeout(timer);
    setIsInProgress(false);
  }, []);

  return { handleCheckVersion, isAppOutdated: appStoreUrl !== '', isInProgress, appStoreUrl };
}
