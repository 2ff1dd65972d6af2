import { expect, jest, test } from '@jest/globals';
import { newTokens } from '../../../../backend/accounts/identity/grants';
import { EProvider, tenantOf } from '../../../../backend/accounts/identity/providers';
import { APP_TYPE } from '@/data/accounts/api/appType';
import type { SocialSignInPayload } from '@/data/accounts/auth/authRecords';
import { loginOrRegisterWithSocialToken, setSsoInProgress } from '@/data/accounts/auth/authSlice';
import { tokenRef } from '@/core/http/vesksApi';
import { tokenStorage } from '@/platform/secure_token/tokenStorage';
import { until, withTestApp } from '@/test/startTestApp';
import { authSagaWatcher } from './authSagaWatcher';

jest.mock('@/ui/toasts/showToast', () => ({ showToast: jest.fn() }));

const on = withTestApp(authSagaWatcher);

const auth = () => on.app.getState().auth;

function signInWithMicrosoft(email: string) {
  const tenant = tenantOf(email);
  const person = { subject: email, email, first_name: 'Wilma', last_name: 'Fenwick', tenant };
  const identity = { provider: EProvider.microsoft, ...person };
  const asked = { client_id: 'vesks', redirect_uri: 'http://localhost/' };
  const payload: SocialSignInPayload = {
    token: newTokens(identity, asked, on.backend.store).access_token,
    app: APP_TYPE,
    backend: 'azuread-oauth2',
    creator: true,
    needToAddOrgByTenant: true,
    tenant_id: tenant,
    email,
  };
  on.app.dispatch(setSsoInProgress(true));
  on.app.dispatch(loginOrRegisterWithSocialToken(payload));
}

test("a Microsoft account is made and stands in its company's organization", async () => {
  signInWithMicrosoft('wilma@acme.test');
  await until(() => auth().isAuthenticated && !auth().ssoInProgress);
  expect(auth()).toMatchObject({ activeOrganizationId: 12, user: { first_name: 'Wilma' } });
  expect(await tokenStorage.read()).toBe(tokenRef.current);
});

test('a sign-in that fails half-way leaves no token behind', async () => {
  on.backend.rules.add({ path: '/teams/tenant/', status: 500 });
  signInWithMicrosoft('wilma@acme.test');
  await until(() => auth().ssoError);
  expect(auth()).toMatchObject({ isAuthenticated: false, ssoInProgress: false });
  expect([tokenRef.current, await tokenStorage.read()]).toEqual([null, null]);
});
