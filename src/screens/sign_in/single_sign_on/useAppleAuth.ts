import { jwtDecode } from 'jwt-decode';
import { useSelector } from 'react-redux';
import { APP_TYPE } from '@/data/accounts/api/appType';
import { isSessionExpiredSelector } from '@/data/accounts/auth/authSelectors';
import { ESocialBackend, type SocialSignInPayload } from '@/data/accounts/auth/authRecords';
import type { ExternalAction } from '@/core/activity/appActivityRecords';
import { externalActionSelector } from '@/core/activity/appActivitySelectors';
import { BASE_BACKEND_URL } from '@/core/environment/environment';
import { appleSignIn } from '@/platform/identity/appleSignIn';
import { isWeb } from '@/platform/os';
import { createUuid } from '@/platform/random/createUuid';
import { APPLE_AUTHORIZE_URL, APPLE_SIGN_IN_CLIENT_ID } from './identityProviders';
import { attemptSso } from './ssoAttempt';

async function askApple(): Promise<SocialSignInPayload> {
  const { code, idToken, email } = await appleSignIn.signIn({
    clientId: APPLE_SIGN_IN_CLIENT_ID,
    authorizeUrl: APPLE_AUTHORIZE_URL,
    nonce: createUuid(),
    state: createUuid(),
  });
  return {
    token: code,
    app: APP_TYPE,
    backend: ESocialBackend.appleWeb,
    creator: true,
    email: jwtDecode<{ email?: string }>(idToken).email ?? email,
  };
}

/**
 * The web app leaves its page for Apple's. That one posts its answer to the backend, which leads
 * back here with a token in the address.
 */
function goToApple(pending: ExternalAction | null, isExpired: boolean) {
  const { origin, pathname } = globalThis.location;
  // What the app remembers of an access code is gone with the page.
  const joins =
    pending?.action === 'joinOrganization'
      ? `&${new URLSearchParams({ action: pending.action, code: String(pending.code) })}`
      : '';
  const state = { app: APP_TYPE, redirect: `${origin}${pathname}?token=ACCESS_TOKEN${joins}` };
  const query = new URLSearchParams({
    client_id: APPLE_SIGN_IN_CLIENT_ID,
    redirect_uri: `${BASE_BACKEND_URL}/teams/get_auth_token/`,
    scope: 'name email',
    response_type: 'code id_token',
    response_mode: 'form_post',
    state: encodeURIComponent(JSON.stringify(state)),
  });
  const address = `${APPLE_AUTHORIZE_URL}?${query}`;
  // Work waits on this page: it hears of a sign-in in another tab.
  if (isExpired) globalThis.open(address);
  else globalThis.location.assign(address);
}

/** A refusal at Apple's shows as the landing's error line only. */
export function useAppleAuth() {
  const pending = useSelector(externalActionSelector);
  const isExpired = useSelector(isSessionExpiredSelector);
  return () => (isWeb ? goToApple(pending, isExpired) : attemptSso(askApple));
}
