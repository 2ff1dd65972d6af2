import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { logout } from '@/data/accounts/auth/authSlice';
import { restartApp } from '@/platform/restart/restartApp';
import { hideSplash } from '@/platform/splash/hideSplash';
import { NoticeButton, StartNotice } from './StartNotice';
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
      <NoticeButton text={texts.reload} onPress={() => void restartApp()} />
      <NoticeButton isQuiet text={texts.logOut} onPress={logOut} />
    </StartNotice>
  );
}
