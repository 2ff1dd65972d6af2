import { call, select, type SagaGenerator } from 'typed-redux-saga';
import { cloudAssetSelector } from '@/data/video_editor/assets/cloudAssetsSlice';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import {
  cloudAssetCache,
  type CloudAssetCache,
  cloudAssetCacheByTimelineItemId,
  replaceCache,
} from './cloudAssetCache';

/** Gives a film or sound on the timeline a player of its own; all of them share one file. */
export function* cloneCloudAssetCacheForTimelineItemSaga({
  payload: { timelineItem },
}: {
  payload: { timelineItem: TimelineItem };
}): SagaGenerator<void> {
  const { id, cloudAssetId } = timelineItem;
  if (!cloudAssetId) return;
  const entry = cloudAssetCache[cloudAssetId];
  const cloudAsset = yield* select(cloudAssetSelector(cloudAssetId));
  if (!entry || !cloudAsset) return;
  if (cloudAsset.fileType === 'video') {
    yield* call(cloneCloudAssetCacheForVideoTimelineItem, entry, id);
  } else if (cloudAsset.fileType === 'audio') {
    yield* call(cloneCloudAssetCacheForAudioTimelineItem, entry, id);
  }
}

export const cloneCloudAssetCacheForVideoTimelineItem = (entry: CloudAssetCache, id: string) =>
  once(entry, id, async () => ({ ...entry, video: await entry.getVideo!() }));

export const cloneCloudAssetCacheForAudioTimelineItem = (entry: CloudAssetCache, id: string) =>
  once(entry, id, async () => ({ ...entry, audio: await entry.getAudio!() }));

const cloning = new Map<string, Promise<CloudAssetCache>>();

/** Canvas and workflows may ask for the same player at the same time. */
function once(entry: CloudAssetCache, id: string, clone: () => Promise<CloudAssetCache>) {
  const key = `${id} ${entry.blobUrl}`;
  const running = cloning.get(key);
  if (running) return running;
  const made = clone()
    .then(own => {
      replaceCache(cloudAssetCacheByTimelineItemId, id, own);
      return own;
    })
    .finally(() => cloning.delete(key));
  cloning.set(key, made);
  return made;
}
