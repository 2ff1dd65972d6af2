import type { PayloadAction } from '@reduxjs/toolkit';
import { type AxiosError } from 'axios';
import { call, put, select } from 'typed-redux-saga';
import * as accountsApi from '@/data/accounts/api/accountsApi';
import type { ProfileFields, ProfileUpdate } from '@/data/accounts/auth/authRecords';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import {
  refreshUserFailure,
  refreshUserSuccess,
  setRefreshUserErrors,
  type passwordRecovery,
  type setNewPassword,
  authFormFailed,
  passwordRecoveryError,
  passwordRecoverySuccess,
  setNewPasswordError,
  setNewPasswordLoading,
} from '@/data/accounts/auth/authSlice';
import { setIsAuthDataMissing } from '@/data/accounts/auth_form/authFormSlice';
import type { SignInRefusal } from '@/data/accounts/signInRecords';
import { log, logError, trackEvent } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import { createUuid } from '@/platform/random/createUuid';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { describeRefusal } from '@/data/accounts/session/describeRefusal';
import { whileOnForm } from '@/data/accounts/session/signInAttempt';
import { failureOf } from '@/core/errors/failureOf';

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
  const body = { ...getProfileBody(payload), ...(profile_image && { profile_image }) };
  const userId = yield* select(userIdSelector);
  // A profile is changed through a membership; who has none completes it as after a sign-up.
  const save = async () => {
    if (organizationId !== undefined) await accountsApi.updateProfile(organizationId, body);
    else if (userId !== undefined) await accountsApi.finalizeUserProfile(userId, body);
  };
  const data = { userDetailsPayload: { ...body, organizationId } };
  const isSaved = yield* saveProfile('updateUserProfileSaga', data, save);
  if (isSaved && onSuccess) yield* call(onSuccess);
}

/** Sends what the profile lacked after a sign-in. */
export function* finalizeUserProfileSaga({ payload }: PayloadAction<ProfileFields>) {
  const userId = yield* select(userIdSelector);
  if (userId === undefined) {
    yield* put(refreshUserFailure());
    return;
  }
  const requestPayload = getProfileBody(payload);
  const data = { userId, requestPayload };
  const save = () => accountsApi.finalizeUserProfile(userId, requestPayload);
  const isSaved = yield* saveProfile('finalizeUserProfileSaga', data, save);
  if (isSaved) yield* put(setIsAuthDataMissing(false));
}

/** Answers whether the server has taken it. Refusals stand at their fields; anything else is a notice. */
function* saveProfile(workflow: string, data: object, save: () => Promise<void>) {
  const processId = createUuid();
  const report = (step: string, more?: object) =>
    log({ event: `${workflow}: ${step}`, processId, data: { ...data, ...more } });
  yield* put(report('start'));
  try {
    yield* call(save);
    yield* put(report('updateProfile success'));
    const user = yield* call(accountsApi.getUser);
    yield* put(report('getUser success', { updatedUser: user }));
    yield* put(refreshUserSuccess({ user, isSignup: false }));
    return true;
  } catch (error) {
    yield* put(report('error', { error: describeError(error) }));
    yield* put(refreshUserFailure());
    const codes = (error as Partial<AxiosError<SignInRefusal>>).response?.data?.error_codes ?? [];
    if (codes.some(code => Object.hasOwn(FINALIZE_USER_INFO_ERRORS, code))) {
      yield* put(setRefreshUserErrors(codes));
    } else {
      tellFailure(error);
    }
    return false;
  }
}

/**
 * The form goes on to "mail sent" also when the server refuses: nobody learns which addresses have
 * an account. When it was not reached or failed, no mail is on its way.
 */
export function* passwordRecoverySaga({
  payload: { email, callback },
}: ReturnType<typeof passwordRecovery>) {
  const track = (status: string) => trackEvent({ event: 'forgot_password', props: { status } });
  try {
    const { left } = yield* whileOnForm(accountsApi.passwordRecovery({ email }));
    if (left) return;
    yield* put(passwordRecoverySuccess());
    yield* put(track('Succeeded'));
  } catch (error) {
    yield* put(track('Failed'));
    yield* put(passwordRecoveryError());
    yield* put(logError({ event: 'passwordRecoverySaga: error', error }));
    if (!describeRefusal(error)) {
      yield* put(authFormFailed(failureOf(error)));
      return;
    }
  }
  if (callback) yield* call(callback);
}

export function* setNewPasswordSaga({ payload }: ReturnType<typeof setNewPassword>) {
  const { token, password, callback } = payload;
  const processId = createUuid();
  yield* put(log({ event: 'setNewPassword: start', processId }));
  try {
    const request = accountsApi.setNewRecoverPassword({ token, password });
    const { left } = yield* whileOnForm(request);
    if (left) return;
    yield* put(log({ event: 'setNewPassword: setNewRecoverPassword success', processId }));
    yield* put(setNewPasswordLoading(false));
    if (callback) yield* call(callback);
  } catch (error) {
    yield* put(setNewPasswordLoading(false));
    const data = { error: describeError(error) };
    yield* put(log({ event: 'setNewPassword: error', processId, data }));
    const { response } = error as Partial<AxiosError<{ errors?: Array<{ code: string }> }>>;
    const code = response?.data?.errors?.[0]?.code;
    if (code) {
      yield* put(setNewPasswordError(code));
    } else {
      yield* put(logError({ event: 'setNewPassword: error', error }));
      yield* put(authFormFailed(failureOf(error)));
    }
  }
}
