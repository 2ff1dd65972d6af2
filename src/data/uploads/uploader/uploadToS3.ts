import { CANCEL } from '@/core/workflows/CANCEL';
import { getParallelUploads, getPartSize } from '@/data/uploads/multipart_upload/uploadConfig';
import { getBlobFromLocalFile } from './getBlobFromLocalFile';
import { getPromiseSingleton } from './getPromiseSingleton';
import { prepareS3UploadDetails } from './prepareS3UploadDetails';
import { retryUntilAborted } from './retryUntilAborted';
import type { UploadJob } from './uploadJob';
import { perMb, writeLog } from './uploadLog';
import type { UploadedFile, UploadRequest } from './uploadRecords';
import { uploadToS3WithDetails } from './uploadToS3WithDetails';

/**
 * Puts a file into the storage and gives the server's task for it. Every step is tried again, and the
 * whole of it up to five times; then it fails with the last error. A workflow that is cancelled while
 * it waits for this ends the upload.
 */
export function uploadToS3(request: UploadRequest): Promise<UploadedFile> {
  const running = new AbortController();
  const stop = () => running.abort();
  if (request.signal?.aborted) stop();
  request.signal?.addEventListener('abort', stop);
  const upload = runJob(request, running.signal).finally(() =>
    request.signal?.removeEventListener('abort', stop),
  );
  return Object.assign(upload, { [CANCEL]: stop });
}

async function runJob(request: UploadRequest, signal: AbortSignal): Promise<UploadedFile> {
  const { processId, uri, file, endpoint, multiPartEndpoints, orgId, mediaType } = request;
  const job: UploadJob = {
    ...request,
    signal,
    partSize: getPartSize(),
    fileSize: file?.size,
    openFile: getPromiseSingleton(async () => {
      const opened = file ?? (await getBlobFromLocalFile(uri ?? '', signal));
      job.fileSize = opened.size;
      return opened;
    }),
    onSent(bytes) {
      const total = job.fileSize ?? 0;
      request.onProgress?.({ sent: Math.min(bytes, total), total });
    },
  };
  const parallelUploadsNum = getParallelUploads();
  const context = { uri, endpoint, multiPartEndpoints, orgId, mediaType, parallelUploadsNum };

  try {
    return await retryUntilAborted(signal, async ({ attempt, isLastAttempt }) => {
      const start = Date.now();
      writeLog('uploadToS3: start', {
        processId,
        data: { ...context, fileSize: job.fileSize, attempt, isLastAttempt },
      });
      const details = await prepareS3UploadDetails(job);
      writeLog('uploadToS3: uploadToS3WithDetails', {
        processId,
        metrics: { prepareS3UploadDetailsTs: Date.now() - start },
      });
      const uploaded = await uploadToS3WithDetails(job, details);
      const ms = Date.now() - start;
      writeLog('uploadToS3: done', {
        processId,
        data: uploaded,
        metrics: { uploadToS3Ts: ms, uploadToS3TsPerMb: perMb(ms, job.fileSize) },
      });
      return uploaded;
    });
  } catch (error) {
    if (!signal.aborted) writeLog('uploadToS3: error', { processId, error });
    throw error;
  }
}
