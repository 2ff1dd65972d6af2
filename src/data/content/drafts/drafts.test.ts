import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { takeEvery } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { startTestApp, until } from '@/test/startTestApp';
import { draftsSagaWatcher } from './draftsSagaWatcher';
import { addToDrafts, loadValues, removeFromDrafts, trackDraftEvents } from './draftsSlice';

const KEY = 'draft-vesk-ids';
const HOUR_MS = 60 * 60 * 1000;

const events: unknown[] = [];
function* noteEvents() {
  yield* takeEvery(trackEvent, ({ payload }) => {
    events.push(payload);
  });
}

let app: ReturnType<typeof startTestApp>;
const start = () => {
  app = startTestApp(draftsSagaWatcher, noteEvents);
};
const drafts = () => app.getState().drafts.drafts;
const onDevice = async () => JSON.parse((await deviceStorage.getItem(KEY)) ?? 'null');

beforeEach(async () => {
  events.length = 0;
  await deviceStorage.removeItem(KEY);
  start();
});
afterEach(() => {
  jest.restoreAllMocks();
  app.stop();
});

test('drafts outlive a restart, and changes made before the list is read are all kept', async () => {
  await deviceStorage.setItem(KEY, '[[5,100,1],[6,0,0],[7,0,0]]');
  for (const action of [addToDrafts(5), addToDrafts(8), removeFromDrafts(7)]) app.dispatch(action);
  const expected = [
    [6, 0, 0],
    [5, 0, 0],
    [8, 0, 0],
  ];
  await until(() => drafts()?.length === 3);
  expect(drafts()).toEqual(expected);
  expect(await onDevice()).toEqual(expected);

  app.stop();
  start();
  app.dispatch(loadValues());
  await until(drafts);
  expect(app.getState().drafts.draftsMap?.[8]).toEqual([8, 0, 0]);
});

test.each(['no JSON', 'null', '{"a":1}', '[5, ["6", 0, 0]]'])(
  'a spoilt list (%s) counts as empty and is mended by the next change',
  async text => {
    await deviceStorage.setItem(KEY, text);
    app.dispatch(loadValues());
    await until(drafts);
    expect(drafts()).toEqual([]);
    app.dispatch(addToDrafts(5));
    expect(await onDevice()).toEqual([[5, 0, 0]]);
  },
);

test('a draft is reported as new once, and in the list again after 72 hours', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(1000 * HOUR_MS);
  app.dispatch(addToDrafts(5));
  await until(() => drafts()?.length);
  const show = (hour: number) => {
    clock.mockReturnValue((1000 + hour) * HOUR_MS);
    events.length = 0;
    app.dispatch(trackDraftEvents({ veskIds: [4, 5, 6] }));
    return [...events];
  };
  const listed = { event: 'view_home_feed_with_draft_vesks', props: { vesk_ids: ',5,' } };
  expect(show(0)).toEqual([
    { event: 'view_home_feed_with_new_draft_vesk', props: { vesk_id: 5 } },
    listed,
  ]);
  expect(drafts()).toEqual([[5, 1000 * HOUR_MS, 1]]);
  expect(show(71)).toEqual([]);
  expect(show(72)).toEqual([listed]);
});
