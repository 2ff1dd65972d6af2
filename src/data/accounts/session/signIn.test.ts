import { expect, jest, test } from '@jest/globals';
import { DEMO_PASSWORD } from '../../../../backend/accounts/passwords';
import { login, loginWithPhone, logout, signupWithEmail } from '@/data/accounts/auth/authSlice';
import { EAuthFormType } from '@/data/accounts/auth_form/authFormRecords';
import { setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { appActivitySaga } from '@/core/activity/appActivitySaga';
import { setConfig } from '@/core/activity/appActivitySlice';
import { tokenRef } from '@/core/http/vesksApi';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { until, withTestApp } from '@/test/startTestApp';
import { showToast } from '@/ui/toasts/showToast';
import { authSagaWatcher } from './authSagaWatcher';

jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));
jest.mock('@/core/tracking/consoleLines', () => ({
  writeLine: () => {},
  writeError: () => {},
}));

const on = withTestApp(appActivitySaga, authSagaWatcher);

const auth = () => on.app.getState().auth;
const LOGIN = '/api/accounts/login_v2/';
const ana = { username: 'ana@acme.test', password: DEMO_PASSWORD };

test('a sign-in by e-mail loads the organization and stays for the next start', async () => {
  on.app.dispatch(login(ana));
  on.app.dispatch(login({ ...ana, processId: 'of the second tap' }));
  await until(() => auth().isAuthenticated);
  expect(on.requests(LOGIN)).toHaveLength(1);
  expect(auth()).toMatchObject({ activeOrganizationId: 12, user: { email: 'ana@acme.test' } });
  expect(await tokenStorage.read()).toBe(tokenRef.current);
  await until(() => on.app.getState().org.code);
  expect(on.app.getState().org).toMatchObject({ features: [1], code: [{ code: 'QUILL7' }] });
});

test('a sign-up by e-mail asks for the mailed code, says when it is wrong, and ends signed in', async () => {
  const onOtp = jest.fn();
  const who = { email: 'mira@acme.test', password: 'Secret123' };
  on.app.dispatch(
    signupWithEmail({ ...who, creator: false, organizations: [], processId: 'p', onOtp }),
  );
  await until(() => !auth().authSuite.auth.isLoading);
  expect(onOtp).toHaveBeenCalledWith('p');

  const { code = '' } = on.backend.outbox.messages[0];
  const credentials = { username: who.email, password: who.password };
  on.app.dispatch(login({ ...credentials, otp: code === '111111' ? '222222' : '111111' }));
  await until(() => auth().isWrongVerification);
  on.app.dispatch(login({ ...credentials, otp: code }));
  await until(() => auth().isAuthenticated);
  // Nobody has given a name yet.
  expect(on.app.getState().authForm).toMatchObject({
    currentForm: EAuthFormType.USER_INFO,
    isAuthDataMissing: true,
    email: who.email,
  });
  expect(on.requests('/api/organizations/undefined/')).toEqual([]);
  expect(on.app.getState().org.isLoading).toBe(false);
});

test('an answer that comes after the sign-out signs nobody in', async () => {
  on.backend.rules.add({ path: LOGIN, delayMs: 100 });
  on.app.dispatch(login(ana));
  await until(() => on.requests(LOGIN).length);
  on.app.dispatch(logout());
  await until(() => on.requests(LOGIN)[0].status);
  // The session that the late answer opened is ended, too.
  await until(() => on.requests('/api/accounts/logout/').length === 2);
  expect(auth()).toMatchObject({ isAuthenticated: false, user: null });
  expect([tokenRef.current, await tokenStorage.read()]).toEqual([null, null]);
});

test('who has left the form is not drawn back to it', async () => {
  on.backend.rules.add({ path: LOGIN, delayMs: 50 });
  const onOtp = jest.fn();
  on.app.dispatch(login({ username: 'tilda@acme.test', password: DEMO_PASSWORD, onOtp }));
  await until(() => on.requests(LOGIN).length);
  on.app.dispatch(setCurrentForm(EAuthFormType.PHONE_NUMBER));
  await until(() => on.requests(LOGIN)[0].status);
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(onOtp).not.toHaveBeenCalled();
  expect(on.app.getState().authForm.currentForm).toBe(EAuthFormType.PHONE_NUMBER);
  expect(auth().authSuite.auth.isLoading).toBe(false);
});

test('each attempt is told as what it came to, whatever the one before did', async () => {
  const attempt = async (rule?: object) => {
    if (rule) on.backend.rules.add({ path: LOGIN, times: 1, ...rule });
    on.app.dispatch(login({ ...ana, password: 'wrong' }));
    await until(() => !auth().authSuite.auth.isLoading);
    return { isRefused: auth().authError, failure: auth().failure };
  };
  expect(await attempt({ status: 503 })).toEqual({ isRefused: false, failure: 'server' });
  expect(await attempt({ drop: true })).toEqual({ isRefused: false, failure: 'connection' });
  await attempt();
  await until(() => auth().authError);
  expect(auth()).toMatchObject({ failure: null, errorCodes: [] });
  // Too many attempts: the password may be right.
  expect(await attempt({ status: 429 })).toEqual({ isRefused: false, failure: 'unknown' });
  // The form says it.
  expect(showToast).not.toHaveBeenCalled();
});

test('without a connection no phone number is called unknown, and no code wrong', async () => {
  on.backend.rules.add({ path: LOGIN, drop: true });
  for (const otp of [undefined, '123456']) {
    on.app.dispatch(loginWithPhone({ credentials: { username: '+1 202 555 0143', otp } }));
    await until(() => !auth().authSuite.auth.isLoading);
    expect(auth()).toMatchObject({ isPhoneMissing: false, isWrongVerification: false });
  }
});

test('a phone number signs in with its code', async () => {
  const credentials = { username: '+1 202 555 0143' };
  const onOtp = jest.fn();
  on.app.dispatch(loginWithPhone({ credentials: { username: '+1 202 555 0000' } }));
  await until(() => auth().isPhoneMissing);
  on.app.dispatch(loginWithPhone({ credentials, onOtp }));
  await until(() => onOtp.mock.calls.length);
  const otp = on.backend.outbox.messages[0].code;
  on.app.dispatch(
    loginWithPhone({ credentials: { ...credentials, otp }, options: { isSignup: true } }),
  );
  await until(() => auth().isAuthenticated);
});

test('no record or event holds a password, a code or a token', async () => {
  // Events wait for it.
  on.app.dispatch(setConfig({}));
  on.app.dispatch(login({ username: 'tilda@acme.test', password: DEMO_PASSWORD }));
  await until(() => on.backend.outbox.messages.length);
  const otp = on.backend.outbox.messages[0].code!;
  on.app.dispatch(login({ username: 'tilda@acme.test', password: DEMO_PASSWORD, otp }));
  await until(() => auth().isAuthenticated);
  const CRM = '/api/common_services/crm/track';
  await until(() => JSON.stringify(on.requests(CRM)).includes('loginSaga: login success'));
  const told = JSON.stringify(
    [on.requests(CRM), on.requests('/api/events/')].flat().map(({ body }) => body),
  );
  for (const secret of [DEMO_PASSWORD, otp, tokenRef.current!]) expect(told).not.toContain(secret);
});
