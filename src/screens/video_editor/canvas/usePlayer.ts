import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import {
  cloneCloudAssetCacheForAudioTimelineItem,
  cloneCloudAssetCacheForVideoTimelineItem,
} from '@/data/video_editor/assets/cache/cloneCloudAssetCacheSaga';
import {
  cloudAssetCache,
  cloudAssetCacheByTimelineItemId,
  releasePlayer,
} from '@/data/video_editor/assets/cache/cloudAssetCache';
import { cloudAssetCacheReadySelector } from '@/data/video_editor/assets/cloudAssetsSlice';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { getLocalFile } from '../uploads/localFiles';

type Kind = 'video' | 'audio';

const isOfChosenFile = new WeakSet<HTMLMediaElement>();

/** The player of a film or sound: its own one of the stored file, before that one of the chosen file. */
export function usePlayer(item: TimelineItem, kind: Kind) {
  const { id, uploadOfItemId, cloudAssetId } = item;
  const build = useSelector(cloudAssetCacheReadySelector(cloudAssetId));
  const key = [id, uploadOfItemId, cloudAssetId, kind, build].join();
  // When it can't be had, the player itself has reported why.
  const player = useLoaded(key, () => findPlayer(item, kind))?.value ?? null;
  // Players of stored files belong to the cache, that of the chosen file to nobody else.
  useEffect(() => {
    if (player && isOfChosenFile.has(player)) return () => releasePlayer(player);
    return undefined;
  }, [player]);
  return player;
}

async function findPlayer(item: TimelineItem, kind: Kind) {
  const { id, cloudAssetId } = item;
  const own = cloudAssetCacheByTimelineItemId[id]?.[kind];
  if (own) return own;
  const entry = cloudAssetId ? cloudAssetCache[cloudAssetId] : undefined;
  if (entry && kind === 'video' && entry.getVideo)
    return (await cloneCloudAssetCacheForVideoTimelineItem(entry, id)).video;
  if (entry && kind === 'audio' && entry.getAudio)
    return (await cloneCloudAssetCacheForAudioTimelineItem(entry, id)).audio;
  const chosen = getLocalFile(item);
  // A picture that has learned to talk was chosen as a picture.
  if (!chosen?.file.type.startsWith(kind)) return undefined;
  const player = document.createElement(kind);
  player.preload = 'auto';
  player.src = chosen.url;
  isOfChosenFile.add(player);
  return player;
}
