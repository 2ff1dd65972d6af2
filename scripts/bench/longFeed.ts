import type { LocalBackend } from '../../e2e/harness/LocalBackend.ts';
import type { FeedPage, FeedRecord } from '../../src/data/content/records/feedRecords.ts';

const ORGANIZATION = 12;
const LARGEST_PAGE = 100;

/** Copies the demo's content until the feed has so many entries, and makes them one single page. */
export async function serveLongFeed(server: LocalBackend, entries: number) {
  await server.reset('demo');
  const token = await server.signIn('ana@acme.test');
  const state = await server.state();
  const ofFeed = (collection: string) =>
    Object.values(state[collection]).filter(record => record.organization === ORGANIZATION);
  const [vesks, playlists] = [ofFeed('vesks'), ofFeed('playlists')];
  const copies = (records: Record<string, unknown>[], count: number) =>
    Object.fromEntries(
      Array.from({ length: count }, (_, index) => {
        const id = 10_000 + index;
        return [id, { ...records[index % records.length], id, subject: `Lesson ${index + 1}` }];
      }),
    );
  const morePlaylists = Math.round(entries / 5) - playlists.length;
  await server.changeState({
    vesks: copies(vesks, entries - vesks.length - playlists.length - morePlaylists),
    playlists: copies(playlists, morePlaylists),
  });

  const results: FeedRecord[] = [];
  for (let page = 1; results.length < entries; page++) {
    const answer = await fetch(`${server.url}/api/feed/`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization: `Bearer ${token}` },
      body: JSON.stringify({
        filters: { organization: ORGANIZATION },
        page,
        page_size: LARGEST_PAGE,
      }),
    });
    const read = (await answer.json()) as FeedPage;
    results.push(...read.results);
    if (page >= read.total_pages) break;
  }
  const body = { page: 1, total_pages: 1, results };
  await server.rule({ path: '/api/feed/', status: 200, body });
}
