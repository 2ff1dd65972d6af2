import type { FileSlice } from './localFile';

export interface SendOptions {
  signal: AbortSignal;
  /** Bytes that have left so far. */
  onSent: (bytes: number) => void;
}

/** Puts a piece of a file to a whole address, without any header of the app. */
export type PutSlice = (
  url: string,
  slice: FileSlice,
  options: SendOptions,
) => Promise<{ status: number; etag: string | null }>;
