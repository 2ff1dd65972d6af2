import { call, put, spawn, takeEvery, takeLatest, takeLeading } from 'typed-redux-saga';
import type { PayloadAction } from '@reduxjs/toolkit';
import * as auth from '@/data/accounts/auth/authSlice';
import { loadOrganizationSaga } from '@/data/accounts/organizations/loadOrganizationSagas';
import { onUserSaga } from '@/data/accounts/profile/onUserSaga';
import {
  passwordRecoverySaga,
  setNewPasswordSaga,
  finalizeUserProfileSaga,
  refreshUserSaga,
  updateUserProfileSaga,
} from '@/data/accounts/profile/profileSagas';
import { initCaptchaSaga } from '@/data/accounts/captcha/captchaBridge';
import { initCaptcha } from '@/core/activity/appActivitySlice';
import { reported } from '@/core/workflows/reported';
import * as accountsApi from '@/data/accounts/api/accountsApi';
import { datadogSetUser } from '@/core/tracking/monitoringLog';
import { showFailure } from '@/data/content/saving/showFailure';
import { answerQuestion } from './expiredSession';
import { followStoredSession, watchStoredSession } from './followStoredSession';
import { initAuthSaga, isStillStored } from './initAuthSaga';
import { loginSaga, loginWithPhoneSaga } from './loginSaga';
import { takeLatestAttempt, untilSignOut } from './signInAttempt';
import { signupWithEmailSaga, signupWithPhoneSaga } from './signupSagas';
import { loginOrRegisterWithSocialTokenSaga } from './socialSignInSaga';
import { endCookieSession } from './cookieSession';
import { initializeNotifications } from './initializeNotifications';
import { registerTokens } from './signInSteps';

/** Who signs in and out, and what the user changes of the own account. */
export function* authSagaWatcher() {
  yield* takeLatestAttempt(auth.login, 'loginSaga', loginSaga);
  yield* takeLatestAttempt(auth.loginWithPhone, 'loginWithPhoneSaga', loginWithPhoneSaga);
  yield* takeLatestAttempt(auth.signupWithPhone, 'signupWithPhoneSaga', signupWithPhoneSaga);
  yield* takeLatestAttempt(auth.signupWithEmail, 'signupWithEmail', signupWithEmailSaga);
  yield* takeLatestAttempt(
    auth.loginOrRegisterWithSocialToken,
    'loginOrRegisterWithSocialTokenSaga',
    loginOrRegisterWithSocialTokenSaga,
  );
  yield* takeLatest(auth.initAuthRequest, untilSignOut('initAuthSaga', initAuthSaga));
  yield* takeLatest(auth.initAuthFailure, reported('initAuthFailureSaga', initAuthFailureSaga));
  yield* takeLatest(auth.logout, reported('logoutSaga', logoutSaga));
  yield* takeEvery([auth.sessionResumed, auth.logout], answerQuestion);
  yield* call(watchStoredSession);
  yield* takeLatest(
    auth.storedSessionChanged,
    reported('followStoredSession', followStoredSession),
  );
  // A second request would be refused: the first has ended the session.
  yield* takeLeading(auth.deleteMyUser, reported('deleteMyUserSaga', deleteMyUserSaga));

  yield* takeLatest(auth.refreshUser, untilSignOut('refreshUserSaga', refreshUserSaga));
  yield* takeLatest(
    auth.updateUserProfileAction,
    untilSignOut('updateUserProfileSaga', updateUserProfileSaga),
  );
  yield* takeLatest(
    auth.finalizeUserProfile,
    untilSignOut('finalizeUserProfileSaga', finalizeUserProfileSaga),
  );
  yield* takeLatest(auth.passwordRecovery, reported('passwordRecoverySaga', passwordRecoverySaga));
  yield* takeLatest(auth.setNewPassword, reported('setNewPassword', setNewPasswordSaga));

  for (const userLoaded of [
    auth.initAuthSuccess,
    auth.loginSuccess,
    auth.registerSuccess,
    auth.refreshUserSuccess,
  ]) {
    yield* takeLatest(userLoaded, untilSignOut('onUserSaga', onUserSaga));
  }
  yield* loadOrganizationSaga();
  yield* takeLatest(initCaptcha, reported('initCaptchaSaga', initCaptchaSaga));
}

/** Runs when nobody is signed in after all: at a start, after a sign-out, after a deletion. */
function* initAuthFailureSaga() {
  yield* registerTokens(null);
}

/** The state is empty by now; nothing here waits for the server. */
function* logoutSaga({ payload }: PayloadAction<{ hasEnded: true } | undefined>) {
  if (!payload?.hasEnded) yield* spawn(reported('logoutSaga', endSession));
  yield* put(auth.initAuthFailure());
  // What follows is a visitor's.
  datadogSetUser(null);
  yield* put(initializeNotifications());
}

function* endSession() {
  // Another tab may have signed out before, and in as somebody else.
  if (yield* call(isStillStored)) yield* call(endCookieSession);
  else yield* put(auth.storedSessionChanged());
}

function* deleteMyUserSaga() {
  try {
    yield* call(accountsApi.deleteMyUser);
    yield* put(auth.logout({ hasEnded: true }));
  } catch (error) {
    yield* call(showFailure, 'deleteMyUserSaga', error);
  }
}
