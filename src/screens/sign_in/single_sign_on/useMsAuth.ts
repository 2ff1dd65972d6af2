import { useDispatch } from 'react-redux';
import { loginOrRegisterWithSocialToken } from '@/data/accounts/auth/authSlice';
import { logError } from '@/core/activity/appActivitySlice';
import { plainApi } from '@/core/http/plainApi';
import { authorize } from '@/platform/identity/authorize';
import { getMicrosoftPayload } from './getMicrosoftPayload';
import { microsoft, MICROSOFT_PROFILE_URL } from './identityProviders';
import { attemptSso } from './ssoAttempt';

async function askMicrosoft() {
  const tokens = await authorize(microsoft);
  const headers = { Authorization: `Bearer ${tokens.accessToken}` };
  const { data } = await plainApi.get<{ mail?: string }>(MICROSOFT_PROFILE_URL, { headers });
  return loginOrRegisterWithSocialToken(getMicrosoftPayload(tokens, data.mail));
}

export function useMsAuth() {
  const dispatch = useDispatch();
  return () =>
    attemptSso(askMicrosoft, error => {
      dispatch(logError({ event: 'useMsAuth: error', error }));
    });
}
