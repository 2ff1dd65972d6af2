import { afterAll, afterEach, beforeAll, expect, test } from '@jest/globals';
import { createServer } from './createServer';

let server: Awaited<ReturnType<typeof createServer>>;

beforeAll(async () => {
  server = await createServer();
});
afterEach(() => void delete process.env.HOST);
afterAll(() => server.app.close());

const ask = (host: string, url: string, payload?: object) =>
  server.app.inject({ url, payload, method: payload ? 'POST' : 'GET', headers: { host } });

test.each([
  ['maras-mac.local:4000', '0.0.0.0', 200],
  ['maras-laptop:4000', '0.0.0.0', 200],
  ['192.168.1.5:4000', '0.0.0.0', 200],
  ['evil.test:4000', '0.0.0.0', 403],
  ['maras-mac.local:4000', undefined, 403],
  ['maras-mac.local:4000', 'localhost', 403],
])('called %s, with HOST %s, it answers %i', async (name, host, status) => {
  if (host) process.env.HOST = host;
  const { statusCode } = await ask(name, '/staticfiles/vesks-ui/config.json');
  expect(statusCode).toBe(status);
});

test('invitations lead back to whoever asks for them, mails to no host that a stranger names', async () => {
  process.env.HOST = '192.168.1.5';
  const invite = async (host: string) =>
    (
      await ask(host, '/api/common_services/deeplink/join-organization', { accessCode: 'QUILL7' })
    ).json().deeplink;
  expect(await invite('maras-mac.local:4000')).toMatch(/^http:\/\/maras-mac\.local:4000\/\?/);
  expect(await invite('localhost:4000')).toMatch(/^http:\/\/192\.168\.1\.5:/);
  await ask('10.0.0.9:4000', '/api/accounts/password_reset/', { email: 'ana@acme.test' });
  expect(server.backend.outbox.messages.at(-1)?.link).toMatch(/^http:\/\/192\.168\.1\.5:/);
});
