import type { FileSlice } from './localFile';

interface Options {
  signal: AbortSignal;
  /** Bytes of the slice that have left so far. */
  onSent: (bytes: number) => void;
}

/** Puts a piece of a file to a whole address, without any header of the app. */
export type PutSlice = (
  url: string,
  slice: FileSlice,
  options: Options,
) => Promise<{ status: number; etag: string | null }>;
