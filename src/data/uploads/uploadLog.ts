import { log, logError } from '@/core/activity/appActivitySlice';
import { coreHost } from '@/core/host/host';

export const writeLog = (event: string, details?: object) =>
  coreHost().dispatch(log({ event, ...details }));

export const writeError = (event: string, details: object) =>
  coreHost().dispatch(logError({ event, ...details }));

/** ms for each MiB, while the size is known. */
export const perMb = (ms: number, bytes: number | undefined) =>
  bytes ? ms / (bytes / 1024 ** 2) : undefined;

/** Whoever knows these could write into the storage. */
const SIGNED = new Set(['url', 'urls', 'fields']);

/** What may be told of the server's details. */
export const withoutSigned = (reply: object) =>
  Object.fromEntries(Object.entries(reply).filter(([name]) => !SIGNED.has(name)));
