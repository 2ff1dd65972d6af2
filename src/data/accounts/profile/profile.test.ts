import { expect, jest, test } from '@jest/globals';
import { signInAs } from '../../../../backend/accounts/sessions';
import {
  finalizeUserProfile,
  initAuthRequest,
  passwordRecovery,
  setNewPassword,
  updateUserProfileAction,
} from '@/data/accounts/auth/authSlice';
import { EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { authSagaWatcher } from '@/data/accounts/session/authSagaWatcher';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { until, withTestApp } from '@/test/startTestApp';
import { showToast } from '@/ui/toasts/showToast';

jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));

const ANA = 101;
const PHONE_ONLY = 106;

const on = withTestApp(authSagaWatcher);

const auth = () => on.app.getState().auth;
const profile = () => auth().authSuite.userProfile;

async function signIn(user: number) {
  await tokenStorage.write(signInAs(user, on.backend.store));
  on.app.dispatch(initAuthRequest());
  await until(() => auth().isAuthenticated);
}

test('a profile is completed; what is taken stands at its field', async () => {
  await signIn(PHONE_ONLY);
  expect(on.app.getState().authForm.isAuthDataMissing).toBe(true);
  const names = { firstName: 'Pia', lastName: 'Holm' };
  on.app.dispatch(finalizeUserProfile({ ...names, email: 'ana@acme.test' }));
  await until(() => profile().errors.length);
  expect(profile()).toEqual({ isLoading: false, errors: ['email_conflict'] });
  expect(showToast).not.toHaveBeenCalled();

  on.app.dispatch(finalizeUserProfile({ ...names, email: 'pia@acme.test' }));
  await until(() => !on.app.getState().authForm.isAuthDataMissing);
  expect(auth().user).toMatchObject({ email: 'pia@acme.test', first_name: 'Pia' });
});

test('a profile update sends what was given, and tells when it fails', async () => {
  await signIn(ANA);
  const { user_organization_id: organizationId } = auth().user!.organizations[0];
  const path = `/api/user_organization/${organizationId}/`;
  on.app.dispatch(updateUserProfileAction({ organizationId, firstName: 'Anna', phone: '+1' }));
  await until(() => auth().user?.first_name === 'Anna');
  expect(on.requests(path)[0].body).toEqual({ first_name: 'Anna' });

  on.app.dispatch(updateUserProfileAction({ organizationId, email: 'ben@acme.test' }));
  await until(() => profile().errors.length);
  expect(profile()).toEqual({ isLoading: false, errors: ['email_conflict'] });
  expect(showToast).not.toHaveBeenCalled();

  on.backend.rules.add({ path, status: 500 });
  on.app.dispatch(updateUserProfileAction({ organizationId, firstName: 'Eve' }));
  await until(() => !profile().isLoading);
  expect(showToast).toHaveBeenCalledTimes(1);
  expect(auth().user?.first_name).toBe('Anna');
});

test('a mailed link sets a new password once', async () => {
  const callback = jest.fn();
  on.app.dispatch(passwordRecovery({ email: 'ana@acme.test ', callback }));
  await until(() => callback.mock.calls.length);
  const token = new URL(on.backend.outbox.messages[0].link!).searchParams.get('recovery_token')!;
  on.app.dispatch(setNewPassword({ token, password: 'NewSecret1', callback }));
  await until(() => callback.mock.calls.length === 2);
  on.app.dispatch(setNewPassword({ token, password: 'NewSecret1', callback }));
  await until(() => auth().authSuite.newRecoverPassword.error);
  expect(auth().authSuite.newRecoverPassword).toEqual({
    isLoading: false,
    error: 'auth.reset_pass_expired',
  });
});

test('who has left the reset form is not taken on to the next one', async () => {
  const path = '/api/accounts/password_reset/';
  on.backend.rules.add({ path, delayMs: 40 });
  const callback = jest.fn();
  on.app.dispatch(passwordRecovery({ email: 'ana@acme.test', callback }));
  await until(() => on.requests(path).length);
  on.app.dispatch(setCurrentForm(EAuthFormType.AUTH));
  await until(() => on.requests(path)[0].status);
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(callback).not.toHaveBeenCalled();
  expect(auth().authSuite.passwordRecovery.isLoading).toBe(false);
});
