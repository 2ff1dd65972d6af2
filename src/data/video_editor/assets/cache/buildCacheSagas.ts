import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import { downloadFileService } from '@/data/video_editor/assets/cloudAssetServices';
import { cloudAssetCache, replaceCache, type CloudAssetCache } from './cloudAssetCache';
import { openPlayer } from './openPlayer';
import { readGif } from './readGif';
import { videoResolutionSeletor } from '@/data/video_editor/videoEditorSelectors';
import { getResizeTarget, getStorageForResolution } from '../renditions/resizeTarget';

interface Build {
  payload: { cloudAsset: CloudAsset; processId?: string };
}

/** Fills the asset's entry when all has gone well; else the old one stays. */
const builder = <Asked extends Build>(
  failure: string,
  build: (payload: Asked['payload']) => SagaGenerator<CloudAssetCache>,
) =>
  function* buildCache({ payload }: Asked): SagaGenerator<void> {
    const { cloudAsset, processId } = payload;
    try {
      replaceCache(cloudAssetCache, cloudAsset.id, yield* build(payload));
    } catch (error) {
      yield* put(logError({ event: failure, processId, data: { cloudAsset }, error }));
      throw error;
    }
  };

export const createCloudAssetImageByDataUrlCacheSaga = builder<{
  payload: Build['payload'] & { dataUrl: string };
}>('createCloudAssetImageByDataUrlCacheSaga: error', function* ({ dataUrl, ...payload }) {
  return yield* decodeImage(readDataUrl(dataUrl), payload);
});

export const createCloudAssetImageCacheSaga = builder(
  'createCloudAssetImageCacheSaga: error',
  function* (payload) {
    return yield* decodeImage(yield* download(payload.cloudAsset), payload);
  },
);

export const createCloudAssetGifCacheSaga = builder(
  'createGifAssetCacheSaga: error',
  function* ({ cloudAsset }) {
    const url = cloudAsset.storage.url;
    const { data } = yield* call(() => downloadFileService(url, { responseType: 'arraybuffer' }));
    const { frames, size } = yield* call(readGif, data);
    return { gifFrames: frames, gifSize: size };
  },
);

export const createCloudAssetVideoCacheSaga = builder(
  'createCloudAssetVideoCacheSaga: error',
  function* (payload) {
    const blobUrl = URL.createObjectURL(yield* download(payload.cloudAsset));
    const getVideo = () => openPlayer('video', { blobUrl, ...payload });
    return { blobUrl, getVideo, video: yield* orRevoke(blobUrl, getVideo) };
  },
);

export const createCloudAssetAudioCacheSaga = builder(
  'createCloudAssetAudioCacheSaga: error',
  function* (payload) {
    const { data } = yield* call(() => downloadFileService(payload.cloudAsset.storage.url));
    const blobUrl = URL.createObjectURL(data);
    const getAudio = () => openPlayer('audio', { blobUrl, ...payload });
    return { blobUrl, getAudio, audio: yield* orRevoke(blobUrl, getAudio) };
  },
);

function* download(cloudAsset: CloudAsset): SagaGenerator<Blob> {
  const url = yield* call(getCloudAssetFileUrl, cloudAsset);
  return (yield* call(() => downloadFileService(url))).data;
}

function* decodeImage(
  blob: Blob,
  { cloudAsset, processId }: Build['payload'],
): SagaGenerator<CloudAssetCache> {
  const blobUrl = URL.createObjectURL(blob);
  try {
    return { blobUrl, image: yield* orRevoke(blobUrl, () => loadImage(blobUrl)) };
  } catch (error) {
    const event = 'createCloudAssetImageCacheSaga: error';
    yield* put(logError({ event, processId, data: { cloudAsset }, error }));
    throw error;
  }
}

const loadImage = (url: string) =>
  new Promise<HTMLImageElement>((resolve, reject) => {
    const image = new Image();
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error('The picture can not be read'));
    image.src = url;
  });

function* orRevoke<Result>(url: string, open: () => Promise<Result>): SagaGenerator<Result> {
  try {
    return yield* call(open);
  } catch (error) {
    URL.revokeObjectURL(url);
    throw error;
  }
}

function readDataUrl(dataUrl: string) {
  const [header, content] = [dataUrl.split(',', 1)[0], dataUrl.slice(dataUrl.indexOf(',') + 1)];
  const bytes = Uint8Array.from(atob(content), letter => letter.charCodeAt(0));
  return new Blob([bytes], { type: /:([^;]*)/.exec(header)?.[1] });
}

/** The copy of a picture or film that fits the open video. */
function* getCloudAssetFileUrl(cloudAsset: CloudAsset): SagaGenerator<string> {
  const resolution = yield* select(videoResolutionSeletor);
  const fitting = resolution && getStorageForResolution(cloudAsset, getResizeTarget(resolution));
  return (fitting ?? cloudAsset.storage).url;
}
