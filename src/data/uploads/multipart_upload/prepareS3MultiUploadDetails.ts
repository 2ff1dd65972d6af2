import { nanoid } from 'nanoid/non-secure';
import { VesksApi } from '@/core/http/vesksApi';
import { retryUntilAborted } from '@/data/uploads/uploader/retryUntilAborted';
import { uploadExtension } from '@/data/uploads/uploader/uploadExtension';
import type { UploadJob } from '@/data/uploads/uploader/uploadJob';
import { withoutSigned, writeLog } from '@/data/uploads/uploadLog';
import { buildPartsNumArray, calculatePartsNum } from './fileParts';

interface S3MultiPartUploadDetails {
  upload_id: string;
  /** One for each part, in their order. */
  urls: string[];
  task_id: string;
}

export interface MultiUploadDetails {
  fileName: string;
  partsNumArray: number[];
  s3UploadDetails: S3MultiPartUploadDetails;
}

/** Asks for an upload in parts; each attempt for a new one. */
export async function prepareS3MultiUploadDetails(
  job: UploadJob,
  endpoint: string,
): Promise<MultiUploadDetails> {
  const { processId, signal } = job;
  writeLog('prepareS3MultiUploadDetails: getFileSize', {
    processId,
    data: { endpoint, uri: job.uri },
  });
  const { size: fileSize } = await job.openFile();
  const partsNumArray = buildPartsNumArray(calculatePartsNum(fileSize, job.partSize));
  const partsNum = partsNumArray.length;
  const extension = uploadExtension(job);
  return retryUntilAborted(job, async ({ attempt }) => {
    const fileName = `${nanoid(10)}.${extension}`;
    writeLog('prepareS3MultiUploadDetails: request', {
      processId,
      data: { attempt, fileSize, partsNum, extension, fileName },
      metrics: { multipartUploadPartsNum: partsNum },
    });
    const { data } = await VesksApi.get<S3MultiPartUploadDetails>(endpoint, {
      params: { file_name: fileName, part_numbers: JSON.stringify(partsNumArray) },
      signal,
    });
    writeLog('prepareS3MultiUploadDetails: result', {
      processId,
      data: { attempt, fileName, ...withoutSigned(data) },
    });
    return { fileName, partsNumArray, s3UploadDetails: data };
  });
}
