import type { SocialSignInPayload } from '@/data/accounts/auth/authRecords';
import {
  loginOrRegisterWithSocialToken,
  loginOrRegisterWithSocialTokenError,
} from '@/data/accounts/auth/authSlice';
import { failureOf } from '@/core/errors/failureOf';
import { coreHost } from '@/core/host/host';
import { closeSignInWindow } from '@/platform/identity/signInWindow';
import { setSsoInProgressService } from './ssoInProgress';

/** The sign-in whose answer the app waits for: any other comes too late. */
let waiting: object | undefined;

/**
 * Asks a provider who the user is and hands the answer to the workflow that signs in with it. Never
 * fails: the form says what went wrong, `onFailure` keeps the record.
 */
export async function attemptSso(
  getPayload: () => Promise<SocialSignInPayload>,
  onFailure?: (error: unknown) => void,
) {
  // The second of two fast taps.
  if (waiting) return;
  const attempt = {};
  waiting = attempt;
  const { dispatch } = coreHost();
  setSsoInProgressService(true);
  try {
    const payload = await getPayload();
    if (waiting === attempt) dispatch(loginOrRegisterWithSocialToken(payload));
  } catch (error) {
    if (waiting !== attempt) return;
    dispatch(loginOrRegisterWithSocialTokenError(failureOf(error)));
    setSsoInProgressService(false);
    onFailure?.(error);
  } finally {
    if (waiting === attempt) waiting = undefined;
  }
}

/** The user turns back while a provider's page is open. */
export function cancelSso() {
  waiting = undefined;
  closeSignInWindow();
  setSsoInProgressService(false);
}
