import type { LocalFile } from '@/platform/files/localFile';
import type { UploadRequest } from './uploadRecords';

/** What the steps of one upload share. */
export interface UploadJob extends Omit<UploadRequest, 'signal' | 'onProgress'> {
  signal: AbortSignal;
  /** In bytes, once the file is open; one size for the whole job, or the parts would not fit their addresses. */
  partSize: number;
  /** Opens the file once, however often and by whomever it is asked for. */
  openFile: () => Promise<LocalFile>;
  /** Of the file in bytes, once it is known. */
  fileSize?: number;
  onSent: (bytes: number) => void;
}
