import { createAction } from '@reduxjs/toolkit';
import { call, select, take } from 'typed-redux-saga';
import { isInvitedSelector } from '@/core/activity/appActivitySelectors';
import { userSelector } from '@/data/accounts/auth/authSelectors';
import { isAuthDataMissingSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setIsAuthDataMissing } from '@/data/accounts/auth_form/authFormSlice';
import { unfinishedStep } from '@/data/accounts/session/unfinishedStep';
import { makeOwnOrganization } from './makeOwnOrganization';

/** The sign-up of an earlier run of the app has not brought it. */
export const ownOrganizationAwaited = createAction('OWN_ORGANIZATION_AWAITED');

export const ownOrganization = unfinishedStep('own-organization');

/**
 * After a sign-up: who brought no access code gets an organization of their own, so that the first
 * vesk can be made at once.
 */
export function* ownOrganizationSaga() {
  if (yield* select(isInvitedSelector)) return;
  yield* ownOrganization.begin();
  // Its form still asks for the name.
  while (yield* select(isAuthDataMissingSelector)) yield* take(setIsAuthDataMissing);
  const user = yield* select(userSelector);
  if (user?.organizations.length === 0) yield* call(makeOwnOrganization);
  yield* call(ownOrganization.end);
}
