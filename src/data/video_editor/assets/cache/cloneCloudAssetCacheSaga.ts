import { call, select, type SagaGenerator } from 'typed-redux-saga';
import { cloudAssetSelector } from '@/data/video_editor/assets/cloudAssetsSlice';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { cloudAssetCache, type CloudAssetCache, replaceItemCache } from './cloudAssetCache';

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

export async function cloneCloudAssetCacheForVideoTimelineItem(
  entry: CloudAssetCache,
  timelineItemId: string,
) {
  const own = { ...entry, video: await entry.getVideo!() };
  replaceItemCache(timelineItemId, own);
  return own;
}

export async function cloneCloudAssetCacheForAudioTimelineItem(
  entry: CloudAssetCache,
  timelineItemId: string,
) {
  const own = { ...entry, audio: await entry.getAudio!() };
  replaceItemCache(timelineItemId, own);
  return own;
}
