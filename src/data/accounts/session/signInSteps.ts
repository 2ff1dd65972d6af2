import { call, put, select } from 'typed-redux-saga';
import { fetchOrg, fetchOrgSuccess } from '@/data/accounts/organizations/organizationSlice';
import { formatActiveOrgIdFromServer } from '@/data/accounts/auth/defaultOrganization';
import { isAuthDataMissingSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setIsAuthDataMissing, setMissedAuthData } from '@/data/accounts/auth_form/authFormSlice';
import type { UserRecord } from '@/data/accounts/userRecords';
import { log, logError } from '@/core/activity/appActivitySlice';
import { setVesksApiAuthorization, tokenRef } from '@/core/http/vesksApi';
import { storedSession } from '@/core/http/storedSession';

/** Signs the client in and keeps that for the next start; signs it out without a user. */
export function* registerTokens(token: string | null, user?: UserRecord) {
  yield* call(setVesksApiAuthorization, token);
  yield* storeSession(user);
}

/** Stores the client's token: an answer may have renewed the one that was signed in with. */
export function* storeSession(user?: UserRecord) {
  try {
    if (user) yield* call(storedSession.keep, user.id, tokenRef.current);
    else yield* call(storedSession.end);
  } catch (error) {
    // The session holds for this run.
    yield* put(logError({ event: 'storeSession: error', error }));
  }
}

/** Loads where the user works; without an organization nothing of an earlier one may stay. */
export function* loadDefaultOrganization({ organizations }: UserRecord) {
  const id = formatActiveOrgIdFromServer(organizations);
  yield* put(id === undefined ? fetchOrgSuccess({}) : fetchOrg(id));
}

const isComplete = ({ email, first_name, last_name }: UserRecord) =>
  Boolean(email && (first_name || last_name));

/** The sign-up was cut short, by a reload or by turning back: what follows one is still to come. */
export const isStillNew = (user: UserRecord) =>
  !isComplete(user) && user.organizations.length === 0;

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
