import { useDispatch } from 'react-redux';
import { APP_TYPE } from '@/data/accounts/api/appType';
import { ESocialBackend } from '@/data/accounts/auth/authRecords';
import { log, logError } from '@/core/activity/appActivitySlice';
import { authorize } from '@/platform/identity/authorize';
import { google } from './identityProviders';
import { attemptSso } from './ssoAttempt';

export function useGoogleAuth() {
  const dispatch = useDispatch();

  const askGoogle = async () => {
    const { accessToken } = await authorize(google);
    const payload = { app: APP_TYPE, backend: ESocialBackend.google, creator: true as const };
    dispatch(log({ event: 'useGoogleAuth: loginOrRegisterWithSocialToken', data: { payload } }));
    return { ...payload, token: accessToken };
  };

  return () => {
    dispatch(log({ event: 'useGoogleAuth' }));
    return attemptSso(askGoogle, error => {
      dispatch(logError({ event: 'useGoogleAuth: error', data: { error } }));
    });
  };
}
