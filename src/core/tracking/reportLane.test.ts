import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import axios, { type AxiosAdapter } from 'axios';
import { reportLane } from './reportLane';

const usual = axios.defaults.adapter;
beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  axios.defaults.adapter = usual;
});

test('one report is on its way at a time, and none holds back the next for long', async () => {
  const sent: unknown[] = [];
  const adapter: AxiosAdapter = ({ url }) => {
    sent.push(url);
    return url === 'lost' ? new Promise(() => {}) : Promise.reject(new Error('refused'));
  };
  axios.defaults.adapter = adapter;
  for (const url of ['refused', 'lost', 'last']) {
    axios.post(url, {}, reportLane).catch(() => undefined);
  }
  await jest.advanceTimersByTimeAsync(1000);
  expect(sent).toEqual(['refused', 'lost']);
  await jest.advanceTimersByTimeAsync(5000);
  expect(sent).toEqual(['refused', 'lost', 'last']);
});
