import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import axios, { type AxiosAdapter } from 'axios';
import type { Task } from 'redux-saga';
import { createAppStore } from '@/root/store/createAppStore';
import { EAppState } from '@/core/activity/appActivityRecords';
import { appActivitySaga } from '@/core/activity/appActivitySaga';
import {
  setAppState,
  setConfig,
  setIsConnected,
  trackEvent,
} from '@/core/activity/appActivitySlice';

jest.mock('./loggers', () => ({ log: async () => undefined, logError: async () => undefined }));

const post = jest.fn<AxiosAdapter>();
const sent = () => post.mock.calls.map(([{ data }]) => JSON.parse(data) as Record<string, unknown>);
const settle = () => new Promise(resolve => setTimeout(resolve, 20));

let running: Task;
const answer = { headers: {}, config: {} } as never;
const usual = axios.defaults.adapter;

function start() {
  const { store, runSaga } = createAppStore();
  running = runSaga(appActivitySaga);
  return store.dispatch;
}

beforeEach(() => {
  post.mockReset().mockResolvedValue(answer);
  axios.defaults.adapter = post;
});
afterEach(() => {
  running.cancel();
  axios.defaults.adapter = usual;
});

test('what happens offline leaves in its order, once, when the connection is back', async () => {
  const dispatch = start();
  dispatch(setConfig({}));
  dispatch(setAppState(EAppState.active));
  dispatch(setIsConnected(false));
  for (const event of ['one', 'two', 'three']) dispatch(trackEvent({ event }));
  await settle();
  expect(post).not.toHaveBeenCalled();

  // The first delivery is slow: what happens meanwhile must not overtake the rest.
  post.mockImplementationOnce(() => new Promise(resolve => setTimeout(() => resolve(answer), 10)));
  dispatch(setIsConnected(true));
  dispatch(setAppState(EAppState.active));
  dispatch(trackEvent({ event: 'four' }));
  await settle();
  expect(sent().map(({ event }) => event)).toEqual(['one', 'two', 'three', 'four']);
  expect(sent()[0]).toMatchObject({ is_connected: false, app_state: 'active' });
});

test('events wait for the configuration, and never carry secrets', async () => {
  const dispatch = start();
  dispatch(trackEvent({ event: 'early', props: { link: 'x?token=SECRET', platform: 'mine' } }));
  await settle();
  expect(post).not.toHaveBeenCalled();
  dispatch(setConfig({}));
  await settle();
  expect(sent()).toEqual([expect.objectContaining({ event: 'early', platform: 'mine' })]);
  expect(JSON.stringify(sent())).not.toContain('SECRET');
});
