import { jwtDecode } from 'jwt-decode';
import { useSelector } from 'react-redux';
import { APP_TYPE } from '@/data/accounts/api/appType';
import { isSessionExpiredSelector } from '@/data/accounts/auth/authSelectors';
import { ESocialBackend, type SocialSignInPayload } from '@/data/accounts/auth/authRecords';
import {
  initAuthRequest,
  loginOrRegisterWithSocialTokenError,
} from '@/data/accounts/auth/authSlice';
import type { ExternalAction } from '@/core/activity/appActivityRecords';
import { externalActionSelector } from '@/core/activity/appActivitySelectors';
import { BASE_BACKEND_URL } from '@/core/environment/environment';
import { failureOf } from '@/core/errors/failureOf';
import { coreHost } from '@/core/host/host';
import { appleSignIn } from '@/platform/identity/appleSignIn';
import { openSignInSheet, SHEET_RETURN } from '@/platform/identity/signInSheet';
import { IS_ANDROID, inBrowser, isWeb } from '@/platform/os';
import { createUuid } from '@/platform/random/createUuid';
import { APPLE_AUTHORIZE_URL, APPLE_SIGN_IN_CLIENT_ID } from './identityProviders';
import { attemptSso } from './ssoAttempt';
import { setSsoInProgressService } from './ssoInProgress';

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
 * Apple's page posts its answer to the backend, which leads on to `redirect`, with a token in place of
 * "ACCESS_TOKEN".
 */
function addressOfApple(redirect: string) {
  const query = new URLSearchParams({
    client_id: APPLE_SIGN_IN_CLIENT_ID,
    redirect_uri: `${BASE_BACKEND_URL}/teams/get_auth_token/`,
    scope: 'name email',
    response_type: 'code id_token',
    response_mode: 'form_post',
    state: encodeURIComponent(JSON.stringify({ app: APP_TYPE, redirect })),
  });
  return `${APPLE_AUTHORIZE_URL}?${query}`;
}

/** The web app leaves its page for Apple's, and is led back to it. */
function goToApple(pending: ExternalAction | null, isExpired: boolean) {
  const { origin, pathname } = globalThis.location;
  // What the app remembers of an access code is gone with the page.
  const joins =
    pending?.action === 'joinOrganization'
      ? `&${new URLSearchParams({ action: pending.action, code: String(pending.code) })}`
      : '';
  const address = addressOfApple(`${origin}${pathname}?token=ACCESS_TOKEN${joins}`);
  // Work waits on this page: it hears of a sign-in in another tab.
  if (isExpired) globalThis.open(address);
  else globalThis.location.assign(address);
}

/** Android has no sign-in of Apple's: a sheet of the browser shows the page, and leads back to the app. */
async function askAppleInSheet() {
  const { dispatch } = coreHost();
  setSsoInProgressService(true);
  try {
    const answer = await openSignInSheet(addressOfApple(`${SHEET_RETURN}?token=ACCESS_TOKEN`));
    setSsoInProgressService(false);
    dispatch(initAuthRequest(answer.split('?')[1]));
  } catch (error) {
    setSsoInProgressService(false);
    dispatch(loginOrRegisterWithSocialTokenError(failureOf(error)));
  }
}

/** A refusal at Apple's shows as the landing's error line only. */
export function useAppleAuth() {
  const pending = useSelector(externalActionSelector);
  const isExpired = useSelector(isSessionExpiredSelector);
  if (isWeb) return () => goToApple(pending, isExpired);
  return IS_ANDROID && !inBrowser ? askAppleInSheet : () => attemptSso(askApple);
}
