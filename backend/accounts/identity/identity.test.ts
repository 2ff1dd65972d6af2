import { afterAll, beforeEach, expect, test } from '@jest/globals';
import { fillScenario } from '../../scenarios/scenarios';
import { createServer } from '../../server/createServer';
import { challengeOf } from './grants';

const server = createServer();
afterAll(async () => (await server).app.close());
beforeEach(async () => fillScenario('demo', (await server).backend));

const PAGE = 'http://localhost:80/';
const VERIFIER = 'a-verifier-of-some-length';

async function authorize(provider: string, asked: Record<string, string>) {
  const query = new URLSearchParams({
    client_id: 'vesks',
    redirect_uri: PAGE,
    prompt: 'none',
    ...asked,
  });
  return (await server).app.inject({ url: `/identity/${provider}/authorize?${query}` });
}

async function post(url: string, payload: object | string, headers = {}) {
  const { statusCode, body } = await (
    await server
  ).app.inject({
    method: 'POST',
    url,
    payload,
    headers,
  });
  const answer = JSON.parse(body) as Record<string, string | object>;
  return { ...answer, status: statusCode } as typeof answer & { status: number };
}

/** As a form, like every client of such a service. */
const postForm = (url: string, fields: Record<string, string>) =>
  post(url, new URLSearchParams(fields).toString(), {
    'content-type': 'application/x-www-form-urlencoded',
  });

async function getTokens(provider: string, login_hint: string) {
  const code_challenge = challengeOf(VERIFIER);
  const { headers } = await authorize(provider, { login_hint, state: 's1', code_challenge });
  const back = new URL(String(headers.location)).searchParams;
  expect(back.get('state')).toBe('s1');
  const exchange = { code: back.get('code')!, client_id: 'vesks', redirect_uri: PAGE };
  expect(await postForm(`/identity/${provider}/token`, exchange)).toMatchObject({ status: 400 });
  const again = new URL(
    String((await authorize(provider, { login_hint, code_challenge })).headers.location),
  );
  return postForm(`/identity/${provider}/token`, {
    ...exchange,
    code: again.searchParams.get('code')!,
    code_verifier: VERIFIER,
  });
}

test('a company account joins the organization of its tenant', async () => {
  const { access_token } = await getTokens('microsoft', 'wilma@acme.test');
  const { app } = await server;
  const me = await app.inject({
    url: '/identity/microsoft/me',
    headers: { authorization: `Bearer ${access_token}` },
  });
  expect(me.json()).toMatchObject({ mail: 'wilma@acme.test' });

  const body = { token: access_token, backend: 'azuread-oauth2' };
  const reply = await post('/teams/get_auth_token/', body);
  expect(reply).toMatchObject({ status: 200, side_effects: { registration: true } });
  const headers = { authorization: `Bearer ${reply.access_token}` };
  const tenant_id = '5b1f6c9e-27d4-4f0a-8a53-0c9d2e7b1a64';
  expect(await post('/teams/tenant/', { tenant_id: 'other' }, headers)).toMatchObject({
    status: 403,
  });
  expect(await post('/teams/tenant/', { tenant_id }, headers)).toMatchObject({
    organizations: [{ id: 12, is_creator: true }],
  });
  // The token of one provider is none of another.
  expect(await post('/teams/get_auth_token/', { ...body, backend: 'google-oauth2' })).toMatchObject(
    { status: 401 },
  );
});

test('an account that exists is entered, not made anew', async () => {
  const { access_token } = await getTokens('google', 'ana@acme.test');
  const body = { token: access_token, backend: 'google-oauth2' };
  expect(await post('/teams/get_auth_token/', body)).toMatchObject({
    side_effects: { registration: false, env_first_login: false },
  });
});

test("Apple's page posts back, and the browser returns to the app's own page only", async () => {
  const { app } = await server;
  const returnTo = async (redirect: string) => {
    const { headers } = await authorize('apple', { login_hint: 'ana@acme.test' });
    const code = new URL(String(headers.location)).searchParams.get('code')!;
    const state = encodeURIComponent(JSON.stringify({ app: 'desktop', redirect }));
    return app.inject({
      method: 'POST',
      url: '/teams/get_auth_token/',
      headers: { 'content-type': 'application/x-www-form-urlencoded', host: 'localhost:80' },
      payload: new URLSearchParams({ code, state }).toString(),
    });
  };
  const { statusCode, headers } = await returnTo('http://localhost:80/?token=ACCESS_TOKEN');
  expect(statusCode).toBe(303);
  const token = new URL(String(headers.location)).searchParams.get('token');
  const authorization = `Bearer ${token}`;
  expect(
    (await app.inject({ url: '/api/accounts/user/', headers: { authorization } })).json(),
  ).toMatchObject({ email: 'ana@acme.test' });
  expect((await returnTo('http://evil.test/?token=ACCESS_TOKEN')).statusCode).toBe(400);
});
