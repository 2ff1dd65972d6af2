import { expect, jest, test } from '@jest/globals';
import { Timers } from '../server/Timers';
import { Jobs } from './Jobs';

test('a reset ends what runs and what waits without a word, and later work begins', async () => {
  const timers = new Timers();
  const jobs = new Jobs(timers);
  const say = jest.spyOn(console, 'error').mockImplementation(() => {});
  const onFail = jest.fn();
  const waiting = jest.fn(async () => {});
  const untilAborted = (signal: AbortSignal) =>
    new Promise<void>((_, reject) => {
      signal.addEventListener('abort', () => reject(new Error('The file is gone')));
    });
  jobs.start('running', untilAborted, onFail);
  jobs.start('waiting', waiting, onFail);
  timers.clear();
  await new Promise<void>(resolve => {
    jobs.start('later', async () => resolve(), onFail);
  });
  expect([say, onFail, waiting].map(({ mock }) => mock.calls.length)).toEqual([0, 0, 0]);

  await new Promise<void>(resolve => {
    jobs.start('broken', () => Promise.reject(new Error('No such codec')), resolve);
  });
  expect(say).toHaveBeenCalledTimes(1);
  say.mockRestore();
});
