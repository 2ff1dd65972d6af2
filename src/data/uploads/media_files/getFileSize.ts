import { openLocalFile } from '@/platform/files/openLocalFile';

/** In bytes, of a local address or a browser's file. Fails when it can't be read. */
export const getFileSize = async (file: string | Blob) =>
  typeof file === 'string' ? (await openLocalFile(file)).size : file.size;
