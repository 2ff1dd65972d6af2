import type { Size } from '@/data/video_editor/timelineVideoRecords';
import type {
  CloudAsset,
  CloudAssetStorage,
  ResizeTarget,
} from '@/data/video_editor/assets/cloudAssetRecords';

/** The shorter side of the frame: no picture has to be larger than that. */
export const getResizeTarget = ({ width, height }: Size): ResizeTarget =>
  width > height ? { height } : { width };

/** What to download for a frame: a smaller copy, or the file itself when it is small enough. */
export function getStorageForResolution(
  { storage, storageByResolution = [], fileMeta }: CloudAsset,
  target: ResizeTarget,
): CloudAssetStorage | undefined {
  const side = target.height ? 'height' : 'width';
  const most = target[side]!;
  const rendition = storageByResolution.find(({ resolution }) => resolution[side] === most);
  if (rendition) return rendition.storage;
  const size = fileMeta?.[side];
  return size && size <= most ? storage : undefined;
}
