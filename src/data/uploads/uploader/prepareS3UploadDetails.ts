import { getIsFeatureEnabledForCurrentState, EFeatureFlag } from '@/core/flags/featureFlags';
import { splitIntoChunks } from '@/data/uploads/multipart_upload/fileParts';
import { prepareS3MultiUploadDetails } from '@/data/uploads/multipart_upload/prepareS3MultiUploadDetails';
import type { MultiPartUpload } from '@/data/uploads/multipart_upload/uploadMultiPartToS3WithDetails';
import { prepareS3SinglePartUploadDetails } from './prepareS3SinglePartUploadDetails';
import type { UploadJob } from './uploadJob';
import { writeLog } from './uploadLog';
import type { SingleUploadDetails } from './uploadSinglePartToS3WithDetails';

export interface PreparedDetails {
  singleUploadDetails?: SingleUploadDetails;
  multiUploadDetails?: MultiPartUpload;
}

/** Asks for both roads at once: in parts, and in one form. Either is enough. */
export async function prepareS3UploadDetails(job: UploadJob): Promise<PreparedDetails> {
  const [singleUploadDetails, multiUploadDetails] = await Promise.all([
    orNone(job, 'prepareS3UploadDetails: single - failed to get upload details', () =>
      prepareS3SinglePartUploadDetails(job),
    ),
    orNone(job, 'prepareS3UploadDetails: multi - failed to get upload details', () =>
      getMultiUploadDetails(job),
    ),
  ]);
  if (singleUploadDetails || multiUploadDetails) {
    return { singleUploadDetails, multiUploadDetails };
  }
  throw new Error('prepareS3UploadDetails: failed to get upload details');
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
  const [file, details] = await Promise.all([
    job.openFile(),
    prepareS3MultiUploadDetails(job, preSignEndpoint),
  ]);
  return { ...details, completeEndpoint, fileParts: splitIntoChunks(file, job.partSize) };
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
