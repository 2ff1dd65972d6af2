import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { connectCore, type CoreHost } from '@/core/host/host';
import { lazyPart } from './lazyPart';

const records: unknown[] = [];

beforeEach(() => {
  jest.useFakeTimers();
  records.length = 0;
  connectCore({ dispatch: action => void records.push(action) } as Partial<CoreHost> as CoreHost);
});
afterEach(() => void jest.useRealTimers());

/** Answers `losses` times with a failure, then with its number of calls. */
function makeSource(losses: number) {
  const load = jest.fn(async () => {
    const call = load.mock.calls.length;
    if (call <= losses) throw new Error(`lost ${call}`);
    return call;
  });
  return load;
}

test('a part is loaded once, however often it is asked for', async () => {
  const source = makeSource(0);
  const load = lazyPart(source);
  expect(await Promise.all([load(), load()])).toEqual([1, 1]);
  expect(await load()).toBe(1);
});

test('a lost file is asked for again, for all who wait', async () => {
  const load = lazyPart(makeSource(2));
  const both = Promise.all([load(), load()]);
  await jest.advanceTimersByTimeAsync(5000);
  expect(await both).toEqual([3, 3]);
  expect(records).toEqual([]);
});

test('a part that does not come is recorded, and can be asked for anew', async () => {
  const load = lazyPart(makeSource(3));
  const failure = load().catch((error: Error) => error.message);
  await jest.advanceTimersByTimeAsync(5000);
  expect(await failure).toBe('lost 3');
  expect(records).toHaveLength(1);
  expect(await load()).toBe(4);
});
