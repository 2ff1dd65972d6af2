import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put } from 'typed-redux-saga';
import * as accountsApi from '@/data/accounts/api/accountsApi';
import { APP_TYPE, getMarketingParams } from '@/data/accounts/api/appType';
import type { LoginRequest, PhoneLoginRequest } from '@/data/accounts/auth/authRecords';
import {
  authFormFailed,
  loginFailure,
  loginSuccess,
  setCodeSent,
  setIsPhoneMissing,
  setWrongVerificationCode,
  stopLoginLoading,
} from '@/data/accounts/auth/authSlice';
import { log, logError, trackEvent } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import { failureOf } from '@/core/errors/failureOf';
import { describeRefusal } from './describeRefusal';
import { resumeSession } from './expiredSession';
import { initializeNotifications } from './initializeNotifications';
import { awaitSession } from './signInAttempt';
import {
  askForMissingData,
  loadDefaultOrganization,
  registerTokens,
  isStillNew,
} from './signInSteps';
import { tellChatOfLogin, trackSignIn } from './trackSignIn';

/** Sign-in by e-mail; also the code step that finishes a sign-up by e-mail. */
export function* loginSaga({ payload }: PayloadAction<LoginRequest>) {
  const { onOtp, password, otp, ...known } = payload;
  const { processId } = known;
  const extra = { app: APP_TYPE, marketing_params: getMarketingParams() };
  yield* put(log({ event: 'loginSaga: start', processId, data: { ...known, ...extra } }));
  try {
    const body = { ...known, password, ...(otp && { otp }), ...extra };
    const reply = yield* awaitSession(() => accountsApi.login(body));
    if (!reply) return;
    const { token, user, side_effects } = reply;
    yield* put(log({ event: 'loginSaga: login success', processId, data: { user, side_effects } }));
    if (yield* resumeSession(user, token)) return;
    yield* registerTokens(token, user);
    yield* put(initializeNotifications());
    yield* loadDefaultOrganization(user);
    yield* trackSignIn('login', { login_type: 'email' }, user.id);
    yield* call(tellChatOfLogin, side_effects?.env_first_login);
    yield* askForMissingData('loginSaga', user);
    // Who had to give a code has just signed up.
    yield* put(loginSuccess({ user, isSignup: Boolean(otp) || isStillNew(user) }));
  } catch (error) {
    yield* put(
      log({ event: 'loginSaga: error', processId, data: { error: describeError(error) } }),
    );
    yield* put(stopLoginLoading());
    const refusal = describeRefusal(error);
    if (!refusal) {
      yield* put(authFormFailed(failureOf(error)));
    } else if (refusal.body.verified === false) {
      yield* put(otp ? setWrongVerificationCode(true) : setCodeSent());
      if (onOtp) yield* call(onOtp, processId);
    } else {
      yield* put(loginFailure());
    }
    yield* put(trackEvent({ event: 'login_error', props: { login_type: 'email' } }));
    yield* put(logError({ event: 'loginSaga: error', error }));
  }
}

/** Sign-in by phone number; also the code step that finishes a sign-up by phone number. */
export function* loginWithPhoneSaga({ payload }: PayloadAction<PhoneLoginRequest>) {
  const { credentials, options, processId, onOtp } = payload;
  const { username, otp } = credentials;
  const known = { username, app: APP_TYPE, marketing_params: getMarketingParams() };
  yield* put(log({ event: 'loginWithPhoneSaga: start', processId, data: known }));

  function* askForCode() {
    if (onOtp) yield* call(onOtp, processId);
    yield* put(setCodeSent());
  }

  try {
    const body = { ...known, ...(otp && { otp }) };
    const reply = yield* awaitSession(() => accountsApi.loginWithPhone(body));
    if (!reply) return;
    const { token, user, side_effects } = reply;
    // Checked first: without it there is no session, and nobody to ask for a missing name.
    if (!reply.verified) {
      yield* askForCode();
      return;
    }
    if (yield* resumeSession(user, token)) return;
    yield* askForMissingData('loginWithPhoneSaga', user);
    yield* put(
      log({ event: 'loginWithPhoneSaga: login success', processId, data: { user, side_effects } }),
    );
    yield* registerTokens(token, user);
    yield* put(initializeNotifications());
    yield* loadDefaultOrganization(user);
    yield* put(loginSuccess({ user, isSignup: options?.isSignup ?? false }));
    yield* trackSignIn('login', { login_type: 'phone' }, user.id);
    yield* call(tellChatOfLogin, side_effects?.env_first_login);
    yield* put(setCodeSent());
  } catch (error) {
    yield* put(
      log({ event: 'loginWithPhoneSaga: error', processId, data: { error: describeError(error) } }),
    );
    const refusal = describeRefusal(error);
    const trackRefusal = (error_message: string) =>
      trackEvent({ event: 'login_error', props: { login_type: 'phone', error_message } });
    if (!refusal) {
      yield* put(stopLoginLoading());
      yield* put(authFormFailed(failureOf(error)));
    } else if (otp) {
      yield* put(trackRefusal('wrong verification code'));
      yield* put(setWrongVerificationCode(true));
    } else if (refusal.body.verified === false) {
      yield* askForCode();
    } else {
      yield* put(trackRefusal('no user associated with this number'));
      yield* put(setIsPhoneMissing(true));
    }
    yield* put(logError({ event: 'loginWithPhoneSaga: error', error }));
  }
}
