import { call, put, select } from 'typed-redux-saga';
import { fetchOrg, fetchOrgSuccess } from '@/data/accounts/organizations/organizationSlice';
import { formatActiveOrgIdFromServer } from '@/data/accounts/auth/defaultOrganization';
import { isAuthDataMissingSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setIsAuthDataMissing, setMissedAuthData } from '@/data/accounts/auth_form/authFormSlice';
import type { UserRecord } from '@/data/accounts/userRecords';
import { log, logError } from '@/core/activity/appActivitySlice';
import { setVesksApiAuthorization, tokenRef } from '@/core/http/vesksApi';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';

let last: Promise<void> = Promise.resolve();

/**
 * Stores the token for the next start, or removes it. One after the other: a removal that follows a
 * slow write must win.
 */
function keepToken(token: string | null): Promise<void> {
  const change = () => (token ? tokenStorage.write(token) : tokenStorage.remove());
  last = last.then(change, change);
  return last;
}

/** Signs the client in, or out with null, and keeps that for the next start. */
export function* registerTokens(token: string | null) {
  yield* call(setVesksApiAuthorization, token);
  yield* storeToken();
}

/** Stores the client's token: an answer may have renewed the one that was signed in with. */
export function* storeToken() {
  try {
    yield* call(keepToken, tokenRef.current);
  } catch (error) {
    // The session holds for this run.
    yield* put(logError({ event: 'storeToken: error', error }));
  }
}

/** Loads where the user works; without an organization nothing of an earlier one may stay. */
export function* loadDefaultOrganization({ organizations }: UserRecord) {
  const id = formatActiveOrgIdFromServer(organizations);
  yield* put(id === undefined ? fetchOrgSuccess({}) : fetchOrg(id));
}

const isComplete = ({ email, first_name, last_name }: UserRecord) =>
  Boolean(email && (first_name || last_name));

/** Keeps a user without e-mail or name in the sign-in stack, at the form that asks for them. */
export function* askForMissingData(workflow: string, user: UserRecord) {
  if (isComplete(user)) {
    // An earlier user may have turned back at that form.
    if (yield* select(isAuthDataMissingSelector)) yield* put(setIsAuthDataMissing(false));
    return;
  }
  yield* put(log({ event: `${workflow}: missingAuthData`, data: { user } }));
  yield* put(
    setMissedAuthData({
      isAuthDataMissing: true,
      firstName: user.first_name || '',
      lastName: user.last_name || '',
      email: user.email || '',
      phone: user.phone || '',
    }),
  );
}
