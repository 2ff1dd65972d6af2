import { expect, test } from '@jest/globals';
import { timelineOf } from '@/test/timelineVideo';
import { listBlackParts } from './listBlackParts';

test.each([
  ['a film without gaps', ['a 0-4, b 4-9', 'm:audio 0-9'], ''],
  ['a gap that a text fills', ['a 0-4, b 6-9', 't:text 3-7'], ''],
  ['the beginning, a gap and a longer sound', ['a 2-4, b 6-9', 'm:audio 0-12'], '0-2 4-6 9-12'],
  ['sounds alone', ['m:audio 0-5'], '0-5'],
])('%s', (_, lines, expected) => {
  const parts = listBlackParts(timelineOf(lines));
  expect(parts.map(({ start, end }) => `${start}-${end}`).join(' ')).toBe(expected);
});
