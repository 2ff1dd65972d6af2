import type { PayloadAction } from '@reduxjs/toolkit';
import type { AxiosError } from 'axios';
import {
  call,
  cancel,
  delay,
  fork,
  put,
  race,
  select,
  take,
  type SagaGenerator,
} from 'typed-redux-saga';
import { getUser } from '@/data/accounts/api/accountsApi';
import { isRestoreDelayedSelector } from '@/data/accounts/auth/authSelectors';
import { initAuthDelayed, initAuthFailure, initAuthSuccess } from '@/data/accounts/auth/authSlice';
import type { UserRecord } from '@/data/accounts/userRecords';
import { logError, setIsConnected } from '@/core/activity/appActivitySlice';
import { failureOf } from '@/core/errors/failureOf';
import { storedSession } from '@/core/http/storedSession';
import { setVesksApiAuthorization } from '@/core/http/vesksApi';
import { isWeb } from '@/platform/os';
import { isKnownSignedOut } from '@/platform/page/isKnownSignedOut';
import { removeFromPageAddress } from '@/platform/page/pageQuery';
import { finishEndingCookieSession } from './cookieSession';
import { initializeNotifications } from './initializeNotifications';
import {
  askForMissingData,
  isStillNew,
  loadDefaultOrganization,
  storeSession,
} from './signInSteps';
import { takeSignUpAway } from './signUpAway';

/** After this the start says that it is still trying, ms. */
const PATIENCE = 4000;
const LONGEST_WAIT = 30000;

/** Signs in whoever was signed in at the last start, or whoever the page's address names. */
export function* initAuthSaga({ payload: query }: PayloadAction<string | undefined>) {
  // Otherwise the address would sign in again at each reload, and stand in the history.
  yield* call(removeFromPageAddress, ['token']);
  const late = yield* fork(sayWhenLate);
  const user = yield* restoreUser(new URLSearchParams(query).get('token'));
  yield* cancel(late);
  if (user) {
    yield* storeSession(user);
    yield* loadDefaultOrganization(user);
    yield* askForMissingData('initAuthSaga', user);
    const hasSignedUp = yield* call(hasJustSignedUp, user);
    yield* put(initAuthSuccess({ user, isSignup: hasSignedUp }));
  } else {
    yield* put(initAuthFailure());
  }
  yield* put(initializeNotifications());
}

async function hasJustSignedUp(user: UserRecord) {
  const wasAway = await takeSignUpAway().catch(() => false);
  // Who had an account before comes back with its organizations.
  return isStillNew(user) || (wasAway && user.organizations.length === 0);
}

function* sayWhenLate() {
  yield* delay(PATIENCE);
  // After a failure its cause is known already.
  if (!(yield* select(isRestoreDelayedSelector))) yield* put(initAuthDelayed('connection'));
}

/** A refused token of a link leaves the stored session as it was. */
function* restoreUser(linkedToken: string | null) {
  const linked = linkedToken && (yield* loadUserOf(linkedToken));
  if (linked) return linked;
  while (true) {
    const storedToken = yield* takeUpStoredSession();
    const stored = storedToken && (yield* loadUserOf(storedToken));
    const user = stored || (isWeb ? yield* loadUserOfCookie() : undefined);
    // Another tab may have signed out meanwhile, or in as somebody else.
    if (yield* call(isStillStored)) return user;
  }
}

// Without storage there is nobody to share it with.
export const isStillStored = () => storedSession.isMine().catch(() => true);

function* takeUpStoredSession() {
  try {
    return yield* call(storedSession.takeUp);
  } catch (error) {
    yield* put(logError({ event: 'initAuthSaga: error', error }));
    return null;
  }
}

/** Nobody when the server refuses the token. Without a true answer it goes on asking. */
function* loadUserOf(token: string) {
  yield* call(setVesksApiAuthorization, token);
  for (let wait = 1000; ; wait = Math.min(2 * wait, LONGEST_WAIT)) {
    try {
      return yield* call(getUser);
    } catch (error) {
      yield* put(logError({ event: 'initAuthSaga: error', error }));
      const { response } = error as Partial<AxiosError>;
      if (response?.status === 401 || response?.status === 403) return undefined;
      yield* put(initAuthDelayed(failureOf(error)));
      yield* race({ waited: delay(wait), connected: take(isConnectedAgain) });
    }
  }
}

const isConnectedAgain = (action: unknown) =>
  setIsConnected.match(action) && action.payload === true;

/** Who is signed in by the browser's cookie alone. Most visitors aren't: one question is enough. */
function* loadUserOfCookie(): SagaGenerator<UserRecord | undefined> {
  yield* call(setVesksApiAuthorization, null);
  try {
    if (yield* call(finishEndingCookieSession)) return undefined;
    return isKnownSignedOut() ? undefined : yield* call(getUser);
  } catch {
    return undefined;
  }
}
