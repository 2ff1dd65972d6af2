import type { Action } from '@reduxjs/toolkit';
import { loginOrRegisterWithSocialTokenError } from '@/data/accounts/auth/authSlice';
import { failureOf } from '@/core/errors/failureOf';
import { coreHost } from '@/core/host/host';
import { closeSignInWindow } from '@/platform/identity/signInWindow';
import { setSsoInProgressService } from './ssoInProgress';

/** The sign-in whose answer the app waits for: any other comes too late. */
let waiting: object | undefined;

/**
 * Asks a provider who the user is and dispatches the answer: the action that signs in with it. Never
 * fails: the form says what went wrong, `onFailure` keeps the record.
 */
export async function attemptSso(ask: () => Promise<Action>, onFailure?: (error: unknown) => void) {
  // The second of two fast taps.
  if (waiting) return;
  const attempt = {};
  waiting = attempt;
  const { dispatch } = coreHost();
  setSsoInProgressService(true);
  try {
    const signIn = await ask();
    if (waiting === attempt) dispatch(signIn);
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
