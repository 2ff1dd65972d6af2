import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { call } from 'typed-redux-saga';
import { createAppStore } from '@/root/store/createAppStore';
import { getNetworkState, onNetworkChange } from '@/platform/network/network';
import { withRetry } from './withRetry';

jest.mock('@/platform/network/network');
const network = { isConnected: true, type: '', ip: '', carrier: '' };

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(getNetworkState).mockReturnValue(network);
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

test('a lost connection is waited out, however long, until the workflow ends', async () => {
  const { runSaga } = createAppStore();
  const watchers = new Set<() => void>();
  jest.mocked(onNetworkChange).mockImplementation(listener => {
    watchers.add(listener);
    return () => void watchers.delete(listener);
  });
  const setOnline = (isConnected: boolean) => {
    jest.mocked(getNetworkState).mockReturnValue({ ...network, isConnected });
    watchers.forEach(tell => tell());
  };
  setOnline(false);
  const cutOff = Object.assign(new Error('Network Error'), { isAxiosError: true });
  const request = jest.fn(async () => {
    if (!getNetworkState().isConnected) throw cutOff;
    return 'saved';
  });
  const answer = withRetry(request, { maxAttempts: 1 });
  const task = runSaga(function* () {
    yield* call(() => withRetry(request));
  });
  await jest.advanceTimersByTimeAsync(60_000);
  task.cancel();
  setOnline(true);
  expect(await answer).toBe('saved');
  expect(request).toHaveBeenCalledTimes(3);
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
