import { afterAll, beforeAll, expect, test } from '@jest/globals';
import type { InjectOptions } from 'fastify';
import { createServer } from './createServer';

let server: Awaited<ReturnType<typeof createServer>>;
let authorization: string;

beforeAll(async () => {
  server = await createServer();
  const payload = { email: 'ana@acme.test' };
  const { token } = (
    await server.app.inject({ url: '/__dev/sign-in', method: 'POST', payload })
  ).json();
  authorization = `Bearer ${token}`;
});
afterAll(() => server.app.close());

const deep = `${'['.repeat(5000)}${']'.repeat(5000)}`;

test.each<[string, InjectOptions, number]>([
  [
    'a page that hides its address asks for the records in other letters',
    { url: '/%5f_dev/state', headers: { origin: 'null' } },
    403,
  ],
  [
    'a name that is led to this machine',
    {
      url: '/__dev/sign-in',
      method: 'POST',
      headers: { host: 'evil.test:4000', origin: 'http://evil.test:4000' },
      payload: { email: 'ana@acme.test' },
    },
    403,
  ],
  [
    'thousands of lists in each other',
    {
      url: '/api/user_questionnaire/',
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      payload: deep,
    },
    400,
  ],
  [
    'a form that does not say where its parts end',
    {
      url: '/api/media/',
      method: 'POST',
      headers: { 'content-type': 'multipart/form-data' },
      payload: 'abc',
    },
    400,
  ],
  [
    'half a form',
    {
      url: '/api/media/',
      method: 'POST',
      headers: { 'content-type': 'multipart/form-data; boundary=x' },
      payload: '--x\r\nContent-Disposition: form-data; name="media_file"; filename="a"\r\n\r\nabc',
    },
    400,
  ],
  [
    'a name of a million letters',
    {
      url: '/api/organizations/12/',
      method: 'PATCH',
      payload: { readable_name: 'a'.repeat(1e6) },
    },
    400,
  ],
])('%s', async (_, request, status) => {
  const headers = { authorization, ...request.headers };
  expect((await server.app.inject({ ...request, headers })).statusCode).toBe(status);
  expect(() => JSON.stringify(server.backend.store.save())).not.toThrow();
});
