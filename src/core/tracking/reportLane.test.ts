import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import axios, { type AxiosAdapter } from 'axios';
import { AppState } from 'react-native';
import { setIsConnected } from '@/core/activity/appActivitySlice';
import { createAppStore } from '@/root/store/createAppStore';

const listen = jest.spyOn(AppState, 'addEventListener');
// When it is loaded it begins to listen.
const { reportLane, sendReports } = require('./reportLane') as typeof import('./reportLane');

const sent: unknown[] = [];
const adapter: AxiosAdapter = ({ url }) => {
  sent.push(url);
  if (url === 'lost') return new Promise(() => {});
  const response = url === 'cut off' ? undefined : { status: 500 };
  return Promise.reject(Object.assign(new Error('failed'), { response }));
};
const usual = axios.defaults.adapter;

function report(...urls: string[]) {
  for (const url of urls) axios.post(url, {}, reportLane).catch(() => undefined);
  return jest.advanceTimersByTimeAsync(1000);
}

beforeEach(() => {
  jest.useFakeTimers();
  sent.length = 0;
  axios.defaults.adapter = adapter;
});
afterEach(async () => {
  await jest.advanceTimersByTimeAsync(5000);
  jest.useRealTimers();
  axios.defaults.adapter = usual;
});

test('one report is on its way at a time, and none holds back the next for long', async () => {
  createAppStore();
  await report('refused', 'lost', 'last');
  expect(sent).toEqual(['refused', 'lost']);
  await jest.advanceTimersByTimeAsync(5000);
  expect(sent).toEqual(['refused', 'lost', 'last']);
});

test('what waits leaves at once when the app is left, and stays while there is no connection', async () => {
  const { store } = createAppStore();
  const leave = () => listen.mock.calls.forEach(([, listener]) => listener('background'));
  await report('lost', 'second', 'third');
  expect(sent).toEqual(['lost']);
  leave();
  expect(sent).toEqual(['lost', 'second', 'third']);
  await jest.advanceTimersByTimeAsync(5000);

  store.dispatch(setIsConnected(false));
  await report('offline');
  leave();
  expect(sent).not.toContain('offline');
  store.dispatch(setIsConnected(true));
  void sendReports();
  expect(sent).toContain('offline');
});

test('a report that a lost connection has cut off leaves once more when it is back', async () => {
  const { store } = createAppStore();
  void report('cut off');
  store.dispatch(setIsConnected(false));
  await jest.advanceTimersByTimeAsync(3000);
  expect(sent).toEqual(['cut off']);
  store.dispatch(setIsConnected(true));
  void sendReports();
  await jest.advanceTimersByTimeAsync(9000);
  expect(sent).toEqual(['cut off', 'cut off']);
});
