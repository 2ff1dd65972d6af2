import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { createServer } from '../server/createServer';

let folder: string;
let data: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'vesks-test-'));
  data = join(folder, 'state.json');
});
afterEach(() => rmSync(folder, { recursive: true }));

test('records, numbers and files outlive the server', async () => {
  const first = await createServer({ data });
  const { store, files } = first.backend;
  const id = store.newId('images');
  store.images.put(id, { id, image: files.write('images/a.txt', 'a') });
  store.images.remove(id);
  store.users.change(101, { first_name: 'Anna' });
  await first.app.close();
  expect(readdirSync(folder).sort()).toEqual(['state-files', 'state.json']);

  const second = await createServer({ data });
  expect(second.backend.store.users.get(101)?.first_name).toBe('Anna');
  expect(second.backend.store.newId('images')).toBe(id + 1);
  expect((await second.app.inject('/files/images/a.txt')).body).toBe('a');
  await second.app.close();
});

test.each([
  ['half a file', '{"half'],
  ['a state without users', '{"lastIds":{},"collections":{}}'],
  ['a later version', '{"version":99,"lastIds":{},"collections":{"users":{}}}'],
])('%s is left alone, and said so', async (_, content) => {
  writeFileSync(data, content);
  await expect(createServer({ data })).rejects.toThrow(/state\.json can't be read/);
  expect(readFileSync(data, 'utf8')).toBe(content);
});

test('records that this version does not know stay in the file', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const sticker = { 7: { name: 'star' } };
  const written = { lastIds: {}, collections: { users: {}, stickers: sticker } };
  writeFileSync(data, JSON.stringify(written));
  const { app, backend } = await createServer({ data });
  backend.store.users.put(1, backend.store.users.get(1) ?? ({} as never));
  await app.close();
  expect(JSON.parse(readFileSync(data, 'utf8')).collections.stickers).toEqual(sticker);
  expect(JSON.parse(readFileSync(`${data}.copy`, 'utf8'))).toEqual(written);
});

test('a record that has lost its list is left out, and no list of others fails', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  const first = await createServer({ data });
  first.backend.store.playlists.change(403, { vesk_shares: undefined });
  await first.app.close();
  const { app, backend } = await createServer({ data });
  expect(backend.store.playlists.get(403)).toBeUndefined();
  expect((await app.inject('/__dev/state')).statusCode).toBe(200);
  await app.close();
});

test('a file that another server keeps its state in is not taken', async () => {
  const other = spawn(process.execPath, ['-e', 'setInterval(() => {}, 1000)']);
  writeFileSync(`${data}.lock`, String(other.pid));
  await expect(createServer({ data })).rejects.toThrow('in use by another server');
  other.kill();
  await once(other, 'exit');
  const { app } = await createServer({ data });
  await app.close();
});

test('what could not be written is written at the end', async () => {
  const complaint = jest.spyOn(console, 'error').mockImplementation(() => {});
  const { app, backend } = await createServer({ data });
  // In the way of the file, as a full disk would be.
  mkdirSync(`${data}.new`);
  backend.store.users.change(101, { first_name: 'Anna' });
  await new Promise<void>(resolve => {
    complaint.mockImplementation(() => resolve());
  });
  rmSync(`${data}.new`, { recursive: true });
  await app.close();
  expect(JSON.parse(readFileSync(data, 'utf8')).collections.users[101].first_name).toBe('Anna');
});
