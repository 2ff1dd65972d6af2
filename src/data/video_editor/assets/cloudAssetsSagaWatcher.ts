import { takeEvery, takeLatest } from 'typed-redux-saga';
import { reported } from '@/core/workflows/reported';
import { cleanVideoEditor, setCanvasItems } from '@/data/video_editor/videoEditorSlice';
import { cloneCloudAssetCacheForTimelineItemSaga } from './cache/cloneCloudAssetCacheSaga';
import { releaseUnused } from './cache/cloudAssetCache';
import { createCloudAssetCacheSaga } from './cache/createCloudAssetCacheSaga';
import { keepNearestPlayersSaga } from './cache/nearestPlayers';
import { loadVideoAssetsSaga } from './cache/loadVideoAssetsSaga';
import {
  cloneCloudAssetCacheForTimelineItem,
  createCloudAsset,
  createCloudAssetCache,
  generateTalkingAvatar,
  loadVideoAssets,
  resizeCloudAssetForResolution,
} from './cloudAssetsSlice';
import { createCloudAssetSaga } from './createCloudAssetSaga';
import { resizeCloudAssetForResolutionSaga } from './renditions/resizeCloudAssetForResolutionSaga';
import { generateTalkingAvatarSaga } from './talking_avatar/generateTalkingAvatarSaga';

/** Everything around the media files of the timeline editor. */
export function* cloudAssetsSagaWatcher() {
  yield* takeEvery(createCloudAsset, reported('createCloudAssetSaga', createCloudAssetSaga));
  yield* takeEvery(
    createCloudAssetCache,
    reported('createCloudAssetCacheSaga', createCloudAssetCacheSaga),
  );
  yield* takeEvery(
    cloneCloudAssetCacheForTimelineItem,
    reported('cloneCloudAssetCacheForTimelineItemSaga', cloneCloudAssetCacheForTimelineItemSaga),
  );
  yield* takeEvery(
    generateTalkingAvatar,
    reported('generateTalkingAvatarSaga', generateTalkingAvatarSaga),
  );
  yield* takeLatest(loadVideoAssets, reported('loadVideoAssetsSaga', loadVideoAssetsSaga));
  // Who has left the editor needs none of its media.
  yield* takeEvery(cleanVideoEditor, () => releaseUnused(new Set(), new Set()));
  yield* takeLatest(setCanvasItems, reported('keepNearestPlayersSaga', keepNearestPlayersSaga));
  yield* takeEvery(
    resizeCloudAssetForResolution,
    reported('resizeCloudAssetForResolutionSaga', resizeCloudAssetForResolutionSaga),
  );
}
