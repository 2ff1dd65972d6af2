import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { createServer } from '../server/createServer';

let server: Awaited<ReturnType<typeof createServer>>;

beforeAll(async () => {
  server = await createServer();
});
afterAll(() => server.app.close());

test.each([
  ['http://localhost:4000/legal/terms.pdf', 200],
  ['http://127.0.0.1:4000/legal/terms.pdf', 200],
  ['https://elsewhere.example/x.pdf', 400],
  ['javascript:alert(1).pdf', 400],
  ['', 400],
])('the viewer asked for "%s" answers %i', async (url, status) => {
  const answer = await server.app.inject({
    url: '/viewer',
    query: { embedded: 'true', url },
    headers: { host: 'localhost:4000' },
  });
  expect(answer.statusCode).toBe(status);
  if (status === 200) expect(answer.body).toContain('<h1>Terms of use</h1>');
});
