import { CANCEL } from '@/core/workflows/CANCEL';
import { getParallelUploads, getPartSize } from '@/data/uploads/multipart_upload/uploadConfig';
import { openLocalFile } from '@/platform/files/openLocalFile';
import { prepareS3UploadDetails } from './prepareS3UploadDetails';
import { retryUntilAborted, UploadAborted, type Retried } from './retryUntilAborted';
import type { UploadJob } from './uploadJob';
import { perMb, writeLog } from '@/data/uploads/uploadLog';
import type { UploadedFile, UploadRequest } from './uploadRecords';
import { uploadToS3WithDetails } from './uploadToS3WithDetails';

/** Starts the operation at its first use; every use gets that one outcome. */
function getPromiseSingleton<Result>(operation: () => Promise<Result>) {
  let outcome: Promise<Result> | undefined;
  return () => (outcome ??= operation());
}

/** The file at a local address, to be read in pieces: a film would not fit into memory. */
const getBlobFromLocalFile = (uri: string, retried: Retried) =>
  retryUntilAborted(retried, async ({ attempt }) => {
    const data = { attempt, uri };
    writeLog('getBlobFromLocalFile: start', { data });
    const file = await openLocalFile(uri);
    writeLog('getBlobFromLocalFile: done', { data: { ...data, fileSize: file.size } });
    return file;
  });

/**
 * Puts a file into the storage and gives the server's task for it. Every step is tried up to five
 * times, and the whole but once: whoever waits learns soon that it fails. A workflow that is cancelled while
 * it waits for this ends the upload.
 */
export function uploadToS3(
  request: UploadRequest,
): Promise<UploadedFile> & { [CANCEL]: () => void } {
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
    partSize: 0,
    fileSize: file?.size,
    openFile: getPromiseSingleton(async () => {
      const opened = file ?? (await getBlobFromLocalFile(uri ?? '', job));
      job.fileSize = opened.size;
      job.partSize = getPartSize(opened.size);
      return opened;
    }),
    onSent(bytes) {
      const total = job.fileSize ?? 0;
      request.onProgress?.({ sent: Math.min(bytes, total), total });
    },
  };
  const parallelUploadsNum = getParallelUploads();
  const context = { uri, endpoint, multiPartEndpoints, orgId, mediaType, parallelUploadsNum };

  const start = Date.now();
  try {
    writeLog('uploadToS3: start', { processId, data: { ...context, fileSize: job.fileSize } });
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
  } catch (error) {
    if (signal.aborted) throw new UploadAborted();
    writeLog('uploadToS3: error', { processId, error });
    throw error;
  }
}
