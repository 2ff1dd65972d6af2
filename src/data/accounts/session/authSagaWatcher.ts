import { takeLatest, takeLeading } from 'typed-redux-saga';
import * as auth from '@/data/accounts/auth/authSlice';
import { loadOrganizationSaga } from '@/data/accounts/organizations/loadOrganizationSagas';
import { onUserSaga } from '@/data/accounts/profile/onUserSaga';
import { passwordRecoverySaga, setNewPasswordSaga } from '@/data/accounts/profile/passwordSagas';
import {
  finalizeUserProfileSaga,
  refreshUserSaga,
  updateUserProfileSaga,
} from '@/data/accounts/profile/profileSagas';
import { initCaptchaSaga } from '@/data/accounts/captcha/initCaptchaSaga';
import { initCaptcha } from '@/core/activity/appActivitySlice';
import { reported } from '@/core/workflows/reported';
import { initAuthSaga } from './initAuthSaga';
import { loginSaga, loginWithPhoneSaga } from './loginSaga';
import { deleteMyUserSaga, initAuthFailureSaga, logoutSaga } from './sessionEndSagas';
import { takeLatestAttempt, untilSignOut } from './signInAttempt';
import { signupWithEmailSaga, signupWithPhoneSaga } from './signupSagas';
import { loginOrRegisterWithSocialTokenSaga } from './socialSignInSaga';

/** Who signs in and out, and what the user changes of the own account. */
export function* authSagaWatcher() {
  yield* takeLatestAttempt(auth.login, reported('loginSaga', loginSaga));
  yield* takeLatestAttempt(auth.loginWithPhone, reported('loginWithPhoneSaga', loginWithPhoneSaga));
  yield* takeLatestAttempt(
    auth.signupWithPhone,
    reported('signupWithPhoneSaga', signupWithPhoneSaga),
  );
  yield* takeLatestAttempt(auth.signupWithEmail, reported('signupWithEmail', signupWithEmailSaga));
  yield* takeLatestAttempt(
    auth.loginOrRegisterWithSocialToken,
    reported('loginOrRegisterWithSocialTokenSaga', loginOrRegisterWithSocialTokenSaga),
  );
  yield* takeLatest(auth.initAuthRequest, untilSignOut(reported('initAuthSaga', initAuthSaga)));
  yield* takeLatest(auth.initAuthFailure, reported('initAuthFailureSaga', initAuthFailureSaga));
  yield* takeLatest(auth.logout, reported('logoutSaga', logoutSaga));
  // A second request would be refused: the first has ended the session.
  yield* takeLeading(auth.deleteMyUser, reported('deleteMyUserSaga', deleteMyUserSaga));

  yield* takeLatest(auth.refreshUser, untilSignOut(reported('refreshUserSaga', refreshUserSaga)));
  yield* takeLatest(
    auth.updateUserProfileAction,
    untilSignOut(reported('updateUserProfileSaga', updateUserProfileSaga)),
  );
  yield* takeLatest(
    auth.finalizeUserProfile,
    untilSignOut(reported('finalizeUserProfileSaga', finalizeUserProfileSaga)),
  );
  yield* takeLatest(auth.passwordRecovery, reported('passwordRecoverySaga', passwordRecoverySaga));
  yield* takeLatest(auth.setNewPassword, reported('setNewPassword', setNewPasswordSaga));

  for (const userLoaded of [
    auth.initAuthSuccess,
    auth.loginSuccess,
    auth.registerSuccess,
    auth.refreshUserSuccess,
  ]) {
    yield* takeLatest(userLoaded, untilSignOut(reported('onUserSaga', onUserSaga)));
  }
  yield* loadOrganizationSaga();
  yield* takeLatest(initCaptcha, reported('initCaptchaSaga', initCaptchaSaga));
}
