import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { createServer } from '../server/createServer';
import { isPassword, hashPassword } from './passwords';
import { signInAs, startSession } from './sessions';

let server: Awaited<ReturnType<typeof createServer>>;

beforeAll(async () => {
  server = await createServer();
  server.app.post('/test/sign-in', async (request, reply) => ({
    token: startSession(request, reply, 101, server.backend.store),
  }));
});
afterAll(() => server.app.close());

const getUser = (headers: Record<string, string>) =>
  server.app.inject({ url: '/api/accounts/user/?mobile=true', headers });

const signIn = async (platform: string) => {
  const headers = { 'x-platform': platform };
  const answer = await server.app.inject({ method: 'POST', url: '/test/sign-in', headers });
  const cookie = answer.cookies.map(({ name, value }) => `${name}=${value}`).join('; ');
  return { cookie, token: answer.json<{ token: string }>().token };
};

test('the web app is signed in by its cookie alone until it signs out', async () => {
  const { cookie, token } = await signIn('web');
  const web = { cookie, 'x-platform': 'web' };
  expect((await getUser(web)).json()).toMatchObject({ email: 'ana@acme.test' });
  // Other sites can send the cookie, but not the header.
  expect((await getUser({ cookie })).statusCode).toBe(401);

  const signOut = (headers: Record<string, string>) =>
    server.app.inject({ method: 'POST', url: '/api/accounts/logout/', headers });
  await signOut({ cookie, 'x-platform': 'ios' });
  expect((await getUser(web)).statusCode).toBe(200);
  expect((await signOut(web)).cookies).toMatchObject([{ value: '', maxAge: 0 }]);
  expect((await getUser(web)).statusCode).toBe(401);
  expect((await getUser({ authorization: `Bearer ${token}` })).statusCode).toBe(200);
});

test('the phone app gets no cookie', async () => {
  expect((await signIn('android')).cookie).toBe('');
});

test('a session cookie is no bearer token', async () => {
  const { cookie } = await signIn('web');
  const authorization = `Bearer ${cookie.split('=')[1]}`;
  expect((await getUser({ authorization })).statusCode).toBe(401);
});

test('organizations can be read by their members only', async () => {
  const authorization = `Bearer ${signInAs(102, server.backend.store)}`;
  const read = async (id: string) =>
    (await server.app.inject({ url: `/api/organizations/${id}/`, headers: { authorization } }))
      .statusCode;
  expect([await read('12'), await read('14'), await read('99'), await read('x')]).toEqual([
    200, 403, 404, 400,
  ]);
});

test('passwords are kept as salted hashes', () => {
  const hash = hashPassword('Secret123');
  expect(hash).not.toBe(hashPassword('Secret123'));
  expect([
    isPassword('Secret123', hash),
    isPassword('secret123', hash),
    isPassword('', null),
  ]).toEqual([true, false, false]);
});
