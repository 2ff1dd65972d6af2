import { expect, jest, test } from '@jest/globals';
import { endSessionsOf, signInAs } from '../../../../backend/accounts/sessions';
import { DEMO_PASSWORD } from '../../../../backend/accounts/passwords';
import { getUser } from '@/data/accounts/api/accountsApi';
import {
  initAuthRequest,
  login,
  logout,
  storedSessionChanged,
  switchActiveOrganization,
} from '@/data/accounts/auth/authSlice';
import { BASE_BACKEND_URL } from '@/core/environment/environment';
import { plainApi } from '@/core/http/plainApi';
import { tokenRef, VesksApi } from '@/core/http/vesksApi';
import { postEvent } from '@/core/services/appServices';
import { fetchOrganizationCode } from '@/data/accounts/organizations/organizationApi';
import { reindexVesks } from '@/data/content/vesks/veskApi';
import { holdUnsavedWork } from '@/core/unsaved_work/unsavedWork';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { until, withTestApp } from '@/test/startTestApp';
import { authSagaWatcher } from './authSagaWatcher';

const ANA = 101;
const BEN = 102;
const on = withTestApp(authSagaWatcher);
const auth = () => on.app.getState().auth;

/** Ana works in her second organization when the server ends her session. */
async function loseSession() {
  on.app.dispatch(initAuthRequest(`token=${signInAs(ANA, on.backend.store)}`));
  await until(() => auth().isAuthenticated);
  const [, second] = auth().user?.organizations ?? [];
  on.app.dispatch(switchActiveOrganization(second.id));
  endSessionsOf(ANA, on.backend.store);
  const call = getUser().then(
    user => user.email,
    error => error.response.status,
  );
  await until(() => auth().isSessionExpired);
  return { call, organization: second.id };
}

const DRAFTS = `${BASE_BACKEND_URL}/api/common_services/content/video/search`;

test.each([
  ['a usage event', '/api/events/', () => postEvent({ event: 'opened' })],
  ['the access codes', '/api/organization_code/', () => fetchOrganizationCode(12)],
  ['a change', '/api/vesks/*/', () => VesksApi.patch('/vesks/1/', { subject: '' })],
  ['the search index', '/api/common_services/**', () => reindexVesks({ veskIds: [1] })],
  [
    'a service that has the token in the body',
    '/api/common_services/**',
    () => plainApi.post(DRAFTS, { token: tokenRef.current }),
  ],
])('who is refused %s alone is not asked to sign in', async (_, path, ask) => {
  on.app.dispatch(initAuthRequest(`token=${signInAs(ANA, on.backend.store)}`));
  await until(() => auth().isAuthenticated);
  const asked = jest.fn();
  on.app.subscribe(() => auth().isSessionExpired && asked());
  on.backend.rules.add({ path, status: 401 });
  await expect(ask()).rejects.toMatchObject({ response: { status: 401 } });
  expect(asked).not.toHaveBeenCalled();
});

test('a refused call goes out again once its user has signed in again, and all stays as it was', async () => {
  const { call, organization } = await loseSession();
  on.app.dispatch(login({ username: 'ana@acme.test', password: DEMO_PASSWORD }));
  expect(await call).toBe('ana@acme.test');
  expect(auth()).toMatchObject({ isSessionExpired: false, activeOrganizationId: organization });
});

test('somebody else begins anew, and nothing of the last user is sent', async () => {
  const { call } = await loseSession();
  on.app.dispatch(login({ username: 'ben@acme.test', password: DEMO_PASSWORD }));
  expect(await call).toBe(401);
  await until(() => auth().user?.email === 'ben@acme.test');
  expect(auth().isSessionExpired).toBe(false);
});

test('signing out instead gives up what waited', async () => {
  const { call } = await loseSession();
  on.app.dispatch(logout());
  expect(await call).toBe(401);
  await until(async () => !(await tokenStorage.read()));
  expect(auth()).toMatchObject({ isAuthenticated: false, isSessionExpired: false });
});

test('a log-out in another tab waits where work is unsaved, and whoever gives that up goes over to the new user', async () => {
  on.app.dispatch(initAuthRequest(`token=${signInAs(ANA, on.backend.store)}`));
  await until(() => auth().isAuthenticated);
  const letGo = holdUnsavedWork({ getParts: () => ['question'] });

  // What the other tab writes.
  await deviceStorage.setItem('signedInUser', '102.other');
  await tokenStorage.write(signInAs(BEN, on.backend.store));
  on.app.dispatch(storedSessionChanged());
  await until(() => auth().isSessionExpired);
  expect(auth().user?.id).toBe(ANA);

  letGo();
  on.app.dispatch(logout());
  await until(() => auth().user?.id === BEN);
});
