/*
 * Makes one attempt at posting a file as a form to a prepared place in the storage, and reports
 * how it went. The outer function measures and logs, while the inner one posts and judges the
 * status. Errors are passed on after logging, so trying again is up to the caller.
 */
import { postFile } from '@/platform/files/postFile';
import type { S3SinglePartUploadDetails } from './prepareS3SinglePartUploadDetails';
import { getS3ErrorCode, StorageError, unreachable } from './storageError';
import type { UploadJob } from './uploadJob';
import { perMb, writeError, writeLog } from '@/data/uploads/uploadLog';

export interface SingleUploadDetails {
  fileName: string;
  extension: string;
  s3UploadDetails: S3SinglePartUploadDetails;
}

/** Sends the whole file in one form, once. Phones stream it from its place. */
export async function uploadSinglePartToS3WithDetails(
  job: UploadJob,
  details: SingleUploadDetails,
) {
  const { processId, mediaType, uri, fileSize } = job;
  const start = Date.now();
  writeLog('uploadSinglePartToS3WithDetails: start', {
    processId,
    data: { uri, mediaType, fileName: details.fileName, fileSize },
  });
  try {
    const status = await postForm(job, details);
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
    // An abort is no failure of the upload, so it goes unlogged here; the error is rethrown either
    // way.
    if (!job.signal.aborted) {
      writeError('uploadSinglePartToS3WithDetails: error (catch)', { processId, error });
    }
    throw error;
  }
}

async function postForm(
  { processId, mediaType, file, uri, signal, onSent }: UploadJob,
  { fileName, extension, s3UploadDetails: { url, fields } }: SingleUploadDetails,
) {
  const type = `${mediaType}/${extension}`;
  const form = { fields, file, address: uri ?? '', name: fileName, type };
  // A request that got no answer rejects, and leaves here as a StorageError with status 0.
  const { status, body } = await postFile(url, form, { signal, onSent }).catch((error: unknown) =>
    Promise.reject(unreachable(error)),
  );
  // Redirects count as success too: 204 and 303 pass, while 0, 403 and 503 go on to the refusal
  // below.
  if (status > 0 && status < 400) return status;
  const uploadToS3StatusErrorCode = getS3ErrorCode(body);
  writeError('uploadSinglePartToS3WithDetails: error', {
    processId,
    data: { status },
    metrics: { uploadToS3Status: status, uploadToS3StatusErrorCode },
  });
  throw new StorageError(status, uploadToS3StatusErrorCode);
}
