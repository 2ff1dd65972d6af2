import type { AxiosError } from 'axios';
import { call, put } from 'typed-redux-saga';
import * as accountsApi from '@/data/accounts/api/accountsApi';
import {
  type passwordRecovery,
  type setNewPassword,
  authFormFailed,
  passwordRecoveryError,
  passwordRecoverySuccess,
  setNewPasswordError,
  setNewPasswordLoading,
} from '@/data/accounts/auth/authSlice';
import { describeRefusal } from '@/data/accounts/session/describeRefusal';
import { whileOnForm } from '@/data/accounts/session/signInAttempt';
import { log, logError, trackEvent } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import { failureOf } from '@/core/errors/failureOf';
import { createUuid } from '@/platform/random/createUuid';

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
