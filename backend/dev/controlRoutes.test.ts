import { afterAll, beforeAll, beforeEach, expect, test } from '@jest/globals';
import axios from 'axios';
import { createServer } from '../server/createServer';

let server: Awaited<ReturnType<typeof createServer>>;

beforeAll(async () => {
  server = await createServer();
});
afterAll(() => server.app.close());
beforeEach(() => ask('POST', '/__dev/reset'));

const ask = async (method: 'GET' | 'POST' | 'PATCH', url: string, payload?: object, token = '') => {
  const headers = token ? { authorization: `Bearer ${token}` } : {};
  const answer = await server.app.inject({ method, url, headers, payload });
  return { status: answer.statusCode, body: answer.json() };
};

const signIn = async (email: string): Promise<string> =>
  (await ask('POST', '/__dev/sign-in', { email })).body.token;

test('a reset brings back the scenario and forgets rules, log, outbox and sessions', async () => {
  const token = await signIn('ana@acme.test');
  await ask('POST', '/__dev/rules', { path: '/**', status: 500 });
  await ask('PATCH', '/__dev/state', { users: { 101: { first_name: 'Anna' }, 102: null } });
  server.backend.outbox.send({ to: 'a', kind: 'mail', subject: 's', text: 't' });

  expect((await ask('POST', '/__dev/reset', { scenario: 'demo' })).status).toBe(200);
  expect((await ask('GET', '/__dev/outbox')).body).toEqual({ messages: [] });
  expect((await ask('GET', '/__dev/requests')).body).toEqual({ requests: [] });
  expect((await ask('GET', '/api/accounts/user/', undefined, token)).status).toBe(401);
  const { users } = (await ask('GET', '/__dev/state')).body;
  expect(users[101]).toMatchObject({ first_name: 'Ana', organizations: expect.any(Array) });
  expect(users).toHaveProperty('102');
});

test('the empty scenario has one creator in one organization', async () => {
  await ask('POST', '/__dev/reset', { scenario: 'empty' });
  const { users, organizations, vesks } = (await ask('GET', '/__dev/state')).body;
  const [ana, ...others] = Object.values<{ email: string; organizations: object[] }>(users);
  expect(ana.email).toBe('ana@acme.test');
  expect(ana.organizations).toMatchObject([{ is_creator: true }]);
  expect([others, Object.keys(organizations).length, vesks]).toEqual([[], 1, {}]);
});

const unknownNames: ['POST' | 'PATCH', string, object][] = [
  ['POST', '/__dev/reset', { scenario: 'nowhere' }],
  ['POST', '/__dev/sign-in', { email: 'nobody@acme.test' }],
  ['PATCH', '/__dev/state', { veskz: { 1: {} } }],
];
test.each(unknownNames)(
  '%s %s with an unknown name is 404 with a sentence',
  async (method, url, payload) => {
    expect(await ask(method, url, payload)).toMatchObject({
      status: 404,
      body: { message: expect.stringMatching(/^\w.+\.$/) },
    });
  },
);

test('state is merged in the form in which the API sends it', async () => {
  const { users } = (await ask('GET', '/__dev/state')).body;
  const [first, ...rest] = users[101].organizations;
  const organizations = [{ ...first, is_creator: false, name: 'Quill & Fern' }, ...rest];
  await ask('PATCH', '/__dev/state', {
    users: { 101: { organizations }, 900: { email: 'new@acme.test', organizations: [{ id: 12 }] } },
  });

  const ana = await ask('GET', '/api/accounts/user/', undefined, await signIn('ana@acme.test'));
  expect(ana.body).toMatchObject({ email: 'ana@acme.test', organizations });
  const added = await ask('GET', '/api/accounts/user/', undefined, await signIn('new@acme.test'));
  // The name belongs to the organization, so every member sees the new one.
  expect(added.body.organizations).toMatchObject([{ name: 'Quill & Fern', is_creator: false }]);
});

test('the log keeps queries, bodies and the parts of forms in their order, not their bytes', async () => {
  const form = new FormData();
  form.append('key', 'uploads/a');
  form.append('image', new Blob([new Uint8Array(300_000)], { type: 'image/png' }), 'a.png');
  form.append('note', 'שלום');
  const baseURL = await server.app.listen({ port: 0, host: '127.0.0.1' });
  const api = axios.create({ baseURL, validateStatus: null });
  await api.post('/api/upload_cover/?a=1&b=x%20y', form);
  await api.put('/raw', Buffer.alloc(10), { headers: { 'content-type': 'video/mp4' } });
  await ask('POST', '/api/events/', { event: 'launch' });

  const { requests } = (await ask('GET', '/__dev/requests?after=0')).body;
  expect(requests).toMatchObject([
    {
      method: 'POST',
      path: '/api/upload_cover/',
      query: { a: '1', b: 'x y' },
      status: 401,
      parts: [
        { name: 'key', filename: null, value: 'uploads/a', size: 9 },
        { name: 'image', filename: 'a.png', type: 'image/png', size: 300_000, value: null },
        { name: 'note', value: 'שלום', size: 8 },
      ],
    },
    { method: 'PUT', path: '/raw', body: null, status: 404 },
    { path: '/api/events/', body: { event: 'launch' }, parts: [], ms: expect.any(Number) },
  ]);
  const last = requests[2].n;
  expect((await ask('GET', `/__dev/requests?after=${last}`)).body).toEqual({ requests: [] });
});
