/*
 * Connects actions to the sagas that deal with timeline media. Most actions start a task of their
 * own beside those already running, while loading a video's assets and choosing the nearest
 * players give up the earlier run when a new action comes. Leaving the editor releases the cached
 * media.
 */
import { type SagaGenerator, takeEvery, takeLatest } from 'typed-redux-saga';
import { reported } from '@/core/workflows/reported';
import { cleanVideoEditor, setCanvasItems } from '@/data/video_editor/videoEditorSlice';
import { cloneCloudAssetCacheForTimelineItemSaga } from './cache/cloneCloudAssetCacheSaga';
import { releaseUnused } from './cache/cloudAssetCache';
import { createCloudAssetCacheSaga } from './cache/createCloudAssetCacheSaga';
import { keepNearestPlayersSaga } from './cache/nearestPlayers';
import { loadVideoAssetsSaga } from './cache/loadVideoAssetsSaga';
import { loadVideoAssets } from './cloudAssetsSlice';
import { createCloudAssetSaga } from './createCloudAssetSaga';
import { resizeCloudAssetForResolutionSaga } from './renditions/resizeCloudAssetForResolutionSaga';
import { generateTalkingAvatarSaga } from './talking_avatar/generateTalkingAvatarSaga';

/** What an action starts, by its name, however many of its kind are at work. */
const workflows = {
  createCloudAsset: createCloudAssetSaga,
  createCloudAssetCache: createCloudAssetCacheSaga,
  cloneCloudAssetCacheForTimelineItem: cloneCloudAssetCacheForTimelineItemSaga,
  generateTalkingAvatar: generateTalkingAvatarSaga,
  resizeCloudAssetForResolution: resizeCloudAssetForResolutionSaga,
};

/** Everything around the media files of the timeline editor. */
export function* cloudAssetsSagaWatcher() {
  // The key serves twice: `createCloudAsset` listens for `cloudAssets/createCloudAsset` and is
  // reported as `createCloudAssetSaga`. It must match the name given to the action in the slice,
  // or the action starts nothing.
  for (const [name, workflow] of Object.entries(workflows)) {
    const guarded = reported(`${name}Saga`, workflow as () => SagaGenerator<unknown>);
    yield* takeEvery(`cloudAssets/${name}`, guarded);
  }
  // A second load cancels the first, whose video may no longer be the open one.
  yield* takeLatest(loadVideoAssets, reported('loadVideoAssetsSaga', loadVideoAssetsSaga));
  // Who has left the editor needs none of its media.
  yield* takeEvery(cleanVideoEditor, () => releaseUnused(new Set(), new Set()));
  // Only the latest canvas items matter, so an unfinished choice for older ones is dropped.
  yield* takeLatest(setCanvasItems, reported('keepNearestPlayersSaga', keepNearestPlayersSaga));
}
