import type { CSSProperties } from 'react';
import { useSelector } from 'react-redux';
import { cloudAssetCache } from '@/data/video_editor/assets/cache/cloudAssetCache';
import {
  cloudAssetCacheReadySelector,
  cloudAssetSelector,
} from '@/data/video_editor/assets/cloudAssetsSlice';
import type { TimelineItem } from '@/data/video_editor/timelineVideoRecords';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { getLocalFile } from '../../uploads/localFiles';
import { getFileName } from '@/screens/video_editor/timeline/clips/clipTexts';
import { type ClipPicture, getClipPicture, getFilmStrip } from './clipPictures';

/** The name of a clip's file, and what the clip shows of it as its background. */
export function useClipMedia(item: TimelineItem, detail: number) {
  const { type, cloudAssetId, trimStart = 0 } = item;
  const asset = useSelector(cloudAssetSelector(cloudAssetId));
  const build = useSelector(cloudAssetCacheReadySelector(cloudAssetId));
  const isReady = build !== undefined;
  // Looked up when it is read: the address of a stored file changes with its copies.
  const findSource = () =>
    (isReady && cloudAssetId ? cloudAssetCache[cloudAssetId]?.blobUrl : undefined) ??
    getLocalFile(item)?.file ??
    (isReady ? asset?.storage.url : undefined);
  const hasSource = findSource() !== undefined;
  const key = cloudAssetId ?? item.uploadOfItemId ?? item.id;
  const getFile = () => ({ type, key, source: findSource()! });
  const first = usePicture(hasSource ? key : undefined, build, () => getClipPicture(getFile()));
  const isFilm = type === 'video' && hasSource;
  const strip = usePicture(isFilm ? `${key} ${detail}` : undefined, build, () =>
    getFilmStrip(getFile(), detail),
  );
  const picture = strip ?? first;
  const fileName = getFileName(asset) ?? getLocalFile(item)?.file.name;
  return { fileName, picture: picture && asBackground(picture, trimStart) };
}

/** What is read for a key, and until that is there, the one before it. A later build may be readable. */
function usePicture(
  key: string | undefined,
  build: number | undefined,
  read: () => Promise<ClipPicture>,
) {
  // Without one the clip keeps its colour; the canvas says what can't be shown.
  return useLoaded(key && `${key} ${build}`, read)?.value;
}

function asBackground(picture: ClipPicture, trimStart: number): CSSProperties {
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
