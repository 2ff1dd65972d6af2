import { plainApi } from '@/core/http/plainApi';
import { formFile } from '@/platform/files/formFile';
import type { S3SinglePartUploadDetails } from './prepareS3SinglePartUploadDetails';
import { getS3ErrorCode, StorageError, unreachable } from './storageError';
import type { UploadJob } from './uploadJob';
import { perMb, writeError, writeLog } from './uploadLog';

export interface SingleUploadDetails {
  fileName: string;
  extension: string;
  s3UploadDetails: S3SinglePartUploadDetails;
}

/** Sends the whole file in one form, once. Phones stream it from its place. */
export async function uploadSinglePartToS3WithDetails(
  job: UploadJob,
  { fileName, extension, s3UploadDetails }: SingleUploadDetails,
) {
  const { processId, mediaType, uri, fileSize } = job;
  const start = Date.now();
  writeLog('uploadSinglePartToS3WithDetails: start', {
    processId,
    data: { uri, mediaType, fileName, fileSize },
  });
  try {
    const type = `${mediaType}/${extension}`;
    const form = new FormData();
    for (const [name, value] of Object.entries(s3UploadDetails.fields)) form.append(name, value);
    // The storage reads no field after the file.
    form.append('file', job.file ?? (await formFile(uri ?? '', fileName, type)), fileName);
    const status = await postForm(s3UploadDetails.url, form, job);
    const ms = Date.now() - start;
    writeLog('uploadSinglePartToS3WithDetails: done', {
      processId,
      data: { status },
      metrics: {
        uploadToS3Status: status,
        uploadSinglePartToS3Ts: ms,
        uploadSinglePartToS3TsPerMb: perMb(ms, fileSize),
      },
    });
  } catch (error) {
    if (!job.signal.aborted) {
      writeError('uploadSinglePartToS3WithDetails: error (catch)', { processId, error });
    }
    throw error;
  }
}

async function postForm(url: string, form: FormData, { processId, signal, onSent }: UploadJob) {
  const { status, data } = await plainApi
    .post<unknown>(url, form, {
      // Browsers put their own in its place: it names the boundary.
      headers: { 'Content-Type': 'multipart/form-data' },
      signal,
      validateStatus: null,
      onUploadProgress: ({ loaded }) => onSent(loaded),
    })
    .catch((error: unknown) => Promise.reject(unreachable(error)));
  if (status > 0 && status < 400) return status;
  const uploadToS3StatusErrorCode = getS3ErrorCode(data);
  writeError('uploadSinglePartToS3WithDetails: error', {
    processId,
    data: { status },
    metrics: { uploadToS3Status: status, uploadToS3StatusErrorCode },
  });
  throw new StorageError(status, uploadToS3StatusErrorCode);
}
