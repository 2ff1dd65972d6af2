import { call, delay, put, type SagaGenerator } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import {
  downloadFileService,
  generateTalkingAvatarService,
  getTalkingAvatarService,
  type Talk,
} from '@/data/video_editor/assets/cloudAssetServices';
import type { generateTalkingAvatar } from '@/data/video_editor/assets/cloudAssetsSlice';
import { createCloudAssetSaga } from '@/data/video_editor/assets/createCloudAssetSaga';
import { getErrorLogData } from '@/data/video_editor/model/getErrorLogData';
import { getImageMetadata, getVideoMetadata } from '@/data/video_editor/model/mediaMetadata';
import { createUuid } from '@/platform/random/createUuid';

const POLL_PAUSE_MS = 1000;
const LONGEST_MS = 600_000;

type Payload = ReturnType<typeof generateTalkingAvatar>['payload'];

/** Makes a film of a picture that says a text, whichever video is open by then. */
export function* generateTalkingAvatarSaga({
  payload,
}: {
  payload: Payload;
}): SagaGenerator<[CloudAsset] | undefined> {
  const { file, dataUrl, text, onCreate, onCacheReady, onFail } = payload;
  const processId = payload.processId ?? createUuid();
  const report = (event: string, data: object) =>
    put(log({ event: `generateTalkingAvatarSaga${event}`, processId, data }));
  try {
    const { name, size, type } = file;
    yield* report('', { file: { name, size, type }, text });
    const fileMeta = { duration: null, ...(yield* call(getImageMetadata, { url: dataUrl })) };
    const created = yield* createCloudAssetSaga({
      payload: {
        processId,
        fileType: 'image',
        fileMeta,
        file,
        dataUrl,
        originalSrc: 'local',
        originalData: { name, size, type },
      },
    });
    if (!created) throw new Error('The picture could not be stored');
    const [avatarAsset, { videoId }] = created;
    yield* report(': created avatar asset', { avatarAsset });

    const avatar = getCloudAssetImage(avatarAsset) ?? avatarAsset.storage.url;
    const { data: first } = yield* call(generateTalkingAvatarService, { text, avatar });
    yield* report(': createdTalkResult', { createdTalkResult: first });
    const talk = yield* call(waitForFilm, first.id);

    const { data: blob } = yield* call(() => downloadFileService(talk.result_url!));
    const film = new File([blob], 'downloaded_video.mp4', { type: blob.type });
    const filmMeta = yield* call(getVideoMetadata, { blob });
    yield* report(': downloaded video', {});
    const result = yield* createCloudAssetSaga({
      payload: {
        processId,
        videoId: videoId ?? undefined,
        fileType: 'video',
        fileMeta: filmMeta,
        file: film,
        originalSrc: 'd-id',
        originalData: talk,
        onCreate,
        onCacheReady,
      },
    });
    if (!result) throw new Error('The film could not be stored');
    yield* report(': done', { videoAsset: result[0] });
    return [result[0]];

    function* waitForFilm(id: string): SagaGenerator<Talk> {
      const start = Date.now();
      while (true) {
        yield* delay(POLL_PAUSE_MS);
        if (Date.now() - start > LONGEST_MS) throw new Error('Polling timeout');
        let record: Talk | undefined;
        try {
          record = (yield* call(getTalkingAvatarService, id)).data;
          yield* report(': getTalkingAvatarService done', { talk: record });
        } catch (error) {
          yield* report(': getTalkingAvatarService error', getErrorLogData(error));
        }
        if (record?.result_url) return record;
        if (record?.status === 'error') {
          yield* report(': d-id error', { talk: record });
          throw new Error('d-id error');
        }
      }
    }
  } catch (error) {
    yield* put(logError({ event: 'generateTalkingAvatarSaga: error', processId, error }));
    onFail?.({ error });
    return undefined;
  }
}

interface StockRecord {
  image?: string;
  source_url?: string;
  src?: { original?: string };
  images?: { original?: { webp?: string } };
}

/** The address of a picture that stands for the asset. */
function getCloudAssetImage({
  fileType,
  originalSrc,
  originalData,
  storage,
}: CloudAsset): string | undefined {
  const source = (originalData ?? {}) as StockRecord;
  if (fileType === 'image') {
    if (originalSrc === 'pexels') return source.src?.original;
    if (originalSrc === 'giphy') return source.images?.original?.webp;
    return storage.url;
  }
  if (fileType !== 'video') return undefined;
  if (originalSrc === 'pexels') return source.image;
  return originalSrc === 'd-id' ? source.source_url : undefined;
}
