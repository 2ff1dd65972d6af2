import { useEffect, useState } from 'react';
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
import { getLocalFile } from '../uploads/localFiles';

type Kind = 'video' | 'audio';

const isOfChosenFile = new WeakSet<HTMLMediaElement>();

/** The player of a film or sound: its own one of the stored file, before that one of the chosen file. */
export function usePlayer({ id, uploadOfItemId, cloudAssetId }: TimelineItem, kind: Kind) {
  const build = useSelector(cloudAssetCacheReadySelector(cloudAssetId));
  const [player, setPlayer] = useState<HTMLMediaElement | null>(null);
  // Players of stored files belong to the cache, that of the chosen file to nobody else.
  useEffect(() => {
    if (player && isOfChosenFile.has(player)) return () => releasePlayer(player);
    return undefined;
  }, [player]);
  useEffect(() => {
    let isWanted = true;
    findPlayer({ id, uploadOfItemId, cloudAssetId }, kind).then(
      found => {
        if (isWanted) setPlayer(found ?? null);
      },
      // The player itself has reported why.
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
  }, [id, uploadOfItemId, cloudAssetId, kind, build]);
  return player;
}

async function findPlayer(
  item: Pick<TimelineItem, 'id' | 'uploadOfItemId' | 'cloudAssetId'>,
  kind: Kind,
) {
  const { id, cloudAssetId } = item;
  const own = cloudAssetCacheByTimelineItemId[id]?.[kind];
  if (own) return own;
  const entry = cloudAssetId ? cloudAssetCache[cloudAssetId] : undefined;
  if (entry && kind === 'video' && entry.getVideo)
    return (await cloneCloudAssetCacheForVideoTimelineItem(entry, id)).video;
  if (entry && kind === 'audio' && entry.getAudio)
    return (await cloneCloudAssetCacheForAudioTimelineItem(entry, id)).audio;
  const chosen = getLocalFile(item);
  if (!chosen) return undefined;
  const player = document.createElement(kind);
  player.preload = 'auto';
  player.src = chosen.url;
  isOfChosenFile.add(player);
  return player;
}
