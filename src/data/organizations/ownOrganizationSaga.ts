import { createAction } from '@reduxjs/toolkit';
import { call, put, select, take } from 'typed-redux-saga';
import { isInvitedSelector } from '@/core/activity/appActivitySelectors';
import { userIdSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { isAuthDataMissingSelector } from '@/data/accounts/auth_form/authFormSelectors';
import { setIsAuthDataMissing } from '@/data/accounts/auth_form/authFormSlice';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { makeOwnOrganization } from './makeOwnOrganization';

/** The sign-up of an earlier run of the app has not brought it. */
export const ownOrganizationAwaited = createAction('OWN_ORGANIZATION_AWAITED');

/** Who still waits for an organization of their own: a user's id. */
const KEY = 'own-organization';

/**
 * After a sign-up: who brought no access code gets an organization of their own, so that the first
 * vesk can be made at once.
 */
export function* ownOrganizationSaga() {
  if (yield* select(isInvitedSelector)) return;
  yield* call(deviceStorage.setItem, KEY, String(yield* select(userIdSelector)));
  // Its form still asks for the name.
  while (yield* select(isAuthDataMissingSelector)) yield* take(setIsAuthDataMissing);
  const user = yield* select(userSelector);
  if (user?.organizations.length === 0) yield* call(makeOwnOrganization);
  yield* call(deviceStorage.removeItem, KEY);
}

/** For a newcomer whom the server, or a reload, has left without one. */
export function* resumeOwnOrganizationSaga() {
  const userId = yield* select(userIdSelector);
  if (userId === undefined) return;
  const awaiting = yield* call(deviceStorage.getItem, KEY);
  if (awaiting === String(userId)) yield* put(ownOrganizationAwaited());
}
