import type { CloudAsset, CloudAssetStorage } from '@/data/video_editor/assets/cloudAssetRecords';
import { logos } from '../../drawings/logos';
import { clipAddress, type ClipName, clips, clipStillAddress } from '../../media/clips';
import { type SoundName, soundAddress, sounds } from '../../media/sounds';
import { sticker, stickerAddress } from '../../media/sticker';
import type { Backend } from '../../server/Backend';
import { localAddress } from '../../server/localAddress';
import { ASSET_BUCKET } from '../../uploads/buckets';

const stored = (url: string): CloudAssetStorage => {
  const key = url.split('/').at(-1)!;
  return { type: 's3', url, bucket: ASSET_BUCKET, key, taskId: key };
};

type DemoAsset = Pick<CloudAsset, 'fileType' | 'fileMeta' | 'storage' | 'storageByResolution'>;

const nothing = { width: null, height: null, duration: null };

function film(name: ClipName): DemoAsset {
  const { width, height, seconds: duration } = clips[name];
  const fileMeta = { width, height, duration, mimeType: 'video/webm' };
  const storage = stored(clipAddress(name));
  // Small enough for every frame as it is.
  const storageByResolution = [{ width: 1080 }, { height: 1080 }].map(resolution => ({
    resolution,
    storage,
  }));
  return { fileType: 'video', fileMeta, storage, storageByResolution };
}

function photo(name: ClipName): DemoAsset {
  const { width, height } = clips[name];
  const fileMeta = { width, height, duration: null, mimeType: 'image/jpeg' };
  return { fileType: 'image', fileMeta, storage: stored(clipStillAddress(name)) };
}

function sound(name: SoundName): DemoAsset {
  const fileMeta = { ...nothing, duration: sounds[name], mimeType: 'audio/mpeg' };
  return { fileType: 'audio', fileMeta, storage: stored(soundAddress(name)) };
}

const demoAssets = {
  tour: () => film('tour'),
  drive: () => film('tourWide'),
  forest: () => film('explore'),
  snow: () => film('silent'),
  /** Larger than any frame, with a copy that fits. */
  valley: () => ({
    ...photo('valley'),
    storageByResolution: [
      { resolution: { width: 1080 }, storage: stored(clipStillAddress('valleySmall')) },
    ],
  }),
  harbour: () => photo('harbour'),
  logo: ({ files }: Backend) => {
    const name = `${ASSET_BUCKET}/quillfern-logo`;
    files.write(name, logos.quillfern);
    return {
      fileType: 'image',
      fileMeta: { width: 240, height: 240, duration: null, mimeType: 'image/svg+xml' },
      storage: stored(localAddress(`/${name}`)),
    };
  },
  sun: () => ({
    fileType: 'gif',
    fileMeta: {
      width: sticker.size,
      height: sticker.size,
      duration: null,
      mimeType: 'image/gif',
    },
    storage: stored(stickerAddress()),
  }),
  song: () => sound('song'),
  greeting: () => sound('greeting'),
} satisfies Record<string, (backend: Backend) => DemoAsset>;

export type DemoAssetName = keyof typeof demoAssets;

/** Each organization has assets of its own. */
export const demoAssetId = (name: DemoAssetName, organization: number) => `${name}-${organization}`;

export function addDemoAssets(orgId: number, creatorId: number, backend: Backend) {
  for (const [name, make] of Object.entries(demoAssets)) {
    const id = demoAssetId(name as DemoAssetName, orgId);
    const asset = make(backend);
    const { key } = asset.storage;
    backend.store.cloudAssets.put(id, {
      ...(asset as DemoAsset),
      id,
      orgId,
      creatorId,
      originalSrc: 'local',
      originalData: { name: key, size: 0, type: asset.fileMeta.mimeType },
    });
  }
}
