import { expect, test } from '@jest/globals';
import { calculatePercentages } from './calculatePercentages';

test.each([
  [
    { a: 1, b: 1, c: 1 },
    { a: 34, b: 33, c: 33 },
  ],
  [
    { a: 2, b: 1 },
    { a: 67, b: 33 },
  ],
  [
    { a: 0, b: 5 },
    { a: 0, b: 100 },
  ],
  [
    { a: 0, b: 0 },
    { a: 0, b: 0 },
  ],
  [{}, {}],
])('%j gives whole percentages of 100', (counts, percentages) => {
  expect(calculatePercentages(counts).roundedPercentages).toEqual(percentages);
});
