/*
 * Runs the asset workflows against a test backend, from the dispatched action to the requests
 * sent, the state and the caches. Small fakes stand in for the browser's players and pictures and
 * fire their events after a short wait. The tests share one app, one backend and the module-level
 * caches, so each opens the video it needs and waits for a callback or a request before it checks
 * anything.
 */
import { afterEach, beforeEach, expect, jest, test } from '@jest/globals';
import { setConfig } from '@/core/activity/appActivitySlice';
import { appActivitySaga } from '@/core/activity/appActivitySaga';
import { plainApi } from '@/core/http/plainApi';
import type { TimelineVideo } from '@/data/video_editor/timelineVideoRecords';
import { setVideo } from '@/data/video_editor/videoEditorSlice';
import { hurryPauses } from '@/test/hurryPauses';
import { signInAs } from '@/test/signInAs';
import { until, withScenario } from '@/test/startTestApp';
import { cloudAssetCache, cloudAssetCacheByTimelineItemId } from './cache/cloudAssetCache';
import type { CloudAsset } from './cloudAssetRecords';
import { cloudAssetsSagaWatcher } from './cloudAssetsSagaWatcher';
import {
  cloudAssetFaultSelector,
  cloudAssetSelector,
  createCloudAsset,
  generateTalkingAvatar,
  loadVideoAssets,
} from './cloudAssetsSlice';

jest.mock('@/core/tracking/consoleLines');
// The files of these tests are those of a browser.
jest.mock('@/platform/files/openLocalFile', () =>
  jest.requireActual('@/platform/files/openLocalFile.web'),
);
jest.mock('@/platform/files/putSlice', () => jest.requireActual('@/platform/files/putSlice.web'));
jest.mock('@/platform/files/postFile', () => jest.requireActual('@/platform/files/postFile.web'));
jest.mock('@/platform/files/formFile', () => jest.requireActual('@/platform/files/formFile.web'));

/**
 * Only these two sagas are handed over: the one for app activity and the watcher that the actions
 * below rely on.
 */
const on = withScenario('demo', [appActivitySaga, cloudAssetsSagaWatcher]);
const { dispatch, state } = on;
/**
 * The fakes below schedule their events through this, with a callback and milliseconds as for
 * `setTimeout`.
 */
const wait = hurryPauses();

/** As much of a player as the caches ask for. */
class FakePlayer extends EventTarget {
  readyState = 1;
  onerror = null;
  src = '';
  load() {
    // Without a source no event follows, so a player that is emptied and loaded again stays
    // silent.
    if (this.src) wait(() => this.dispatchEvent(new Event(this.ready)), 5);
  }
  pause() {}
  /**
   * Clears the source whatever attribute is named, which is enough as long as `src` is the only
   * one removed.
   */
  removeAttribute() {
    this.src = '';
  }
  /**
   * The one event that this player fires when it has loaded.
   */
  constructor(private readonly ready: string) {
    super();
  }
}

class FakeImage {
  onload = () => {};
  /**
   * The handler is read when the source is set, not when the wait ends: `onload` has to be
   * assigned before `src`, or the empty default runs instead.
   */
  set src(_: string) {
    wait(this.onload, 5);
  }
}

const page = {
  document: {
    // Films report ready with their metadata, and any other kind only when it can play through.
    createElement: (kind: string) =>
      new FakePlayer(kind === 'video' ? 'loadedmetadata' : 'canplaythrough'),
  },
  Image: FakeImage,
};

// The fakes go in anew for each test because they are deleted after it. Object URLs count up from
// `blob:1`, so no two within a test are equal.
beforeEach(() => {
  Object.assign(globalThis, page);
  let count = 0;
  URL.createObjectURL = () => `blob:${(count += 1)}`;
  URL.revokeObjectURL = () => {};
  signInAs(on.app, on.backend);
  dispatch(setConfig({ featureFlags: {} }));
});
afterEach(() => {
  for (const name of Object.keys(page)) delete (globalThis as Record<string, unknown>)[name];
});

/**
 * Puts the backend's record straight into the state, without a request for the video.
 */
const open = (id: string) => dispatch(setVideo(on.backend.store.videos.get(id) as TimelineVideo));
const gif = () =>
  new File([Buffer.from('R0lGODlhAQABAIAAAAAAAP///ywAAAAAAQABAAACAUwAOw==', 'base64')], 'a.gif', {
    type: 'image/gif',
  });
const noMeta = { width: null, height: null, duration: null, mimeType: 'image/gif' };
const creation = { fileMeta: noMeta, originalSrc: 'local', originalData: {} } as const;

test('a file becomes an asset that is stored, registered and ready to be drawn', async () => {
  const told: string[] = [];
  let asset: CloudAsset | undefined;
  dispatch(
    createCloudAsset({
      ...creation,
      fileType: 'gif',
      file: gif(),
      onCreate: ({ cloudAsset }) => {
        asset = cloudAsset;
        told.push('created');
      },
      onCacheReady: () => told.push('ready'),
    }),
  );
  // Both callbacks have to come before the order is checked: registration is told first, the
  // finished cache second.
  await until(() => told.length === 2);
  expect(told).toEqual(['created', 'ready']);
  const { storage, orgId, creatorId } = asset!;
  expect(storage.key).toBe(storage.taskId);
  expect(storage.url).toMatch(new RegExp(`/cloud-assets-\\w+/${storage.taskId}$`));
  // The saga falls back to 0 for either id, so these numbers show that it found the signed-in user
  // and the active organization.
  expect({ orgId, creatorId }).toEqual({ orgId: 12, creatorId: 101 });
  expect(cloudAssetCache[asset!.id].gifFrames).toHaveLength(1);
  // The state holds the same record that `onCreate` was given.
  expect(cloudAssetSelector(asset!.id)(state())).toEqual(asset);
});

test('an asset that can not be registered fails once, after five attempts', async () => {
  // Only the registration is refused; the upload before it goes through.
  on.backend.rules.add({ path: '/api/common_services/cloud_asset', method: 'POST', status: 500 });
  const onFail = jest.fn();
  const onCreate = jest.fn();
  dispatch(createCloudAsset({ ...creation, fileType: 'gif', file: gif(), onFail, onCreate }));
  await until(() => onFail.mock.calls.length);
  // Upload requests go to longer paths below `cloud_asset`, so the `$` leaves just the attempts to
  // register.
  expect(on.sent('POST', /cloud_asset$/)).toHaveLength(5);
  expect(onFail).toHaveBeenCalledTimes(1);
  expect(onCreate).not.toHaveBeenCalled();
});

test('a video opens with all media that can be had, and says what is missing', async () => {
  open('lost-clip');
  const onDone = jest.fn();
  dispatch(loadVideoAssets({ onDone }));
  // The first run on a machine draws the films.
  await until(() => onDone.mock.calls.length);
  expect(cloudAssetFaultSelector('lost')(state())).toBe('missing');
  // Nobody waits for what is gone.
  expect(on.sent('GET', /cloud_asset$/).filter(({ query }) => query.id === 'lost')).toHaveLength(1);
  // Two items of one video, looked up by timeline item and not by asset, since each must have a
  // player of its own.
  const players = ['lost-clip-0-0', 'lost-clip-0-3'].map(
    id => cloudAssetCacheByTimelineItemId[id]?.video,
  );
  expect(new Set(players).size).toBe(2);
  // Needed beside the size: one player and one `undefined` would also make a set of two.
  expect(players).not.toContain(undefined);
});

test('many clips share few players, and few of their files load at once', async () => {
  open('day-hike');
  const { config, ...video } = state().videoEditor.video.data!;
  const clips = Array.from({ length: 30 }, (_, index) => ({
    id: `clip${index}`,
    type: 'video' as const,
    start: index,
    end: index + 1,
    cloudAssetId: `copy${index}`,
  }));
  // All thirty records are copies of one asset under different ids, so each clip has an asset of
  // its own while the file behind them is the same.
  const asset = on.backend.store.cloudAssets.get('snow-12')!;
  for (const { cloudAssetId: id } of clips) on.backend.store.cloudAssets.put(id, { ...asset, id });
  dispatch(
    setVideo({
      ...video,
      config: {
        ...config,
        timelineLayers: [{ id: 'all', timeline: clips.map(({ id }) => id) }],
        itemsMap: Object.fromEntries(clips.map(clip => [clip.id, clip])),
      },
    }),
  );
  // Slows the downloads down so that they overlap; instant ones would never show how many run at
  // once.
  on.backend.rules.add({ path: '/clips/*', delayMs: 30 });
  const onDone = jest.fn();
  dispatch(loadVideoAssets({ onDone }));
  await until(() => onDone.mock.calls.length);

  const ids = clips.map(({ id }) => id);
  // Clips start one second apart, so these are the twelve earliest. Comparing whole sets also
  // fails on players left over from another video.
  expect(new Set(Object.keys(cloudAssetCacheByTimelineItemId))).toEqual(new Set(ids.slice(0, 12)));
  const downloads = on.sent('GET', /^\/clips/);
  // For each download, counts those under way when it starts, itself included. The number can only
  // rise at a start, so the highest count is found there. One that starts at 0 and takes 30 ms no
  // longer counts for another that starts at 30.
  const atOnce = downloads.map(
    ({ at }) => downloads.filter(each => each.at <= at && at < each.at + (each.ms ?? 0)).length,
  );
  expect(Math.max(...atOnce)).toBeLessThanOrEqual(6);
});

test('a picture larger than the frame is shown in the copy that the server makes', async () => {
  open('boat-shed');
  const video = state().videoEditor.video.data!;
  const [layer] = video.config.timelineLayers;
  const [id] = layer.timeline;
  // The video's first item becomes a picture, and the map below keeps nothing else, so no other
  // media get in the way of the counts.
  const photo = { ...video.config.itemsMap[id], type: 'image' as const, cloudAssetId: 'valley-12' };
  dispatch(setVideo({ ...video, config: { ...video.config, itemsMap: { [id]: photo } } }));
  dispatch(loadVideoAssets({}));
  // The undefined result keeps `until` waiting; once the second copy is on record, the asset
  // itself comes back.
  const asset = await until(() => {
    const found = cloudAssetSelector('valley-12')(state());
    return found?.storageByResolution?.length === 2 ? found : undefined;
  });
  // A landscape frame limits the height.
  const [, { resolution, storage }] = asset.storageByResolution!;
  expect(resolution).toEqual({ height: 1080 });
  await until(() => on.sent('GET', /^\/cloud-assets/).length);
  // The very first download is already the copy, so the large original wasn't fetched before it.
  expect(on.sent('GET', /^\/cloud-assets/)[0].path).toMatch(storage.key);
  expect(on.sent('POST', /resize$/)).toHaveLength(1);
  await on.quiet();
});

test('a talking picture gets its film although another video is opened', async () => {
  // Node knows no blobs, and would hand the film over as a broken text.
  plainApi.interceptors.request.use(config =>
    config.responseType === 'blob' ? { ...config, responseType: 'arraybuffer' } : config,
  );
  open('day-hike');
  const onFail = jest.fn();
  const onCreate = jest.fn();
  const talk = {
    file: gif(),
    dataUrl: 'data:image/gif;base64,R0lG',
    text: 'Hello',
    onFail,
    onCreate,
  };
  dispatch(generateTalkingAvatar(talk));
  await until(() => on.sent('POST', /talk$/).length);
  // Opened only after the order for the film has gone out, so the change falls into the middle of
  // the workflow.
  open('boat-shed');
  await until(() => onCreate.mock.calls.length);
  expect(onCreate).toHaveBeenCalledWith({
    cloudAsset: expect.objectContaining({ fileType: 'video', originalSrc: 'd-id' }),
  });
  expect(onFail).not.toHaveBeenCalled();
});
