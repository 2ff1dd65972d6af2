import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { withRetry } from '@/core/http/withRetry';
import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';
import { releasePlayer } from './cloudAssetCache';

const LONGEST_MS = 5000;

const kinds = {
  video: {
    ready: 'loadedmetadata',
    saga: 'createCloudAssetVideoCacheSaga',
    error: ': error',
    late: ': video not ready, retrying...',
    failure: 'Video not ready',
  },
  audio: {
    ready: 'canplaythrough',
    saga: 'createCloudAssetAudioCacheSaga',
    error: ': error ',
    late: ': Audio not ready, retrying...',
    failure: 'Audio not ready',
  },
} as const;

interface Players {
  video: HTMLVideoElement;
  audio: HTMLAudioElement;
}

interface Source {
  blobUrl: string;
  cloudAsset: CloudAsset;
  processId?: string;
}

/** A player that knows its file; some come only at a second try. */
export function openPlayer<Kind extends keyof Players>(
  kind: Kind,
  { blobUrl, cloudAsset, processId }: Source,
): Promise<Players[Kind]> {
  const { ready, saga, error: failed, late, failure } = kinds[kind];
  const report = (event: string, error?: unknown) =>
    coreHost().dispatch(logError({ event: saga + event, processId, data: { cloudAsset }, error }));

  return withRetry(
    () =>
      new Promise<Players[Kind]>((resolve, reject) => {
        const player = document.createElement(kind) as Players[Kind];
        const end = (settle: () => void) => {
          clearTimeout(timer);
          player.onerror = null;
          settle();
        };
        const timer = setTimeout(() => {
          if (player.readyState > 0) return;
          report(late);
          end(() => reject(new Error(failure)));
          releasePlayer(player);
        }, LONGEST_MS);
        player.addEventListener(ready, () => end(() => resolve(player)), { once: true });
        player.onerror = () => {
          const error = new Error(player.error?.message || 'The file can not be played');
          report(failed, error);
          end(() => reject(error));
        };
        player.preload = 'auto';
        if (kind === 'video') (player as HTMLVideoElement).playsInline = true;
        player.src = blobUrl;
        player.load();
      }),
    { errorContext: { processId, data: { action: saga, cloudAsset } } },
  );
}
