/** A piece of a file. Its bytes are read when they are asked for, and never kept. */
export type FileSlice = Pick<Blob, 'size' | 'arrayBuffer'>;

/** A file of the device, looked at but not read; a browser's `Blob` is one too. */
export interface LocalFile {
  readonly size: number;
  readonly type: string;
  /** From `start` up to, but not including, `end`. */
  slice(start: number, end: number): FileSlice;
}
