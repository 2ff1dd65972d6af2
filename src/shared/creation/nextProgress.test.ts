import { expect, test } from '@jest/globals';
import { nextProgress } from './nextProgress';

test('slows down towards the end, then starts again', () => {
  const ticksUntil = (isReached: (progress: number) => boolean) => {
    let [progress, ticks] = [1, 0];
    while (!isReached(progress)) [progress, ticks] = [nextProgress(progress), ticks + 1];
    return ticks;
  };
  expect(ticksUntil(progress => progress === 80)).toBe(79);
  expect(ticksUntil(progress => progress >= 90)).toBe(292);
  expect(ticksUntil(progress => progress === 0)).toBe(767);
});
