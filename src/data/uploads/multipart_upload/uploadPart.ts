import type { FileSlice } from '@/platform/files/localFile';
import { putSlice } from '@/platform/files/putSlice';
import { retryUntilAborted } from '@/data/uploads/uploader/retryUntilAborted';
import { StorageError, unreachable } from '@/data/uploads/uploader/storageError';
import { writeError } from '@/data/uploads/uploadLog';

interface S3UploadPart {
  PartNumber: number;
  /** As the storage wrote it, quotes included. */
  ETag: string;
}

interface PartToUpload {
  url: string;
  slice: FileSlice;
  PartNumber: number;
  fileName: string;
  processId?: string;
  signal: AbortSignal;
  onTryAgain?: () => void;
  /** Bytes of this part that have left. */
  onSent: (bytes: number) => void;
  /** For the log: how it went. */
  onArrived: (details: object) => void;
}

/** Puts one part, again where it fails. */
export function uploadPart(part: PartToUpload): Promise<S3UploadPart> {
  const { url, slice, PartNumber, fileName, processId, signal, onSent, onArrived } = part;
  return retryUntilAborted(part, async ({ attempt }) => {
    const start = Date.now();
    const data = { attempt, PartNumber, fileName };
    try {
      const { status, etag } = await putSlice(url, slice, { signal, onSent }).catch(
        (error: unknown) => Promise.reject(unreachable(error)),
      );
      const metrics = { uploadPartTs: Date.now() - start, uploadToS3Status: status };
      if (status === 0 || status >= 400 || !etag) {
        writeError('uploadPart: error', { processId, data: { ...data, etag }, metrics });
        throw new StorageError(status, etag ? undefined : 'no ETag');
      }
      onArrived({ ...data, ...metrics });
      return { PartNumber, ETag: etag };
    } catch (error) {
      onSent(0);
      throw error;
    }
  });
}
