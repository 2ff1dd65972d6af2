/*
 * Signs a user in with a Microsoft account. The hook returns a function that hands askMicrosoft to
 * the shared sign-in attempt, together with a handler that logs an error and shows the network
 * notice. askMicrosoft authorizes, reads the mail address from the profile and builds the payload.
 */
import { jwtDecode } from 'jwt-decode';
import { useDispatch } from 'react-redux';
import { APP_TYPE, MS_PERSONAL_TENANT_ID } from '@/accounts/api/appType';
import { ESocialBackend, type SocialSignInPayload } from '@/accounts/auth/authRecords';
import { logError } from '@/app/core/activity/appActivitySlice';
import { coreHost } from '@/app/core/host/host';
import { plainApi } from '@/app/core/http/plainApi';
import { authorize } from '@/platform/identity/authorize';
import { microsoft, MICROSOFT_PROFILE_URL } from './identityProviders';
import { attemptSso } from './ssoAttempt';

/** The tenant that an account belongs to: named by itself, or as part of who issued the token. */
function getTenantId(idToken?: string) {
  if (!idToken) return undefined;
  const { tid, iss } = jwtDecode<{ tid?: string; iss?: string }>(idToken);
  // An issuer path ending in "/", 36 hex digits or dashes and "/v2.0" yields those 36 characters;
  // tid wins when both are there.
  return tid ?? iss?.match(/\/([\da-f-]{36})(\/|$)/)?.[1];
}

async function askMicrosoft(): Promise<SocialSignInPayload> {
  const { accessToken, idToken } = await authorize(microsoft);
  const headers = { Authorization: `Bearer ${accessToken}` };
  const { data } = await plainApi.get<{ mail?: string }>(MICROSOFT_PROFILE_URL, { headers });
  const tenantId = getTenantId(idToken);
  // Without a tenant the payload could neither name the organization nor choose between the two
  // tokens below.
  if (!idToken || !tenantId) {
    throw new Error("Users of Microsoft's consumer mail service cannot sign in.");
  }
  return {
    token: tenantId === MS_PERSONAL_TENANT_ID ? idToken : accessToken,
    app: APP_TYPE,
    backend: ESocialBackend.microsoft,
    creator: true,
    needToAddOrgByTenant: true,
    tenant_id: tenantId,
    email: data.mail,
  };
}

export function useMsAuth() {
  const dispatch = useDispatch();
  return () =>
    attemptSso(askMicrosoft, error => {
      dispatch(logError({ event: 'useMsAuth: error', error }));
      coreHost().showNetworkError();
    });
}
