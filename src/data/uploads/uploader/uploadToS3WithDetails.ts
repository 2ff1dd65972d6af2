import {
  uploadMultiPartToS3WithDetails,
  type MultiPartUpload,
} from '@/data/uploads/multipart_upload/uploadMultiPartToS3WithDetails';
import { getParallelUploads } from '@/data/uploads/multipart_upload/uploadConfig';
import { getMultiUploadDetails, type PreparedDetails } from './prepareS3UploadDetails';
import type { UploadJob } from './uploadJob';
import { writeError, writeLog } from './uploadLog';
import type { UploadedFile } from './uploadRecords';
import { uploadSinglePartToS3WithDetails } from './uploadSinglePartToS3WithDetails';

/** In parts side by side, else one after the other, else in one form. */
export async function uploadToS3WithDetails(
  job: UploadJob,
  { singleUploadDetails, multiUploadDetails }: PreparedDetails,
): Promise<UploadedFile> {
  const { processId, signal } = job;
  if (multiUploadDetails) {
    const uploaded = await uploadInParts(job, multiUploadDetails);
    if (uploaded) return uploaded;
  }
  if (!singleUploadDetails) {
    const event =
      'uploadToS3WithDetails: single is not applicable, singleUploadDetails are not provided';
    writeError(event, { processId });
    throw new Error(event);
  }
  try {
    writeLog('uploadToS3WithDetails: single start', { processId });
    await uploadSinglePartToS3WithDetails(job, singleUploadDetails);
    writeLog('uploadToS3WithDetails: single done', { processId });
  } catch (error) {
    if (!signal.aborted) writeError('uploadToS3WithDetails: single error', { processId, error });
    throw error;
  }
  const { fileName, s3UploadDetails } = singleUploadDetails;
  return { taskId: s3UploadDetails.task_id, fileName };
}

/** Nothing when the file didn't arrive this way. */
async function uploadInParts(job: UploadJob, details: MultiPartUpload) {
  const { processId, signal } = job;
  const parallelUploadsNum = getParallelUploads();
  const withSequentialFallback = details.fileParts.length > 1 && parallelUploadsNum > 1;
  const data = { withSequentialFallback };
  try {
    writeLog('uploadToS3WithDetails: multi with parallel start', { processId, data });
    await uploadMultiPartToS3WithDetails(job, details, parallelUploadsNum);
    writeLog('uploadToS3WithDetails: multi with parallel done', { processId, data });
    return resultOf(details);
  } catch (error) {
    if (signal.aborted) throw error;
    writeError('uploadToS3WithDetails: multi with parallel error', { processId, data, error });
  }
  if (!withSequentialFallback) return undefined;
  try {
    writeLog('uploadToS3WithDetails: multi sequential fallback get upload details', { processId });
    const fresh = await getMultiUploadDetails(job);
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

const resultOf = ({ fileName, s3UploadDetails }: MultiPartUpload): UploadedFile => ({
  taskId: s3UploadDetails.task_id,
  fileName,
});
