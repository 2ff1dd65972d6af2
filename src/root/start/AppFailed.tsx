import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { logout } from '@/data/accounts/auth/authSlice';
import { restartApp } from '@/platform/restart/restartApp';
import { hideSplash } from '@/platform/splash/hideSplash';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { StartNotice } from './StartNotice';
import { startTexts } from './startTexts';

/** The app can't be drawn at all, say for an odd record of its user. */
export function AppFailed({ onLoggedOut }: { onLoggedOut: () => void }) {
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
