import { VesksApi } from '@/core/http/vesksApi';
import { retryUntilAborted } from '@/data/uploads/uploader/retryUntilAborted';
import type { UploadJob } from '@/data/uploads/uploader/uploadJob';
import { perMb, writeError, writeLog } from '@/data/uploads/uploadLog';
import type { FileSlice } from '@/platform/files/localFile';
import type { MultiUploadDetails } from './prepareS3MultiUploadDetails';
import { uploadPart } from './uploadPart';

/**
 * Runs the operation for all items, so many at once, and gives the results in their order. After a
 * failure no further item is begun.
 */
async function runInParallel<Item, Result>(
  items: readonly Item[],
  workers: number,
  run: (item: Item, index: number) => Promise<Result>,
): Promise<Result[]> {
  const results: Result[] = [];
  let next = 0;
  const work = async () => {
    while (next < items.length) {
      const index = next;
      next += 1;
      try {
        results[index] = await run(items[index], index);
      } catch (error) {
        next = items.length;
        throw error;
      }
    }
  };
  await Promise.all(Array.from({ length: Math.min(workers, items.length) }, work));
  return results;
}

export interface MultiPartUpload extends MultiUploadDetails {
  fileParts: FileSlice[];
  completeEndpoint: string;
}

/** Uploads all parts, so many at once, and has the storage join them. */
export async function uploadMultiPartToS3WithDetails(
  job: UploadJob,
  { fileName, partsNumArray, s3UploadDetails, fileParts, completeEndpoint }: MultiPartUpload,
  parallelUploadsNum: number,
) {
  const { processId, fileSize } = job;
  const { upload_id, task_id, urls } = s3UploadDetails;
  const start = Date.now();
  writeLog('uploadMultiPartToS3WithDetails: start', {
    processId,
    data: { fileName, filePartsNum: fileParts.length, parallelUploadsNum, fileSize },
  });
  const run = endedWith(job.signal);
  // A record for each part would travel on the line that the film needs.
  const arrived: object[] = [];
  try {
    const sent = fileParts.map(() => 0);
    const parts = await runInParallel(fileParts, parallelUploadsNum, (slice, index) =>
      uploadPart({
        url: urls[index],
        slice,
        PartNumber: partsNumArray[index],
        fileName,
        processId,
        signal: run.signal,
        onTryAgain: job.onTryAgain,
        onArrived: details => arrived.push(details),
        onSent(bytes) {
          sent[index] = Math.min(bytes, slice.size);
          job.onSent(sent.reduce((sum, each) => sum + each, 0));
        },
      }),
    ).catch((error: unknown) => {
      if (!job.signal.aborted) writeError('uploadMultiPartsToS3: error', { processId, error });
      throw error;
    });
    const partsMs = Date.now() - start;
    writeLog('uploadMultiPartToS3WithDetails: uploadMultiPartsToS3 done', {
      processId,
      data: { parts },
      metrics: {
        uploadMultiPartsToS3Ts: partsMs,
        uploadMultiPartsToS3TsPerMb: perMb(partsMs, fileSize),
      },
    });
    await retryUntilAborted(job, ({ attempt }) => {
      const event = 'uploadMultiPartToS3WithDetails complete upload: start';
      writeLog(event, { processId, data: { attempt } });
      return VesksApi.post(
        completeEndpoint,
        { parts, upload_id, file_name: fileName, task_id },
        { signal: job.signal },
      );
    });
    const ms = Date.now() - start;
    writeLog('uploadMultiPartToS3WithDetails: done', {
      processId,
      metrics: {
        completeMultiPartToS3Ts: ms - partsMs,
        uploadMultiPartToS3WithDetailsTs: ms,
      },
    });
  } catch (error) {
    // Parts still on their way would only slow down what is tried next.
    run.abort();
    if (!job.signal.aborted) {
      writeError('uploadMultiPartToS3WithDetails: error', { processId, error });
    }
    throw error;
  } finally {
    writeLog('uploadPart: result', { processId, data: { parts: arrived } });
  }
}

/** Can be ended alone, and ends with the signal. */
function endedWith(signal: AbortSignal) {
  const own = new AbortController();
  if (signal.aborted) own.abort();
  signal.addEventListener('abort', () => own.abort());
  return own;
}
