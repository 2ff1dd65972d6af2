import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from '@jest/globals';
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

test('a file that cannot be read is left alone, and said so', async () => {
  writeFileSync(data, '{"half');
  await expect(createServer({ data })).rejects.toThrow(/state\.json can't be read/);
  expect(readFileSync(data, 'utf8')).toBe('{"half');
});
