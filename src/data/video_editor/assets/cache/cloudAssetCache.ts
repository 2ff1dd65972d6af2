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

type Caches = Record<string, CloudAssetCache>;

/** By asset. */
export const cloudAssetCache: Caches = {};
/** By item: films and sounds, each with a player of its own. */
export const cloudAssetCacheByTimelineItemId: Caches = {};

/** The new entry takes the old one's place. Whoever shows that has a moment to take the new one. */
export function replaceCache(cache: Caches, id: string, entry: CloudAssetCache) {
  const old = cache[id];
  cache[id] = entry;
  if (old) setTimeout(() => giveBack(old), HANDOVER_MS);
}

export function releaseCaches(cache: Caches, used: ReadonlySet<string>) {
  for (const [id, entry] of Object.entries(cache)) {
    if (used.has(id)) continue;
    delete cache[id];
    giveBack(entry);
  }
}

function giveBack({ video, audio, blobUrl }: CloudAssetCache) {
  releasePlayer(video ?? audio);
  releaseFile(blobUrl);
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
  releaseCaches(cloudAssetCacheByTimelineItemId, itemIds);
  releaseCaches(cloudAssetCache, assetIds);
}
