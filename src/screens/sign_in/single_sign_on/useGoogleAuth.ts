import { useDispatch } from 'react-redux';
import { APP_TYPE } from '@/data/accounts/api/appType';
import { ESocialBackend } from '@/data/accounts/auth/authRecords';
import { loginOrRegisterWithSocialToken } from '@/data/accounts/auth/authSlice';
import { log, logError } from '@/core/activity/appActivitySlice';
import { authorize } from '@/platform/identity/authorize';
import { askGoogle } from '@/platform/identity/googleSignIn';
import { google, googleIds, isGooglePlayed } from './identityProviders';
import { attemptSso } from './ssoAttempt';

export function useGoogleAuth() {
  const dispatch = useDispatch();

  const ask = async () => {
    const { accessToken } =
      askGoogle && !isGooglePlayed ? await askGoogle(googleIds) : await authorize(google);
    const payload = { app: APP_TYPE, backend: ESocialBackend.google, creator: true as const };
    dispatch(log({ event: 'useGoogleAuth: loginOrRegisterWithSocialToken', data: { payload } }));
    return loginOrRegisterWithSocialToken({ ...payload, token: accessToken });
  };

  return () => {
    dispatch(log({ event: 'useGoogleAuth' }));
    return attemptSso(ask, error => {
      dispatch(logError({ event: 'useGoogleAuth: error', data: { error } }));
    });
  };
}
