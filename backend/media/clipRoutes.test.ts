import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { createServer } from '../server/createServer';

let server: Awaited<ReturnType<typeof createServer>>;

beforeAll(async () => {
  server = await createServer();
});
afterAll(() => server.app.close());

test('a picture of a clip is drawn when first asked for, and read in ranges', async () => {
  const ask = (range: string) =>
    server.app.inject({ url: '/clips/silent.jpg', headers: { range: `bytes=${range}` } });
  // All that ask meanwhile wait for the same drawing.
  const [start, other] = await Promise.all([ask('0-2'), ask('4-9')]);
  expect([start.statusCode, other.statusCode]).toEqual([206, 206]);
  expect([...start.rawPayload]).toEqual([0xff, 0xd8, 0xff]);
  expect(start.headers['content-type']).toBe('image/jpeg');
  expect((await server.app.inject('/clips/constructor.webm')).statusCode).toBe(404);
});
