import { withRetry } from '@/core/http/withRetry';
import type { MediaRecord } from '@/data/content/records/veskRecords';
import { safeExtension } from '@/platform/files/safeExtension';
import { storePicture } from './mediaApi';

const uploads = new Map<string, Promise<MediaRecord>>();
const arrived = new Map<string, MediaRecord>();

/** What the server has made of a picture of the device, once it has it. */
export const arrivedPicture = (address: string) => arrived.get(address);

/**
 * One upload for each picture of the device: it begins when the picture is chosen, and what needs the
 * record waits for it. One that has failed begins again with the next save.
 */
export function uploadPicture(address: string): Promise<MediaRecord> {
  const upload = uploads.get(address) ?? withRetry(() => send(address), { maxAttempts: 3 });
  uploads.set(address, upload);
  upload.then(
    media => arrived.set(address, media),
    () => uploads.delete(address),
  );
  return upload;
}

function send(address: string) {
  const extension = safeExtension(address, 'jpg');
  return storePicture(address, `image/${extension === 'jpg' ? 'jpeg' : extension}`, extension);
}
