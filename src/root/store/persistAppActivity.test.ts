import { beforeEach, expect, test } from '@jest/globals';
import { setCurrentFlow, setIsConnected } from '@/core/activity/appActivitySlice';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { createAppStore } from './createAppStore';
import { persistAppActivity } from './persistAppActivity';

const KEY = 'appActivity';
const stored = async () => JSON.parse((await deviceStorage.getItem(KEY)) ?? 'null');

beforeEach(() => deviceStorage.removeItem(KEY));

test('four fields outlive a restart, and nothing else', async () => {
  const first = createAppStore().store;
  await persistAppActivity(first);
  first.dispatch(setCurrentFlow({ veskId: 12 }));
  first.dispatch(setIsConnected(false));
  expect(Object.keys(await stored()).sort()).toEqual([
    'acrossSessionsId',
    'banubaDraftIds',
    'currentFlow',
    'isGoogleSlidesExplainerVisibleInitial',
  ]);

  const second = createAppStore().store;
  await persistAppActivity(second);
  expect(second.getState().appActivity).toMatchObject({
    currentFlow: { veskId: 12 },
    isConnected: true,
  });
});

test.each(['no JSON', 'null', '[]', '{"banubaDraftIds": 5, "acrossSessionsId": null}'])(
  'a spoilt record (%s) leaves the defaults and the app starts',
  async text => {
    await deviceStorage.setItem(KEY, text);
    const { store } = createAppStore();
    const before = store.getState().appActivity;
    await persistAppActivity(store);
    expect(store.getState().appActivity).toEqual(before);
  },
);
