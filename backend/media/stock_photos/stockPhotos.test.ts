import { afterAll, beforeAll, expect, test } from '@jest/globals';
import { createServer } from '../../server/createServer';

let server: Awaited<ReturnType<typeof createServer>>;

beforeAll(async () => {
  server = await createServer();
});
afterAll(() => server.app.close());

interface Found {
  photos: { id: number; src: { original: string } }[];
  total_results: number;
  next_page?: string;
}
const get = async (url: string) => (await server.app.inject(url)).json<Found>();
const search = (query: string) => get(`/v1/search?per_page=30&query=${encodeURIComponent(query)}`);

test.each([
  ['cover', 75],
  ['canoe', 8],
  ['Kanus auf dem See', 8],
  ['קאנו', 8],
  ['nothing', 0],
])('a search for "%s" finds %i', async (query, count) => {
  expect((await search(query)).total_results).toBe(count);
});

test('what fits comes first, whatever the language', async () => {
  const [first] = (await search('coffee')).photos;
  for (const query of ['CAFÉ', 'Kaffeepause Kaffee', 'קפה', 'chávena']) {
    expect((await search(query)).photos[0]).toEqual(first);
  }
});

test('pages follow each other to the end', async () => {
  const ids = new Set<number>();
  let page = await search('coffee');
  for (const size of [30, 30, 15]) {
    expect(page.photos).toHaveLength(size);
    page.photos.forEach(({ id }) => ids.add(id));
    if (page.next_page) page = await get(page.next_page);
  }
  expect(page.next_page).toBeUndefined();
  expect(ids.size).toBe(75);
});

test('a photo comes in the size asked for', async () => {
  const { photos } = await search('sea');
  const { rawPayload, headers } = await server.app.inject(
    `${photos[0].src.original}?w=24.8&h=36.1`,
  );
  expect(headers['content-type']).toBe('image/jpeg');
  // Height and width stand behind the marker of the frame.
  const frame = rawPayload.indexOf(Buffer.from([0xff, 0xc0]));
  expect([rawPayload.readUInt16BE(frame + 5), rawPayload.readUInt16BE(frame + 7)]).toEqual([
    36, 25,
  ]);
});
