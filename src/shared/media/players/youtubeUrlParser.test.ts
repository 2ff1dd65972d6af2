import { expect, test } from '@jest/globals';
import { youtubeUrlParser } from './youtubeUrlParser';

test.each([
  ['https://www.youtube.com/watch?v=aqz-KE-bpKQ', 'aqz-KE-bpKQ'],
  ['https://m.youtube.com/watch?v=aqz-KE-bpKQ&t=30s', 'aqz-KE-bpKQ'],
  ['https://youtu.be/aqz-KE-bpKQ?si=abc', 'aqz-KE-bpKQ'],
  ['https://www.youtube.com/embed/aqz-KE-bpKQ', 'aqz-KE-bpKQ'],
  ['https://other.test/embed/aqz-KE-bpKQ', 'aqz-KE-bpKQ'],
  ['https://youtube.com/shorts/ab_-1', 'ab_-1'],
  ['https://www.youtube.com/watch?app=desktop&v=aqz-KE-bpKQ', null],
  ['https://www.youtube.com/live/aqz-KE-bpKQ', null],
  ['https://youtu.be/aqz-KE-bp"<', null],
  ['https://youtu.be/short', null],
  ['', null],
])('%s shows %s', (address, id) => {
  expect(youtubeUrlParser(address)).toBe(id);
});
