import { configSelector } from '@/core/activity/appActivitySelectors';
import type { AppActivityState } from '@/core/activity/appActivitySlice';
import {
  DEFAULT_MULTI_UPLOAD_PART_SIZE,
  DEFAULT_PARALLEL_UPLOADS,
} from '@/core/environment/environment';
import { coreHost } from '@/core/host/host';

const read = () =>
  configSelector(coreHost().getState() as { appActivity: AppActivityState })?.s3MultiPartUpload;

/** In bytes. The storage takes no smaller parts than the default. */
export const getPartSize = () => Math.max(read()?.partSize || 0, DEFAULT_MULTI_UPLOAD_PART_SIZE);

/** How many parts travel at once. */
export const getParallelUploads = () => read()?.parallelUploads || DEFAULT_PARALLEL_UPLOADS;
