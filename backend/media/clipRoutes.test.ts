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

test('iPhones are given films as MP4, which their player knows', async () => {
  const address = async (headers: Record<string, string>) => {
    const answer = await server.app.inject({ url: '/staticfiles/vesks-ui/config.json', headers });
    return new URL(answer.json().introVideo.mediaURI).pathname;
  };
  const agent = 'Vesks/1 CFNetwork/1568.200.51 Darwin/24.1.0';
  expect(await address({ 'user-agent': agent })).toBe('/mp4/films/vesk.mp4');
  const browser = { 'user-agent': 'Mozilla/5.0', 'x-platform': 'ios' };
  expect(await address(browser)).toBe('/films/vesk.webm');

  const film = await server.app.inject({
    url: '/mp4/films/vesk.mp4',
    headers: { range: 'bytes=0-15' },
  });
  expect([film.statusCode, film.headers['content-type']]).toEqual([206, 'video/mp4']);
  expect(film.body).toContain('ftyp');
});

test('a vesk of the demo has a film of its own cover; nothing else is drawn', async () => {
  const ask = (path: string) => server.app.inject(`/stories/${path}.webm`);
  const film = await ask('silent/canoe-lake-dawn/VXAgJiBhd2F5Pw');
  expect(film.headers['content-type']).toBe('video/webm');
  expect([...film.rawPayload.subarray(0, 4)]).toEqual([0x1a, 0x45, 0xdf, 0xa3]);
  for (const path of ['constructor/canoe-lake-dawn/A', 'silent/canoe-constructor-dawn/A']) {
    expect((await ask(path)).statusCode).toBe(404);
  }
});
