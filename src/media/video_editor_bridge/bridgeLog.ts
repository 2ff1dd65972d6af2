import { log, logError } from '@/app/core/activity/appActivitySlice';
import { coreHost } from '@/app/core/host/host';

export const writeLog = (event: string, fields: object = {}) =>
  coreHost().dispatch(log({ event, ...fields }));

export const writeError = (event: string, error: unknown) =>
  coreHost().dispatch(logError({ event, error }));
