/*
 * Runs the sign-in workflow against a test backend and checks how a session is restored, renewed
 * and ended. Each test writes a token to the device, dispatches the start action, and waits for a
 * state or a logged request before it compares. Backend rules bend single answers; the store, the
 * stored token and the request log together show the result. The backend is shared by all tests,
 * while its data and the app are set up anew for each.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, jest, test } from '@jest/globals';
import { signInAs } from '../../../backend/accounts/sessions';
import { fillScenario } from '../../../backend/scenarios/scenarios';
import { deleteMyUser, initAuthRequest, logout, refreshUser } from '@/accounts/auth/authSlice';
import { setIsConnected } from '@/app/core/activity/appActivitySlice';
import { tokenRef } from '@/app/core/http/vesksApi';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { startTestApp, startTestBackend, until } from '@/test/startTestApp';
import { authSagaWatcher } from './authSagaWatcher';

// The web variant takes the place of the native storage, for the workflow and for the tests' own
// reads and writes alike.
jest.mock('@/platform/secure_token/tokenStorage', () =>
  jest.requireActual('@/platform/secure_token/tokenStorage.web'),
);
jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));

const ANA = 101;
const BEN = 102;
const USER = '/api/accounts/user/';

let backend: Awaited<ReturnType<typeof startTestBackend>>;
let app: ReturnType<typeof startTestApp>;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.stop());

// Rules and log outlive a test with the shared backend: a rule left over would bend the next
// test's answers, and old entries would spoil counts such as the two requests awaited below.
beforeEach(() => {
  fillScenario('demo', backend);
  backend.rules.remove();
  backend.requestLog.clear();
  app = startTestApp(authSagaWatcher);
});
// The sign-out is dispatched while the workflows still run; after the stop nobody would handle it.
afterEach(async () => {
  app.dispatch(logout());
  await until(() => app.getState().auth.isFinishedInitAuth);
  app.stop();
});

const auth = () => app.getState().auth;
/**
 * Whole paths are compared, so a request to delete_me, which lies under USER, does not count as
 * one to USER.
 */
const requests = (path: string) => backend.requestLog.after(0).filter(entry => entry.path === path);

/**
 * The device is prepared before the start action, which reads from it. Null removes the token that
 * an earlier test may have left.
 */
async function start(storedToken: string | null, query?: string) {
  if (storedToken) await tokenStorage.write(storedToken);
  else await tokenStorage.remove();
  app.dispatch(initAuthRequest(query));
}

test('a phone without a token starts signed out and asks nobody', async () => {
  await start(null);
  await until(() => auth().isFinishedInitAuth);
  expect(auth().isAuthenticated).toBe(false);
  expect(requests(USER)).toEqual([]);
});

test.each([
  ['no connection', { drop: true }],
  ['a server error', { status: 503 }],
  ["a network's own sign-in page", { status: 200, body: '<html></html>' }],
])('a start with %s keeps the session and goes on when it can', async (_, rule) => {
  const token = signInAs(ANA, backend.store);
  backend.rules.add({ path: USER, times: 1, ...rule });
  await start(token);
  await until(() => requests(USER).length);
  // The log shows the request before its answer has been handled. Without this pause the flag
  // would be false simply because nothing had happened yet.
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(auth().isFinishedInitAuth).toBe(false);
  expect(await tokenStorage.read()).toBe(token);
  // The rule held for one request, so the attempt that follows this report gets the backend's real
  // answer.
  app.dispatch(setIsConnected(true));
  await until(() => auth().isAuthenticated);
});

test('a token that the server refuses is dropped, on the device and in the client', async () => {
  await start('a token of last year');
  await until(() => auth().isFinishedInitAuth);
  expect(auth().isAuthenticated).toBe(false);
  // Being signed out proves little here, as a start without a token ends the same way and asks
  // nobody.
  await until(() => requests(USER).length);
  expect([tokenRef.current, await tokenStorage.read()]).toEqual([null, null]);
});

test('a link signs in; a bad one leaves the stored session alone', async () => {
  await start(signInAs(ANA, backend.store), `?token=${signInAs(BEN, backend.store)}`);
  await until(() => auth().isAuthenticated);
  expect(auth().user?.id).toBe(BEN);

  const stored = signInAs(ANA, backend.store);
  // The app goes on from the first half with BEN signed in, so the wait for ANA cannot be met by
  // what was there before.
  await start(stored, '?token=forged');
  await until(() => auth().user?.id === ANA);
  expect(await tokenStorage.read()).toBe(stored);
});

test('a token that an answer renews is the one that is stored', async () => {
  const renewed = signInAs(ANA, backend.store);
  backend.rules.add({ path: USER, times: 1, headers: { 'X-Access-Token': renewed } });
  await start(signInAs(ANA, backend.store));
  await until(() => auth().isAuthenticated);
  expect([tokenRef.current, await tokenStorage.read()]).toEqual([renewed, renewed]);
});

test('nothing of a user comes back after the sign-out', async () => {
  await start(signInAs(ANA, backend.store));
  // Once the organization has arrived there is something to clear; otherwise the nulls below would
  // prove nothing.
  await until(() => app.getState().org.code);
  const late = { 'X-Access-Token': signInAs(ANA, backend.store) };
  // The answer is held back for 50 ms and carries a fresh token, so it comes in after the sign-out
  // and could bring the session back.
  backend.rules.add({ path: USER, delayMs: 50, headers: late });
  app.dispatch(refreshUser());
  // The first request belongs to the start, the second to the refresh. The sign-out must fall
  // while the second is open, and index 1 below is that one.
  await until(() => requests(USER).length === 2);
  app.dispatch(logout());
  await until(() => requests(USER)[1].status);
  // Gives the client time to handle the late answer, which has only just left the backend.
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(auth()).toMatchObject({ user: null, isAuthenticated: false, isDisplayLogoutFrames: true });
  expect(app.getState().org).toMatchObject({ code: null, features: [], creators: [] });
  expect([tokenRef.current, await tokenStorage.read()]).toEqual([null, null]);
});

test('a deleted account leaves nothing behind; a failed deletion changes nothing', async () => {
  const DELETE = '/api/accounts/user/delete_me/';
  await start(signInAs(ANA, backend.store));
  await until(() => auth().isAuthenticated);
  backend.rules.add({ path: DELETE, times: 1, status: 500 });
  app.dispatch(deleteMyUser());
  // The entry is missing until the request is logged and has no status until it is answered.
  await until(() => requests(DELETE)[0]?.status);
  expect(auth().isAuthenticated).toBe(true);

  // The failing rule is used up, so this second try really deletes the account.
  app.dispatch(deleteMyUser());
  await until(() => !auth().isAuthenticated);
  expect(auth()).toMatchObject({ user: null, isDisplayLogoutFrames: false });
  expect(await tokenStorage.read()).toBeNull();
  expect(backend.store.users.get(ANA)).toBeUndefined();
});
