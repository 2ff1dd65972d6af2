import { useSelector } from 'react-redux';
import { APP_TYPE } from '@/data/accounts/api/appType';
import { isSessionExpiredSelector } from '@/data/accounts/auth/authSelectors';
import { initAuthRequest } from '@/data/accounts/auth/authSlice';
import { EAuthFlowType } from '@/data/accounts/auth_form/authFormRecords';
import { currentFlowSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { noteSignUpAway } from '@/data/accounts/session/signUpAway';
import type { ExternalAction } from '@/core/activity/appActivityRecords';
import { externalActionSelector } from '@/core/activity/appActivitySelectors';
import { BASE_BACKEND_URL } from '@/core/environment/environment';
import { openSignInSheet } from '@/platform/identity/signInSheet';
import { SHEET_RETURN } from '@/platform/links/sheetReturn';
import { isWeb } from '@/platform/os';
import { APPLE_AUTHORIZE_URL, APPLE_SIGN_IN_CLIENT_ID } from './identityProviders';
import { attemptSso } from './ssoAttempt';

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

/**
 * Phones show Apple's page in a sheet of the browser, iPhones too: a code of their own dialog belongs to
 * the app's id, and the backend exchanges those of the service's.
 */
async function askApple() {
  const answer = await openSignInSheet(addressOfApple(`${SHEET_RETURN}?token=ACCESS_TOKEN`));
  const query = answer.split('?')[1];
  if (!new URLSearchParams(query).get('token')) throw new Error('Apple’s page gave no token.');
  return initAuthRequest(query);
}

/** A refusal at Apple's shows as the landing's error line only. */
export function useAppleAuth() {
  const pending = useSelector(externalActionSelector);
  const isExpired = useSelector(isSessionExpiredSelector);
  const isSignUp = useSelector(currentFlowSelector) === EAuthFlowType.SIGN_UP;
  return () => {
    if (isSignUp) noteSignUpAway();
    if (isWeb) goToApple(pending, isExpired);
    else void attemptSso(askApple);
  };
}
