/*
 * Takes a local file through upload, registration and the building of its cache. The task id from
 * the upload becomes the storage key and part of the file's address, and the record built from it
 * is registered with the server. The registered asset goes into the state before the cache task
 * and the caller's `onCreate` get it.
 */
import { call, put, type SagaGenerator, select, spawn } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import { CLOUD_ASSETS_BUCKET, CLOUD_ASSETS_URL } from '@/core/environment/environment';
import { activeOrganizationSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { EFileType } from '@/data/content/records/veskRecords';
import { uploadToS3 } from '@/data/uploads/uploader/uploadToS3';
import { videoSeletor } from '@/data/video_editor/videoEditorSelectors';
import { createUuid } from '@/platform/random/createUuid';
import { createCloudAssetCacheSaga } from './cache/createCloudAssetCacheSaga';
import type { CloudAsset } from './cloudAssetRecords';
import { createCloudAsset as createCloudAssetService, uploadEndpoints } from './cloudAssetServices';
import { type CloudAssetCreation, setCloudAsset } from './cloudAssetsSlice';
import { retried } from '@/core/workflows/retried';

/** Puts a file into the storage and registers it. Nothing comes back when that fails. */
export function* createCloudAssetSaga({
  payload,
}: {
  payload: CloudAssetCreation;
}): SagaGenerator<[CloudAsset, { videoId?: string | null }] | undefined> {
  const { file, dataUrl, onCreate, onCacheReady, onFail, onProgress } = payload;
  const processId = payload.processId ?? createUuid();
  // Only makes the effect; without `yield*` at the call nothing is logged.
  const report = (event: string, data: object) =>
    put(log({ event: `createCloudAssetSaga: ${event}`, processId, data }));
  try {
    // Without an active organization or a user the ids become 0, and the upload still goes ahead.
    const { id: orgId = 0 } = yield* select(activeOrganizationSelector);
    const creatorId = (yield* select(userSelector))?.id ?? 0;
    const { fileType, fileMeta, previewImageUrl, originalSrc, originalData } = payload;
    yield* report('start', { fileType });

    const { taskId } = yield* call(uploadToS3, {
      file,
      ...uploadEndpoints(orgId),
      orgId,
      processId,
      // The storage takes every kind of file under this name.
      mediaType: EFileType.VIDEO,
      onProgress,
    });
    const s3Url = `${CLOUD_ASSETS_URL}/${CLOUD_ASSETS_BUCKET}/${taskId}`;
    yield* report('uploaded to s3', { taskId, bucket: CLOUD_ASSETS_BUCKET, s3Url });

    // Read after the upload, so without an id from the caller this is the video open by then, not
    // the one open at the start. It is returned with the asset, so that the caller knows which
    // video was meant.
    const videoId = payload.videoId ?? (yield* select(videoSeletor))?.id;
    const record: Omit<CloudAsset, 'id'> = {
      fileType,
      fileMeta,
      ...(previewImageUrl && { previewImageUrl }),
      originalSrc,
      originalData,
      storage: { type: 's3', url: s3Url, bucket: CLOUD_ASSETS_BUCKET, key: taskId, taskId },
      orgId,
      creatorId,
    };
    yield* report('creating cloud asset', { cloudAsset: record });
    const errorContext = { data: { action: 'createCloudAssetSaga', s3Url } };
    // Only the registration is repeated; the file is already stored, and every attempt sends the
    // same record.
    const { data } = yield* retried(() => createCloudAssetService(record), { errorContext });
    const { cloudAsset } = data;
    yield* put(setCloudAsset({ cloudAsset }));
    yield* report('created cloud asset', { cloudAsset });

    // A task of its own: neither ends the other.
    yield* spawn(createCloudAssetCacheSaga, {
      payload: { processId, cloudAsset, file, dataUrl, onCacheReady, onFail },
    });
    yield* report('done', { s3Url });
    // The cache task was given `onFail` as well, so a caller can still hear of a failure after
    // this.
    onCreate?.({ cloudAsset });
    return [cloudAsset, { videoId }];
  } catch (error) {
    yield* put(logError({ event: 'createCloudAssetSaga: error', processId, error }));
    onFail?.({ error });
    // The error ends here instead of being thrown on, so a saga that calls this one has to check
    // for `undefined`.
    return undefined;
  }
}
