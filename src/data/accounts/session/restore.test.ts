import { expect, jest, test } from '@jest/globals';
import { signInAs } from '../../../../backend/accounts/sessions';
import { deleteMyUser, initAuthRequest, logout, refreshUser } from '@/data/accounts/auth/authSlice';
import { setIsConnected } from '@/core/activity/appActivitySlice';
import { tokenRef } from '@/core/http/vesksApi';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { until, withTestApp } from '@/test/startTestApp';
import { showToast } from '@/ui/toasts/showToast';
import { authSagaWatcher } from './authSagaWatcher';

jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));

const ANA = 101;
const BEN = 102;
const USER = '/api/accounts/user/';

const on = withTestApp(authSagaWatcher);

const auth = () => on.app.getState().auth;

async function start(storedToken: string | null, query?: string) {
  if (storedToken) await tokenStorage.write(storedToken);
  else await tokenStorage.remove();
  on.app.dispatch(initAuthRequest(query));
}

test('a phone without a token starts signed out and asks nobody', async () => {
  await start(null);
  await until(() => auth().isFinishedInitAuth);
  expect(auth().isAuthenticated).toBe(false);
  expect(on.requests(USER)).toEqual([]);
});

test.each([
  ['no connection', { drop: true }],
  ['a server error', { status: 503 }],
  ["a network's own sign-in page", { status: 200, body: '<html></html>' }],
])('a start with %s keeps the session and goes on when it can', async (_, rule) => {
  const token = signInAs(ANA, on.backend.store);
  on.backend.rules.add({ path: USER, times: 1, ...rule });
  await start(token);
  await until(() => on.requests(USER).length);
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(auth().isFinishedInitAuth).toBe(false);
  expect(await tokenStorage.read()).toBe(token);
  on.app.dispatch(setIsConnected(true));
  await until(() => auth().isAuthenticated);
});

test('a token that the server refuses is dropped, on the device and in the client', async () => {
  await start('a token of last year');
  await until(() => auth().isFinishedInitAuth);
  expect(auth().isAuthenticated).toBe(false);
  await until(() => on.requests(USER).length);
  expect([tokenRef.current, await tokenStorage.read()]).toEqual([null, null]);
});

test('a link signs in; a bad one leaves the stored session alone', async () => {
  await start(signInAs(ANA, on.backend.store), `?token=${signInAs(BEN, on.backend.store)}`);
  await until(() => auth().isAuthenticated);
  expect(auth().user?.id).toBe(BEN);

  const stored = signInAs(ANA, on.backend.store);
  await start(stored, '?token=forged');
  await until(() => auth().user?.id === ANA);
  expect(await tokenStorage.read()).toBe(stored);
});

test('a token that an answer renews is the one that is stored', async () => {
  const renewed = signInAs(ANA, on.backend.store);
  on.backend.rules.add({ path: USER, times: 1, headers: { 'X-Access-Token': renewed } });
  await start(signInAs(ANA, on.backend.store));
  await until(() => auth().isAuthenticated);
  expect([tokenRef.current, await tokenStorage.read()]).toEqual([renewed, renewed]);
});

test('nothing of a user comes back after the sign-out', async () => {
  await start(signInAs(ANA, on.backend.store));
  await until(() => on.app.getState().org.code);
  const late = { 'X-Access-Token': signInAs(ANA, on.backend.store) };
  on.backend.rules.add({ path: USER, delayMs: 50, headers: late });
  on.app.dispatch(refreshUser());
  await until(() => on.requests(USER).length === 2);
  on.app.dispatch(logout());
  await until(() => on.requests(USER)[1].status);
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(auth()).toMatchObject({ user: null, isAuthenticated: false, isDisplayLogoutFrames: true });
  expect(on.app.getState().org).toMatchObject({ code: null, features: [], creators: [] });
  expect([tokenRef.current, await tokenStorage.read()]).toEqual([null, null]);
});

test('a deleted account leaves nothing behind; a failed deletion changes nothing', async () => {
  const DELETE = '/api/accounts/user/delete_me/';
  await start(signInAs(ANA, on.backend.store));
  await until(() => auth().isAuthenticated);
  on.backend.rules.add({ path: DELETE, times: 1, status: 500 });
  on.app.dispatch(deleteMyUser());
  await until(() => jest.mocked(showToast).mock.calls.length);
  expect(auth().isAuthenticated).toBe(true);

  on.app.dispatch(deleteMyUser());
  await until(() => !auth().isAuthenticated);
  expect(auth()).toMatchObject({ user: null, isDisplayLogoutFrames: false });
  expect(await tokenStorage.read()).toBeNull();
  expect(on.backend.store.users.get(ANA)).toBeUndefined();
});
