import { configSelector } from '@/core/activity/appActivitySelectors';
import type { AppActivityState } from '@/core/activity/appActivitySlice';
import {
  DEFAULT_MULTI_UPLOAD_PART_SIZE,
  DEFAULT_PARALLEL_UPLOADS,
} from '@/core/environment/environment';
import { coreHost } from '@/core/host/host';
import { inBrowser } from '@/platform/os';

const read = () =>
  configSelector(coreHost().getState() as { appActivity: AppActivityState })?.s3MultiPartUpload;

/** In bytes. The storage takes no smaller parts than the default. */
export const getPartSize = () => Math.max(read()?.partSize || 0, DEFAULT_MULTI_UPLOAD_PART_SIZE);

/** More of them fill a phone's line no better, and on a slow one each waits so long that the system gives it up. */
const MOST_ON_PHONES = 4;

/** How many parts travel at once. */
export const getParallelUploads = () => {
  const asked = read()?.parallelUploads || DEFAULT_PARALLEL_UPLOADS;
  return inBrowser ? asked : Math.min(asked, MOST_ON_PHONES);
};
