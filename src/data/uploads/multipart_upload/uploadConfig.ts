import { configSelector } from '@/core/activity/appActivitySelectors';
import {
  DEFAULT_MULTI_UPLOAD_PART_SIZE,
  DEFAULT_PARALLEL_UPLOADS,
} from '@/core/environment/environment';
import { coreHost } from '@/core/host/host';
import { inBrowser, IS_IOS } from '@/platform/os';

const read = () => configSelector(coreHost().getState())?.s3MultiPartUpload;

/** More of them fill a phone's line no better, and on a slow one each waits so long that the system gives it up. */
const MOST_ON_PHONES = 4;

/** How many parts travel at once. */
export const getParallelUploads = () => {
  const asked = read()?.parallelUploads || DEFAULT_PARALLEL_UPLOADS;
  return inBrowser ? asked : Math.min(asked, MOST_ON_PHONES);
};

/**
 * In bytes. The storage takes no smaller parts than the default. An iPhone that lies locked sends on what has
 * begun, and hardly lets the app begin more: there all parts travel at once.
 */
export const getPartSize = (fileSize: number) =>
  Math.max(
    read()?.partSize || 0,
    DEFAULT_MULTI_UPLOAD_PART_SIZE,
    IS_IOS && !inBrowser ? Math.ceil(fileSize / getParallelUploads()) : 0,
  );
