import { expect, test } from '@jest/globals';
import { shorten } from './counters';

test.each([
  [0, '0'],
  [9315, '9315'],
  [12_480, '12K'],
  [999_999, '999K'],
  [1_260_000, '1.2M'],
])('a card shows %i as %s', (count, text) => {
  expect(shorten(count)).toBe(text);
});
