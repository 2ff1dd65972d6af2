import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { authFailureSelector, isRestoreDelayedSelector } from '@/data/accounts/auth/authSelectors';
import { initAuthRequest, logout } from '@/data/accounts/auth/authSlice';
import { loadConfig } from '@/core/activity/appActivitySlice';
import {
  configFailureSelector,
  translationsAreInitializedSelector,
} from '@/core/activity/appActivitySelectors';
import { useNetworkState } from '@/platform/network/useNetworkState';
import { hideSplash } from '@/platform/splash/hideSplash';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { FullScreenLoader } from '@/ui/loaders/FullScreenLoader';
import { StartNotice } from './StartNotice';
import { startTexts } from './startTexts';

/** A start that takes longer than this says so, ms. */
const PATIENCE = 6000;

/** Stands behind the splash; after a while it says who keeps it waiting. */
export function StartLoader() {
  const dispatch = useDispatch();
  const hasTexts = useSelector(translationsAreInitializedSelector);
  const isRestoreDelayed = useSelector(isRestoreDelayedSelector);
  const configFailure = useSelector(configFailureSelector);
  const restoreFailure = useSelector(authFailureSelector);
  // As soon as there are texts, a notice over the whole app says it.
  const isToldOffline = useNetworkState().isConnected === false && hasTexts;
  const [isLate, setLate] = useState(false);
  const isStuck = isLate && (!hasTexts || isRestoreDelayed);
  const hasNews = isStuck || isToldOffline;

  useEffect(() => {
    if (isToldOffline) return undefined;
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setLate(false);
    };
  }, [isToldOffline]);
  useEffect(() => {
    if (hasNews) hideSplash();
  }, [hasNews]);

  if (!isStuck) return <FullScreenLoader />;
  const texts = startTexts();
  const isServerDown = (hasTexts ? restoreFailure : configFailure) === 'server';
  const tryAgain = () => dispatch(hasTexts ? initAuthRequest('') : loadConfig());
  return (
    <StartNotice
      title={texts.title}
      description={isServerDown ? texts.serverFailure : texts.description}
    >
      <GenericButton content={texts.tryAgain} onPress={tryAgain} width={200} />
      {isRestoreDelayed && (
        <GenericButton
          content={texts.logOut}
          look="quiet"
          onPress={() => dispatch(logout())}
          width={200}
        />
      )}
    </StartNotice>
  );
}
