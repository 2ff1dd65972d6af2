import type { CloudAsset } from '@/data/video_editor/assets/cloudAssetRecords';

interface StockRecord {
  image?: string;
  source_url?: string;
  src?: { original?: string };
  images?: { original?: { webp?: string } };
}

/** The address of a picture that stands for the asset. */
export function getCloudAssetImage({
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
