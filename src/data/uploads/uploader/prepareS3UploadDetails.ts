import { getIsFeatureEnabledForCurrentState, EFeatureFlag } from '@/core/flags/featureFlags';
import { splitIntoChunks } from '@/data/uploads/multipart_upload/fileParts';
import { prepareS3MultiUploadDetails } from '@/data/uploads/multipart_upload/prepareS3MultiUploadDetails';
import type { MultiPartUpload } from '@/data/uploads/multipart_upload/uploadMultiPartToS3WithDetails';
import { prepareS3SinglePartUploadDetails } from './prepareS3SinglePartUploadDetails';
import type { UploadJob } from './uploadJob';
import { perMb, writeLog } from '@/data/uploads/uploadLog';
import type { SingleUploadDetails } from './uploadSinglePartToS3WithDetails';

export interface PreparedDetails {
  singleUploadDetails?: SingleUploadDetails;
  multiUploadDetails?: MultiPartUpload;
}

/** Asks for both roads at once: in parts, and in one form. Either is enough. */
export async function prepareS3UploadDetails(job: UploadJob): Promise<PreparedDetails> {
  const { processId, fileSize } = job;
  writeLog('prepareS3UploadDetails: start', { processId, data: { fileSize } });
  const [singleUploadDetails, multiUploadDetails] = await Promise.all([
    orNone(job, 'prepareS3UploadDetails: single - failed to get upload details', () =>
      timed(job, 'getSingleUploadDetails', 'prepareSingleS3UploadDetailsTs', () =>
        prepareS3SinglePartUploadDetails(job),
      ),
    ),
    orNone(job, 'prepareS3UploadDetails: multi - failed to get upload details', () =>
      getMultiUploadDetails(job),
    ),
  ]);
  if (singleUploadDetails || multiUploadDetails) {
    return { singleUploadDetails, multiUploadDetails };
  }
  const event = 'prepareS3UploadDetails: failed to get upload details';
  writeLog(event, { processId });
  throw new Error(event);
}

/** None where the upload may not or can't go in parts. */
export async function getMultiUploadDetails(job: UploadJob): Promise<MultiPartUpload | undefined> {
  const { processId, multiPartEndpoints } = job;
  const { preSignEndpoint, completeEndpoint } = multiPartEndpoints;
  const isMultiPartUploadEnabled = getIsFeatureEnabledForCurrentState(EFeatureFlag.multiPartUpload);
  if (!isMultiPartUploadEnabled || !preSignEndpoint || !completeEndpoint) {
    writeLog('getIsWithMultipart: multipart upload is not applicable', {
      processId,
      data: { isMultiPartUploadEnabled, preSignEndpoint, completeEndpoint },
    });
    return undefined;
  }
  const [fileParts, details] = await Promise.all([
    getFilePartsForFile(job),
    timed(job, 'getMultiUploadDetails', 'prepareMultiS3UploadDetailsTs', () =>
      prepareS3MultiUploadDetails(job, preSignEndpoint),
    ),
  ]);
  return { ...details, completeEndpoint, fileParts };
}

async function getFilePartsForFile(job: UploadJob) {
  const { processId } = job;
  const start = Date.now();
  writeLog('getFilePartsForFile: start', { processId });
  try {
    const file = await job.openFile();
    const { size: fileSize } = file;
    writeLog('getFilePartsForFile: getFileSizeLocal', { processId, metrics: { fileSize } });
    const fileParts = splitIntoChunks(file, job.partSize);
    const getFilePartsTs = Date.now() - start;
    writeLog('getFilePartsForFile: done', {
      processId,
      data: { partsNum: fileParts.length, partSize: job.partSize },
      metrics: { fileSize, getFilePartsTs, getFilePartsTsPerMb: perMb(getFilePartsTs, fileSize) },
    });
    return fileParts;
  } catch (error) {
    if (!job.signal.aborted) {
      writeLog('prepareS3UploadDetails: failed to get file parts', { processId, error });
    }
    throw error;
  }
}

async function timed<Details>(
  { processId }: UploadJob,
  event: string,
  metric: string,
  ask: () => Promise<Details>,
) {
  const start = Date.now();
  writeLog(`${event}: start`, { processId });
  const details = await ask();
  writeLog(`${event}: done`, { processId, metrics: { [metric]: Date.now() - start } });
  return details;
}

async function orNone<Details>(
  { processId, signal }: UploadJob,
  event: string,
  ask: () => Promise<Details>,
) {
  try {
    return await ask();
  } catch (error) {
    if (signal.aborted) throw error;
    writeLog(event, { processId, error });
    return undefined;
  }
}
