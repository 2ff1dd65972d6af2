import type { Gif } from './readGif';

/** What is drawn and played; live objects, so they stay outside the store. */
export interface CloudAssetCache {
  /** Of the downloaded file. */
  blobUrl?: string;
  image?: HTMLImageElement;
  gifFrames?: Gif['frames'];
  /** Of all frames together. */
  gifSize?: Gif['size'];
  video?: HTMLVideoElement;
  audio?: HTMLAudioElement;
  /** Another player of the same file. */
  getVideo?: () => Promise<HTMLVideoElement>;
  getAudio?: () => Promise<HTMLAudioElement>;
}

const HANDOVER_MS = 1000;

/** By asset. */
export const cloudAssetCache: Record<string, CloudAssetCache> = {};
/** By item: films and sounds, each with a player of its own. */
export const cloudAssetCacheByTimelineItemId: Record<string, CloudAssetCache> = {};

/** The new entry takes the old one's place, whose file and player are then given back. */
export function replaceCache(cloudAssetId: string, entry: CloudAssetCache) {
  const old = cloudAssetCache[cloudAssetId];
  cloudAssetCache[cloudAssetId] = entry;
  if (old) releaseLater(old);
}

export function replaceItemCache(timelineItemId: string, entry: CloudAssetCache) {
  const old = cloudAssetCacheByTimelineItemId[timelineItemId];
  cloudAssetCacheByTimelineItemId[timelineItemId] = entry;
  if (old) releaseLater(old);
}

/** Whoever shows the old player or picture has a moment to take the new one. */
function releaseLater({ video, audio, blobUrl }: CloudAssetCache) {
  setTimeout(() => {
    releasePlayer(video ?? audio);
    releaseFile(blobUrl);
  }, HANDOVER_MS);
}

export function releaseItemCache(timelineItemId: string) {
  const entry = cloudAssetCacheByTimelineItemId[timelineItemId];
  if (!entry) return;
  delete cloudAssetCacheByTimelineItemId[timelineItemId];
  releasePlayer(entry.video ?? entry.audio);
  releaseFile(entry.blobUrl);
}

/** Browsers hold only some tens of players, and those without a source hold no memory. */
export function releasePlayer(player?: HTMLMediaElement) {
  if (!player) return;
  player.pause();
  player.removeAttribute('src');
  player.load();
}

/** Once no entry names the file any more. */
function releaseFile(blobUrl?: string) {
  if (!blobUrl) return;
  const maps = [cloudAssetCache, cloudAssetCacheByTimelineItemId];
  const isUsed = maps.some(map => Object.values(map).some(entry => entry.blobUrl === blobUrl));
  if (!isUsed) URL.revokeObjectURL(blobUrl);
}

/** All that the open video doesn't use. */
export function releaseUnused(assetIds: ReadonlySet<string>, itemIds: ReadonlySet<string>) {
  for (const id of Object.keys(cloudAssetCacheByTimelineItemId)) {
    if (!itemIds.has(id)) releaseItemCache(id);
  }
  for (const id of Object.keys(cloudAssetCache)) {
    if (assetIds.has(id)) continue;
    const { blobUrl, video, audio } = cloudAssetCache[id];
    delete cloudAssetCache[id];
    releasePlayer(video ?? audio);
    releaseFile(blobUrl);
  }
}
