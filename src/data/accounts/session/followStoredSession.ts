import { call, put, select } from 'typed-redux-saga';
import {
  isFinishedInitAuthSelector,
  isSessionExpiredSelector,
  userIdSelector,
} from '@/data/accounts/auth/authSelectors';
import {
  initAuthRequest,
  sessionExpired,
  sessionResumed,
  storedSessionChanged,
} from '@/data/accounts/auth/authSlice';
import { coreHost } from '@/core/host/host';
import { getUnsavedParts } from '@/core/unsaved_work/unsavedWork';
import { i18n } from '@/core/texts/i18n';
import { toast } from '@/ui/toasts/toast';
import { storedSession } from '@/core/http/storedSession';
import { tokenRef } from '@/core/http/vesksApi';
import { endHere } from './expiredSession';

export const watchStoredSession = () =>
  storedSession.onChange(() => coreHost().dispatch(storedSessionChanged()));

/**
 * The tabs of a browser have one session. Signed out in one of them, the others end, too; signed in
 * as somebody else, they go over to that user. One with unsaved work waits for its user.
 */
export function* followStoredSession() {
  // The restore under way looks by itself whether it still holds.
  if (!(yield* select(isFinishedInitAuthSelector))) return;
  const stored = yield* call(storedSession.read);
  const userId = yield* select(userIdSelector);
  if (stored.userId !== (userId === undefined ? null : String(userId))) {
    // Nobody was asked whether to give that up: it waits behind the question to sign in again.
    if (userId !== undefined && getUnsavedParts(true).length > 0) {
      yield* put(sessionExpired());
      return;
    }
    if (userId !== undefined) yield* endHere();
    if (stored.userId) yield* put(initAuthRequest(''));
    else toast(i18n.t('authForm.loggedOutElsewhere'));
  } else if (stored.token) {
    // Renewed by the other tab, or signed in there again.
    tokenRef.current = stored.token;
    if (yield* select(isSessionExpiredSelector)) yield* put(sessionResumed());
  }
}
