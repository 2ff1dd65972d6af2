/*
 * Sends log entries and errors as actions through the core host, which is looked up at each call.
 */
import { log, logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';

export const writeLog = (event: string, fields: object = {}) =>
  coreHost().dispatch(log({ event, ...fields }));

export const writeError = (event: string, error: unknown) =>
  coreHost().dispatch(logError({ event, error }));
