import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { call } from 'typed-redux-saga';
import { createAppStore } from '@/root/store/createAppStore';
import { withRetry } from './withRetry';

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

/** Fails until the given attempt. */
const step = (succeeds: number) =>
  jest.fn(async ({ attempt }: { attempt: number }) => {
    if (attempt < succeeds) throw new Error('No connection');
    return attempt;
  });

test('tries again after 1, 2, 3 and 4 seconds, then gives up with the last error', async () => {
  createAppStore();
  const [lucky, hopeless] = [step(5), step(9)];
  const end = expect(withRetry(hopeless)).rejects.toThrow('No connection');
  const answer = withRetry(lucky);
  await jest.advanceTimersByTimeAsync(5999);
  expect(lucky).toHaveBeenCalledTimes(3);
  await jest.advanceTimersByTimeAsync(4001);
  expect(await answer).toBe(5);
  await end;
  expect(hopeless).toHaveBeenCalledTimes(5);
});

test('what is forbidden is not asked again', async () => {
  createAppStore();
  const response = { status: 403, data: {}, headers: {} };
  const forbidden = jest.fn(() => Promise.reject(Object.assign(new Error('no'), { response })));
  await expect(withRetry(forbidden)).rejects.toThrow('no');
  expect(forbidden).toHaveBeenCalledTimes(1);
});

test('a cancelled workflow leaves no attempts behind', async () => {
  const { runSaga } = createAppStore();
  const hopeless = step(9);
  const task = runSaga(function* () {
    yield* call(() => withRetry(hopeless));
  });
  await jest.advanceTimersByTimeAsync(500);
  task.cancel();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(hopeless).toHaveBeenCalledTimes(1);
  expect(jest.getTimerCount()).toBe(0);
});
