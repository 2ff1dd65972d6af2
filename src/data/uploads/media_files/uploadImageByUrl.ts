import { logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';
import { withRetry } from '@/core/http/withRetry';
import type { MediaRecord } from '@/data/content/records/veskRecords';
import { storePicture } from '@/data/uploads/media_files/mediaApi';
import { downloadImage } from '@/data/uploads/media_files/downloadImage';
import { safeExtension } from '@/platform/files/safeExtension';

interface ImageByUrl {
  url: string;
  /** Joins the records of failed attempts. */
  processId?: string;
}

/**
 * Turns a picture of the web into one of the server; `image_url` of the record is its new address.
 * Nothing comes back when all attempts have failed: that has been logged, but the user doesn't know.
 */
export async function uploadImageByUrl({
  url,
  processId,
}: ImageByUrl): Promise<MediaRecord | undefined> {
  const errorContext = { processId, data: { action: 'uploadImageByUrl' } };
  try {
    return await withRetry(() => copyToServer(url), { errorContext });
  } catch (error) {
    coreHost().dispatch(logError({ event: 'uploadImageByUrl: error', error }));
    return undefined;
  }
}

async function copyToServer(url: string) {
  const { address, type } = await downloadImage(url);
  return storePicture(address, type, safeExtension(url, 'jpeg'));
}
