import { expect, test } from '@jest/globals';
import { safeExtension } from './safeExtension';

test.each([
  ['holiday.MP4', 'mp4'],
  ['https://clips.test/a/b.webm?sign=x.y', 'webm'],
  ['blob:http://localhost:4000/0f2c#file.webm', 'webm'],
  ['image/jpeg', 'jpeg'],
  ['video/quicktime', 'mov'],
  ['image/svg+xml; charset=utf-8', 'svg'],
  ['clip', 'mp4'],
  ['blob:http://localhost:4000/0f2c-11', 'mp4'],
  ['image/../../secrets', 'mp4'],
  ['name.constructor', 'mp4'],
  ['', 'mp4'],
])('%s ends in %s', (name, extension) => {
  expect(safeExtension(name, 'mp4')).toBe(extension);
});
