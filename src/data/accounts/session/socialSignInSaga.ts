import type { PayloadAction } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import * as accountsApi from '@/data/accounts/api/accountsApi';
import { getMarketingParams } from '@/data/accounts/api/appType';
import { ESocialBackend, type SocialSignInPayload } from '@/data/accounts/auth/authRecords';
import { isSessionExpiredSelector } from '@/data/accounts/auth/authSelectors';
import {
  loginOrRegisterWithSocialTokenError,
  loginOrRegisterWithSocialTokenSuccess,
  loginSuccess,
  setSsoInProgress,
} from '@/data/accounts/auth/authSlice';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import { getErrorMessage } from '@/core/errors/describeError';
import { failureOf } from '@/core/errors/failureOf';
import { setVesksApiAuthorization, tokenRef } from '@/core/http/vesksApi';
import { describeRefusal } from './describeRefusal';
import { resumeSession } from './expiredSession';
import { initializeNotifications } from './initializeNotifications';
import { awaitSession } from './signInAttempt';
import { askForMissingData, loadDefaultOrganization, storeSession } from './signInSteps';
import { tellChatOfLogin, trackSignIn } from './trackSignIn';

const LOGIN_TYPES: Record<ESocialBackend, string> = {
  [ESocialBackend.apple]: 'apple',
  [ESocialBackend.appleWeb]: 'apple',
  [ESocialBackend.google]: 'google',
  [ESocialBackend.microsoft]: 'microsoft',
};

/** Exchanges the token of Microsoft, Google or Apple for a session, and the account if it is new. */
export function* loginOrRegisterWithSocialTokenSaga({
  payload,
}: PayloadAction<SocialSignInPayload>) {
  const { backend } = payload;
  const login_type = LOGIN_TYPES[backend];
  try {
    const reply = yield* awaitSession(() => exchangeToken(payload));
    if (!reply) {
      yield* put(setSsoInProgress(false));
      return;
    }
    const { access_token, side_effects } = reply;
    const isSignup = side_effects?.registration ?? false;
    const isExpired = yield* select(isSessionExpiredSelector);
    if (isExpired) tokenRef.current = access_token;
    else yield* call(setVesksApiAuthorization, access_token);
    const user = yield* call(loadUser, payload);
    if (yield* resumeSession(user, access_token)) return;
    // Only now: a sign-in that fails half-way must not come back with the next start.
    yield* storeSession(user);
    yield* put(initializeNotifications());
    // Apple gives the name once, and may hide the e-mail address.
    if (!backend.includes(ESocialBackend.apple)) {
      yield* askForMissingData('loginOrRegisterWithSocialTokenSaga', user);
    }
    yield* put(setSsoInProgress(false));
    yield* loadDefaultOrganization(user);
    yield* put(loginOrRegisterWithSocialTokenSuccess(user));
    yield* put(loginSuccess({ user, isSignup }));
    yield* trackSignIn(isSignup ? 'signup' : 'login', { login_type }, user.id);
    if (!isSignup) yield* call(tellChatOfLogin, side_effects?.env_first_login);
  } catch (error) {
    if (!(yield* select(isSessionExpiredSelector))) yield* call(setVesksApiAuthorization, null);
    const failure = describeRefusal(error) ? 'unknown' : failureOf(error);
    yield* put(loginOrRegisterWithSocialTokenError(failure));
    const props = { login_type, error_message: getErrorMessage(error) };
    yield* put(trackEvent({ event: 'login_error', props }));
    yield* put(logError({ event: 'loginOrRegisterWithSocialTokenSaga: error', error }));
  }
}

function exchangeToken({ token, app, backend, creator }: SocialSignInPayload) {
  const body = { token, app, backend, creator, marketing_params: getMarketingParams() };
  return backend === ESocialBackend.appleWeb
    ? accountsApi.getAppleWebAccessToken(body)
    : accountsApi.getVesksAccessTokenWithSocialToken(body);
}

async function loadUser({ needToAddOrgByTenant, tenant_id, email }: SocialSignInPayload) {
  const joined =
    needToAddOrgByTenant && tenant_id
      ? await accountsApi.addTenantToMicrosoftUser({ tenant_id, email })
      : undefined;
  return joined ?? accountsApi.getUser();
}
