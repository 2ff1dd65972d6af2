import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put } from 'typed-redux-saga';
import * as accountsApi from '@/data/accounts/api/accountsApi';
import { APP_TYPE, getMarketingParams } from '@/data/accounts/api/appType';
import type { EmailSignupRequest, PhoneSignupRequest } from '@/data/accounts/auth/authRecords';
import {
  authFormFailed,
  registerSuccess,
  setCodeSent,
  setSignupErrorCodes,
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
import { askForMissingData, registerTokens } from './signInSteps';
import { tellChatOfLogin, trackSignIn } from './trackSignIn';

// A sign-up usually ends with status 401: the account is made, and a code was sent that the
// sign-in call takes.
const CODE_SENT = 401;

export function* signupWithPhoneSaga({ payload }: PayloadAction<PhoneSignupRequest>) {
  const { phone, creator, organizations, processId, onOtp } = payload;
  const body = {
    phone,
    creator,
    organizations,
    app: APP_TYPE,
    marketing_params: getMarketingParams(),
  };
  yield* put(log({ event: 'signupWithPhoneSaga: start', processId, data: body }));
  try {
    const reply = yield* awaitSession(() => accountsApi.signupWithPhone(body));
    if (!reply) return;
    const { token, ...known } = reply;
    const { user } = known;
    yield* put(log({ event: 'signupWithPhoneSaga: signup success', processId, data: known }));
    if (yield* resumeSession(user, token)) return;
    yield* registerTokens(token, user);
    yield* put(initializeNotifications());
    yield* askForMissingData('signupWithPhoneSaga', user);
    yield* put(registerSuccess({ user, isSignup: true }));
    yield* put(setCodeSent());
  } catch (error) {
    const data = { error: describeError(error) };
    yield* put(log({ event: 'signupWithPhoneSaga: error', processId, data }));
    yield* put(stopLoginLoading());
    const refusal = describeRefusal(error);
    const props = { signup_type: 'phone' };
    if (refusal?.status === CODE_SENT) {
      yield* put(setCodeSent());
      yield* put(trackEvent({ event: 'signup', props }));
      if (onOtp) yield* call(onOtp, processId);
    } else {
      if (refusal?.status === 400) yield* put(trackEvent({ event: 'signup_error', props }));
      yield* tellRefusal(error, refusal?.body.phone);
    }
    yield* put(logError({ event: 'signupWithPhoneSaga: error', error }));
  }
}

export function* signupWithEmailSaga({ payload }: PayloadAction<EmailSignupRequest>) {
  const { password, processId, onOtp, ...known } = payload;
  const data = { ...known, app: APP_TYPE, marketing_params: getMarketingParams() };
  yield* put(log({ event: 'signupWithEmail: start', processId, data }));
  try {
    const body = { ...data, password1: password, password2: password };
    const reply = yield* awaitSession(() => accountsApi.signupWithEmail(body));
    if (!reply) return;
    const { token, ...answer } = reply;
    const { user } = answer;
    yield* put(log({ event: 'signupWithEmail: success', processId, data: answer }));
    if (yield* resumeSession(user, token)) return;
    yield* registerTokens(token, user);
    yield* put(initializeNotifications());
    yield* askForMissingData('signupWithEmail', user);
    yield* put(registerSuccess({ user, isSignup: true }));
    yield* trackSignIn('signup', { signup_type: 'email' }, user.id);
    yield* call(tellChatOfLogin, true);
  } catch (error) {
    const refusal = describeRefusal(error);
    const errorData = { error: describeError(error) };
    yield* put(log({ event: 'signupWithEmail: error', processId, data: errorData }));
    if (refusal?.status === CODE_SENT) {
      yield* put(setWrongVerificationCode(false));
      if (onOtp) yield* call(onOtp, processId);
    } else {
      yield* tellRefusal(error, refusal?.body.email);
    }
    yield* put(stopLoginLoading());
    yield* put(trackEvent({ event: 'signup_error', props: { signup_type: 'email' } }));
    yield* put(logError({ event: 'signupWithEmail: error', error }));
  }
}

/** What is wrong with the data has a code; anything else is a failure. */
function* tellRefusal(error: unknown, [errorMessage]: string[] = []) {
  const { error_codes: errorCodes = [] } = describeRefusal(error)?.body ?? {};
  if (errorCodes.length > 0) yield* put(setSignupErrorCodes({ errorCodes, errorMessage }));
  else yield* put(authFormFailed(failureOf(error)));
}
