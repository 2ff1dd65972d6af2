import { openLocalFile } from '@/platform/files/openLocalFile';
import { retryUntilAborted } from './retryUntilAborted';
import { writeLog } from './uploadLog';

/** The file at a local address, to be read in pieces: a film would not fit into memory. */
export const getBlobFromLocalFile = (uri: string, signal: AbortSignal) =>
  retryUntilAborted(signal, async ({ attempt }) => {
    const data = { attempt, uri };
    writeLog('getBlobFromLocalFile: start', { data });
    const file = await openLocalFile(uri);
    writeLog('getBlobFromLocalFile: done', { data: { ...data, fileSize: file.size } });
    return file;
  });
