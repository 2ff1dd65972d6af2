import { all, call, put, type SagaGenerator } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import {
  type CloudAssetCacheBuild,
  resizeCloudAssetForResolution,
  setCloudAssetCacheReady,
  setCloudAssetFault,
} from '@/data/video_editor/assets/cloudAssetsSlice';
import { createUuid } from '@/platform/random/createUuid';
import {
  createCloudAssetAudioCacheSaga,
  createCloudAssetGifCacheSaga,
  createCloudAssetImageByDataUrlCacheSaga,
  createCloudAssetImageCacheSaga,
  createCloudAssetVideoCacheSaga,
} from './buildCacheSagas';
import { cloudAssetCache } from './cloudAssetCache';
import { cloneCloudAssetCacheForTimelineItemSaga } from './cloneCloudAssetCacheSaga';
import { findFarItems } from './nearestPlayers';

const MOST_ATTEMPTS = 3;

/** Makes an asset ready to be drawn and played, for all items that use it. */
export function* createCloudAssetCacheSaga({
  payload,
}: {
  payload: CloudAssetCacheBuild;
}): SagaGenerator<void> {
  const { cloudAsset, file, dataUrl, timelineItems = [], onCacheReady, onFail } = payload;
  const { id: cloudAssetId } = cloudAsset;
  const processId = payload.processId ?? createUuid();

  for (let attempt = 1; ; attempt += 1) {
    try {
      const data = { cloudAsset, file: file?.name, withDataUrl: Boolean(dataUrl) };
      yield* put(log({ event: 'createCloudAssetCacheSaga', processId, data }));
      yield* call(build);
      const far = yield* call(findFarItems);
      yield* all(
        timelineItems
          .filter(({ id }) => !far.has(id))
          .map(timelineItem =>
            call(cloneCloudAssetCacheForTimelineItemSaga, { payload: { timelineItem } }),
          ),
      );
      yield* put(setCloudAssetCacheReady({ cloudAssetId }));
      onCacheReady?.({ cloudAsset, cloudAssetCache: cloudAssetCache[cloudAssetId] });
      return;
    } catch (error) {
      yield* put(logError({ event: 'createCloudAssetCacheSaga: error', processId, error }));
      if (attempt < MOST_ATTEMPTS) continue;
      if (!cloudAssetCache[cloudAssetId]) {
        yield* put(setCloudAssetFault({ cloudAssetId, fault: 'unreadable' }));
      }
      onFail?.({ error });
      return;
    }
  }

  function* build(): SagaGenerator<void> {
    const asked = { payload: { processId, cloudAsset } };
    const askForRendition = put(resizeCloudAssetForResolution({ cloudAssetId, processId }));
    switch (cloudAsset.fileType) {
      case 'image':
        yield* askForRendition;
        if (!dataUrl) yield* call(createCloudAssetImageCacheSaga, asked);
        else {
          const payload = { ...asked.payload, dataUrl };
          yield* call(createCloudAssetImageByDataUrlCacheSaga, { payload });
        }
        return;
      case 'gif':
        yield* call(createCloudAssetGifCacheSaga, asked);
        return;
      case 'video':
        try {
          yield* call(createCloudAssetVideoCacheSaga, asked);
        } finally {
          // Also of a film that doesn't play here: its copy will.
          yield* askForRendition;
        }
        return;
      case 'audio':
        yield* call(createCloudAssetAudioCacheSaga, asked);
    }
  }
}
