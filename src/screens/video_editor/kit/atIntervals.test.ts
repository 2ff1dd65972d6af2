import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { atIntervals } from './atIntervals';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('the first is done at once, of those in between only the latest, and none when dropped', () => {
  const done: number[] = [];
  const { next, flush, drop } = atIntervals(50);
  const ask = (...numbers: number[]) => numbers.forEach(each => next(() => done.push(each)));
  ask(1, 2, 3);
  expect(done).toEqual([1]);
  jest.advanceTimersByTime(50);
  expect(done).toEqual([1, 3]);
  ask(4, 5);
  flush();
  expect(done).toEqual([1, 3, 5]);
  ask(6);
  drop();
  jest.runAllTimers();
  expect(done).toEqual([1, 3, 5]);
});
