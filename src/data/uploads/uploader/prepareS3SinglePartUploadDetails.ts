import { nanoid } from 'nanoid/non-secure';
import { VesksApi } from '@/core/http/vesksApi';
import type { Attempt } from '@/core/http/withRetry';
import { retryUntilAborted } from './retryUntilAborted';
import { uploadExtension } from './uploadExtension';
import type { UploadRequest } from './uploadRecords';
import { withoutSigned, writeLog } from '@/data/uploads/uploadLog';

export interface S3SinglePartUploadDetails {
  /** Takes the form. */
  url: string;
  /** Precede the file, in this order. */
  fields: Record<string, string> & { key: string };
  task_id: string;
}

type Asked = Pick<
  UploadRequest,
  'file' | 'uri' | 'processId' | 'orgId' | 'endpoint' | 'signal' | 'onTryAgain'
>;

/** A place in the storage for one file, and the task that will process it. */
export function prepareS3SinglePartUploadDetails(
  {
    processId,
    orgId,
    endpoint,
    signal = new AbortController().signal,
    onTryAgain,
    ...source
  }: Asked,
  maxAttempts?: number,
) {
  const extension = uploadExtension(source);
  const newName = () => `${nanoid(10)}.${extension}`;
  const ask = async ({ attempt }: Attempt) => {
    const body = {
      filename: newName(),
      name: newName(),
      description: nanoid(10),
      organization: orgId,
    };
    writeLog('prepareS3SinglePartUploadDetails: request', {
      processId,
      data: { attempt, endpoint, ...body },
    });
    const { data } = await VesksApi.post<S3SinglePartUploadDetails>(endpoint, body, { signal });
    writeLog('prepareS3SinglePartUploadDetails: result', {
      processId,
      data: { attempt, endpoint, ...withoutSigned(data) },
    });
    return { fileName: body.filename, extension, s3UploadDetails: data };
  };
  return retryUntilAborted({ signal, onTryAgain }, ask, maxAttempts);
}
