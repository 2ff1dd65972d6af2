import type { AxiosError } from 'axios';
import { all, call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import { getCloudAsset } from '@/data/video_editor/assets/cloudAssetServices';
import {
  createCloudAssetCache,
  setCloudAsset,
  setCloudAssetFault,
} from '@/data/video_editor/assets/cloudAssetsSlice';
import {
  getCloudAssetIdsFromTimelineLayers,
  type ItemsByAsset,
} from '@/data/video_editor/assets/usedAssets';
import { getErrorLogData } from '@/data/video_editor/model/getErrorLogData';
import {
  currentSecondsSeletor,
  videoTimelineLayersSeletor,
} from '@/data/video_editor/videoEditorSelectors';
import { createUuid } from '@/platform/random/createUuid';
import { releaseUnused } from './cloudAssetCache';
import { retried } from '@/core/workflows/retried';

const AT_ONCE = 6;

interface Load {
  payload: { onDone?(): void; onFail?(): void; processId?: string };
}

/**
 * Makes all media of the open video ready, those next to the playhead first. What can't be had is left
 * out and marked; the rest of the video is there all the same.
 */
export function* loadVideoAssetsSaga({ payload }: Load): SagaGenerator<void> {
  const { onDone, onFail, processId = createUuid() } = payload;
  try {
    const timelineLayers = (yield* select(videoTimelineLayersSeletor)) ?? [];
    const items = yield* call(getCloudAssetIdsFromTimelineLayers, { timelineLayers });
    const itemIds = Object.values(items).flatMap(uses => uses.map(({ id }) => id));
    releaseUnused(new Set(Object.keys(items)), new Set(itemIds));
    const queue = nearestFirst(items, yield* select(currentSecondsSeletor));
    yield* all(Array.from({ length: AT_ONCE }, () => call(loadFrom, queue, items, processId)));
    yield* put(log({ event: 'loadAssetsSaga: done', processId }));
    onDone?.();
  } catch (error) {
    const data = getErrorLogData(error);
    yield* put(logError({ event: 'loadAssetsSaga: error', processId, data, error }));
    onFail?.();
  }
}

const nearestFirst = (items: ItemsByAsset, seconds: number) => {
  const distance = (id: string) =>
    Math.min(...items[id].map(({ start, end }) => Math.max(start - seconds, seconds - end, 0)));
  return Object.keys(items).sort((a, b) => distance(a) - distance(b));
};

function* loadFrom(queue: string[], items: ItemsByAsset, processId: string): SagaGenerator<void> {
  for (let id = queue.shift(); id; id = queue.shift()) {
    const cloudAsset = yield* call(fetchAsset, id, processId);
    if (!cloudAsset) continue;
    yield* put(setCloudAsset({ cloudAsset }));
    yield* call(buildCache, cloudAsset, items[id], processId);
  }
}

function* fetchAsset(cloudAssetId: string, processId: string): SagaGenerator<CloudAsset | null> {
  const context = { action: 'loadVideoAssetsSaga: loadAssetsSaga', data: { cloudAssetId } };
  const ask = async () => {
    try {
      return (await getCloudAsset({ id: cloudAssetId })).data.cloudAsset;
    } catch (error) {
      // Gone for good: asking again would only keep the creator waiting.
      if ((error as AxiosError).response?.status === 404) return null;
      throw error;
    }
  };
  let error: unknown = new Error('There is no such asset');
  try {
    const found = yield* retried(ask, { errorContext: { processId, data: context } });
    if (found) return found;
  } catch (failure) {
    error = failure;
  }
  const data = { ...getErrorLogData(error), cloudAssetId };
  yield* put(logError({ event: 'loadAssetsSaga: error', processId, data, error }));
  yield* put(setCloudAssetFault({ cloudAssetId, fault: 'missing' }));
  return null;
}

/** Through the watcher, as a task that outlives this load; ends also when the build has failed. */
const buildCache = (
  cloudAsset: CloudAsset,
  timelineItems: ItemsByAsset[string],
  processId: string,
) =>
  new Promise<void>(resolve => {
    const onEnd = () => resolve();
    coreHost().dispatch(
      createCloudAssetCache({
        processId,
        cloudAsset,
        timelineItems,
        onCacheReady: onEnd,
        onFail: onEnd,
      }),
    );
  });
