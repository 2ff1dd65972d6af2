/*
 * Gets a file into the storage by the first way that works: parts side by side, then parts one by
 * one, then a single form. A failed way in parts is logged and ends in undefined, which lets the
 * next way begin, while a failed form rejects the whole. An abort is rethrown instead, so that no
 * further way starts. The result names the task and object of the place that took the file.
 */
import type { Attempt } from '@/core/http/withRetry';
import {
  uploadMultiPartToS3WithDetails,
  type MultiPartUpload,
} from '@/data/uploads/multipart_upload/uploadMultiPartToS3WithDetails';
import { getParallelUploads } from '@/data/uploads/multipart_upload/uploadConfig';
import { getMultiUploadDetails, type PreparedDetails } from './prepareS3UploadDetails';
import { prepareS3SinglePartUploadDetails } from './prepareS3SinglePartUploadDetails';
import { retryUntilAborted } from './retryUntilAborted';
import type { UploadJob } from './uploadJob';
import { writeError, writeLog } from '@/data/uploads/uploadLog';
import type { UploadedFile } from './uploadRecords';
import {
  type SingleUploadDetails,
  uploadSinglePartToS3WithDetails,
} from './uploadSinglePartToS3WithDetails';

/** In parts side by side, else one after the other, else in one form. */
export async function uploadToS3WithDetails(
  job: UploadJob,
  { singleUploadDetails, multiUploadDetails }: PreparedDetails,
): Promise<UploadedFile> {
  const { processId, fileSize } = job;
  const data = { fileSize, parallelUploadsNum: getParallelUploads() };
  writeLog('uploadToS3WithDetails', { processId, data });
  if (multiUploadDetails) {
    const uploaded = await uploadInParts(job, multiUploadDetails);
    if (uploaded) return uploaded;
  }
  // Reached when there were no details for parts, or after the parts have failed.
  if (!singleUploadDetails) {
    const event =
      'uploadToS3WithDetails: single is not applicable, singleUploadDetails are not provided';
    writeError(event, { processId });
    throw new Error(event);
  }
  // What could not go in parts has had its tries.
  return uploadInForm(job, singleUploadDetails, multiUploadDetails ? 1 : 5);
}

/** A place takes one form: each further try asks for another one. */
function uploadInForm(job: UploadJob, first: SingleUploadDetails, maxAttempts: number) {
  const { processId, signal } = job;
  const send = async ({ attempt }: Attempt): Promise<UploadedFile> => {
    try {
      // With maxAttempts 5 and four refused forms, try 1 uses the details at hand and tries 2 to 5
      // each fetch their own, so the last form goes to a fifth place.
      const details = attempt === 1 ? first : await prepareS3SinglePartUploadDetails(job, 1);
      writeLog('uploadToS3WithDetails: single start', { processId });
      await uploadSinglePartToS3WithDetails(job, details);
      writeLog('uploadToS3WithDetails: single done', { processId });
      return { taskId: details.s3UploadDetails.task_id, fileName: details.fileName };
    } catch (error) {
      if (!signal.aborted) writeError('uploadToS3WithDetails: single error', { processId, error });
      throw error;
    }
  };
  return retryUntilAborted(job, send, maxAttempts);
}

/** Nothing when the file didn't arrive this way. */
async function uploadInParts(job: UploadJob, details: MultiPartUpload) {
  const { processId, signal } = job;
  const parallelUploadsNum = getParallelUploads();
  // With one part or a limit of 1, a sequential round would only repeat the first. So 3 parts and
  // a limit of 3 give true, while 1 part and a limit of 3 give false.
  const withSequentialFallback = details.fileParts.length > 1 && parallelUploadsNum > 1;
  const data = { withSequentialFallback };
  try {
    writeLog('uploadToS3WithDetails: multi with parallel start', { processId, data });
    await uploadMultiPartToS3WithDetails(job, details, parallelUploadsNum);
    writeLog('uploadToS3WithDetails: multi with parallel done', { processId, data });
    return resultOf(details);
  } catch (error) {
    // Without this an abort would count as a failed way, and the next one would start.
    if (signal.aborted) throw error;
    writeError('uploadToS3WithDetails: multi with parallel error', { processId, data, error });
    job.onTryAgain?.();
  }
  if (!withSequentialFallback) return undefined;
  try {
    writeLog('uploadToS3WithDetails: multi sequential fallback get upload details', { processId });
    const fresh = await getMultiUploadDetails(job);
    // This lands in the catch below, where it is logged, and the file is left to the form.
    if (!fresh) throw new Error('Uploads in parts are switched off by now.');
    writeLog('uploadToS3WithDetails: multi sequential fallback start', { processId });
    await uploadMultiPartToS3WithDetails(job, fresh, 1);
    writeLog('uploadToS3WithDetails: multi sequential fallback done', { processId });
    return resultOf(fresh);
  } catch (error) {
    if (signal.aborted) throw error;
    writeError('uploadToS3WithDetails: multi sequential failed', { processId, error });
    return undefined;
  }
}

/**
 * Needs the details of the round that succeeded, since the sequential round fetches its own and
 * may have another object name.
 */
const resultOf = ({ fileName, s3UploadDetails }: MultiPartUpload): UploadedFile => ({
  taskId: s3UploadDetails.task_id,
  fileName,
});
