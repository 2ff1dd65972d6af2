import type { AxiosError } from 'axios';
import { put, select, spawn, take } from 'typed-redux-saga';
import { USER_PATH } from '@/core/http/askEarly';
import { isSessionExpiredSelector, userIdSelector } from '@/data/accounts/auth/authSelectors';
import {
  initAuthFailure,
  initAuthRequest,
  logout,
  sessionExpired,
  sessionResumed,
} from '@/data/accounts/auth/authSlice';
import { isAuthDataMissingSelector } from '@/data/accounts/auth_form/authFormSelectors';
import type { UserRecord } from '@/data/accounts/userRecords';
import { coreHost } from '@/core/host/host';
import { plainApi } from '@/core/http/plainApi';
import { currentSession } from '@/core/http/authorization';
import { storedSession } from '@/core/http/storedSession';
import { type Asked, tokenRef, VesksApi } from '@/core/http/vesksApi';
import { reported } from '@/core/workflows/reported';
import { registerTokens, storeSession } from './signInSteps';

/** The question to sign in again, while it is open. */
let question: { refused: string; answer: Promise<boolean> } | undefined;
let settle: (isBack: boolean) => void = () => undefined;

/**
 * A call that is refused because the session has ended waits until the user has signed in again, and
 * is then sent once more: the workflow that sent it goes on as if nothing had been. Any other refusal
 * is its caller's.
 */
for (const api of [VesksApi, plainApi]) {
  api.interceptors.response.use(undefined, async (error: AxiosError) => {
    const asked = error.config as Asked | undefined;
    const isOfSession = asked?.askedIn === currentSession() && !asked.isRepeated;
    if (error.response?.status !== 401 || !isOfSession) throw error;
    const refused = tokenOf(asked);
    // Other services refuse for reasons of their own.
    if (refused === null && api === plainApi) throw error;
    if (!(await isSignedInAgain(refused ?? '', asked))) throw error;
    return api.request({ ...withNewToken(asked, refused), isRepeated: true } as Asked);
  });
}

/** Some services take it in the body. */
function tokenOf({ headers, data }: Asked) {
  const inHeader = /^Bearer (.+)/.exec(String(headers.Authorization))?.[1];
  return inHeader ?? /"token":"([^"]+)"/.exec(String(data))?.[1] ?? null;
}

/** `VesksApi` writes its header itself. */
function withNewToken(asked: Asked, refused: string | null): Asked {
  const token = tokenRef.current;
  if (!refused || !token) return asked;
  if (asked.headers.Authorization) asked.headers.set('Authorization', `Bearer ${token}`);
  else asked.data = String(asked.data).replace(refused, token);
  return asked;
}

async function isSignedInAgain(refused: string, { url, askedIn, isReport }: Asked) {
  const { dispatch, getIdentity, getState } = coreHost();
  if (!getIdentity().user || isAuthDataMissingSelector(getState())) return false;
  // The token of a new sign-in is no good either: its form says so.
  if (question) return question.refused === refused && question.answer;
  if (await takeNewerToken(refused)) return true;
  if (isReport || !(url === USER_PATH || (await hasSessionEnded()))) return false;
  // Somebody may have signed out meanwhile.
  if (askedIn !== currentSession()) return false;
  question ??= { refused, answer: new Promise(resolve => (settle = resolve)) };
  dispatch(sessionExpired());
  return question.answer;
}

/** Under way: one for all calls that are refused together. */
let check: Promise<boolean> | undefined;

/** Whoever may read their own record is signed in, whatever else a service refuses them. */
const hasSessionEnded = () =>
  (check ??= VesksApi.get(USER_PATH, { isRepeated: true } as Partial<Asked>)
    .then(
      () => false,
      (error: AxiosError) => error.response?.status === 401,
    )
    .finally(() => (check = undefined)));

/** An answer that came meanwhile or another tab may have brought one. */
async function takeNewerToken(refused: string) {
  if ((tokenRef.current ?? '') !== refused) return true;
  const isOwn = await storedSession.isMine().catch(() => false);
  const { token } = isOwn ? await storedSession.read() : { token: null };
  if (!token || token === refused) return false;
  tokenRef.current = token;
  return true;
}

export function answerQuestion({ type }: { type: string }) {
  question = undefined;
  settle(type === sessionResumed.type);
}

/**
 * Whoever signs in again after the session has expired goes on where they were: nothing is loaded
 * anew. Somebody else begins at the home. Answers whether it was such a sign-in.
 */
export function* resumeSession(user: UserRecord, token: string) {
  if (!(yield* select(isSessionExpiredSelector))) return false;
  if ((yield* select(userIdSelector)) === user.id) {
    tokenRef.current = token;
    yield* storeSession(user);
    yield* put(sessionResumed());
  } else {
    // The sign-out ends the workflow that calls this.
    yield* spawn(reported('changeUser', changeUser), user, token);
  }
  return true;
}

function* changeUser(user: UserRecord, token: string) {
  yield* endHere();
  yield* registerTokens(token, user);
  yield* put(initAuthRequest(''));
}

/** Empties this tab; the session itself goes on or has ended elsewhere. */
export function* endHere() {
  yield* put(logout({ hasEnded: true }));
  yield* take(initAuthFailure);
}
