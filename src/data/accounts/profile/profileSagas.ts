import type { PayloadAction } from '@reduxjs/toolkit';
import type { AxiosError } from 'axios';
import { call, put, select } from 'typed-redux-saga';
import * as accountsApi from '@/data/accounts/api/accountsApi';
import type { ProfileFields, ProfileUpdate } from '@/data/accounts/auth/authRecords';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import {
  refreshUserFailure,
  refreshUserSuccess,
  setRefreshUserErrors,
} from '@/data/accounts/auth/authSlice';
import { setIsAuthDataMissing } from '@/data/accounts/auth_form/authFormSlice';
import type { SignInRefusal } from '@/data/accounts/signInRecords';
import { log } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import { createUuid } from '@/platform/random/createUuid';
import { tellFailure } from '@/ui/toasts/tellFailure';

/** Refusals of a profile that stand at a field of the form. */
const FINALIZE_USER_INFO_ERRORS = {
  phone_conflict: true,
  bad_phone: true,
  email_conflict: true,
  bad_email: true,
};

/** A shorter "number" is no more than a dial code. */
const SHORTEST_PHONE = 6;

/** What the server is sent: empty values mean that nothing was given. */
const getProfileBody = ({ email, phone = '', firstName, lastName }: ProfileFields) => ({
  ...(email && { email }),
  ...(phone.length >= SHORTEST_PHONE && { phone }),
  ...(firstName && { first_name: firstName }),
  ...(lastName && { last_name: lastName }),
});

export function* refreshUserSaga() {
  const user = yield* call(accountsApi.getUser);
  yield* put(refreshUserSuccess({ user, isSignup: false }));
}

export function* updateUserProfileSaga({ payload }: PayloadAction<ProfileUpdate>) {
  const { organizationId, profile_image, onSuccess } = payload;
  const processId = createUuid();
  const userDetailsPayload = {
    ...getProfileBody(payload),
    ...(profile_image && { profile_image }),
  };
  yield* put(
    log({
      event: 'updateUserProfileSaga: start',
      processId,
      data: { userDetailsPayload: { ...userDetailsPayload, organizationId } },
    }),
  );
  try {
    yield* call(saveProfile, organizationId, userDetailsPayload);
    yield* put(log({ event: 'updateUserProfileSaga: updateProfile success', processId }));
    const user = yield* call(accountsApi.getUser);
    yield* put(log({ event: 'updateUserProfileSaga: getUser success', processId, data: { user } }));
    yield* put(refreshUserSuccess({ user, isSignup: false }));
    if (onSuccess) yield* call(onSuccess);
  } catch (error) {
    const data = { error: describeError(error) };
    yield* put(log({ event: 'updateUserProfileSaga: error', processId, data }));
    yield* showFailure(error);
  }
}

/** At the fields that the server refused; anything else as a notice. */
function* showFailure(error: unknown) {
  yield* put(refreshUserFailure());
  const codes = (error as Partial<AxiosError<SignInRefusal>>).response?.data?.error_codes ?? [];
  if (codes.some(code => Object.hasOwn(FINALIZE_USER_INFO_ERRORS, code))) {
    yield* put(setRefreshUserErrors(codes));
  } else {
    tellFailure(error);
  }
}

/** A profile is changed through a membership; who has none completes it as after a sign-up. */
function* saveProfile(membershipId: number | undefined, body: accountsApi.ProfileBody) {
  const userId = yield* select(userIdSelector);
  if (membershipId !== undefined) yield* call(accountsApi.updateProfile, membershipId, body);
  else if (userId !== undefined) yield* call(accountsApi.finalizeUserProfile, userId, body);
}

/** Sends what the profile lacked after a sign-in. */
export function* finalizeUserProfileSaga({ payload }: PayloadAction<ProfileFields>) {
  const userId = yield* select(userIdSelector);
  if (userId === undefined) {
    yield* put(refreshUserFailure());
    return;
  }
  const processId = createUuid();
  const requestPayload = getProfileBody(payload);
  const data = { userId, requestPayload };
  yield* put(log({ event: 'finalizeUserProfileSaga: start', processId, data }));
  try {
    yield* call(accountsApi.finalizeUserProfile, userId, requestPayload);
    yield* put(
      log({ event: 'finalizeUserProfileSaga: updateProfile success', processId, data: { userId } }),
    );
    const user = yield* call(accountsApi.getUser);
    yield* put(
      log({
        event: 'finalizeUserProfileSaga: getUser success',
        processId,
        data: { updatedUser: user, userId },
      }),
    );
    yield* put(refreshUserSuccess({ user, isSignup: false }));
    yield* put(setIsAuthDataMissing(false));
  } catch (error) {
    yield* put(
      log({
        event: 'finalizeUserProfileSaga: error',
        processId,
        data: { ...data, error: describeError(error) },
      }),
    );
    yield* showFailure(error);
  }
}
