import { useEffect, useState, type CSSProperties } from 'react';
import { useSelector } from 'react-redux';
import { cloudAssetCache } from '@/data/video_editor/assets/cache/cloudAssetCache';
import {
  cloudAssetCacheReadySelector,
  cloudAssetSelector,
} from '@/data/video_editor/assets/cloudAssetsSlice';
import { isMedia } from '@/data/video_editor/model/isMedia';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { getLocalFile } from '../../uploads/localFiles';
import { type ClipPicture, getClipPicture } from './clipPictures';

/** What a clip shows of its film, picture or sound, as its background. */
export function useClipPicture(item: TimelineItem, detail: number): CSSProperties | undefined {
  const { type, cloudAssetId, trimStart = 0 } = item;
  const asset = useSelector(cloudAssetSelector(cloudAssetId));
  const isReady = useSelector(cloudAssetCacheReadySelector(cloudAssetId)) !== undefined;
  const stored = isReady && cloudAssetId ? cloudAssetCache[cloudAssetId]?.blobUrl : undefined;
  const source = isMedia(item)
    ? (stored ?? getLocalFile(item)?.url ?? (isReady ? asset?.storage.url : undefined))
    : undefined;
  const [picture, setPicture] = useState<ClipPicture>();
  const scale = type === 'video' ? detail : 0;

  useEffect(() => {
    if (!source) return undefined;
    let isWanted = true;
    getClipPicture({ type, source }, scale).then(
      found => {
        if (isWanted) setPicture(found);
      },
      // The clip keeps its colour; the canvas says what can't be shown.
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
  }, [source, type, scale]);

  if (!picture) return undefined;
  const backgroundImage = `url(${picture.url})`;
  if (picture.kind === 'picture') {
    return { backgroundImage, backgroundSize: `${picture.width}px 100%` };
  }
  return {
    backgroundImage,
    backgroundRepeat: 'no-repeat',
    backgroundSize: `calc(var(--zoom) * ${picture.duration}px) 100%`,
    backgroundPositionX: `calc(var(--zoom) * ${-trimStart}px)`,
  };
}
