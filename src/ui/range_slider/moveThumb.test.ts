import { expect, test } from '@jest/globals';
import { moveThumb, type Range } from './moveThumb';

const track = { max: 80, minGap: 10 };

test.each<[0 | 1, number, Range]>([
  [0, 5, [5, 60]],
  [0, -3, [0, 60]],
  [0, 58, [50, 60]],
  [1, 90, [20, 80]],
  [1, 22, [20, 30]],
])('thumb %s moved to %s', (thumb, to, range) => {
  expect(moveThumb([20, 60], thumb, to, track)).toEqual(range);
});

test('a track shorter than the gap leaves the thumbs at its ends', () => {
  expect(moveThumb([0, 4], 0, 3, { max: 4, minGap: 10 })).toEqual([0, 4]);
  expect(moveThumb([0, 4], 1, 1, { max: 4, minGap: 10 })).toEqual([0, 4]);
});
