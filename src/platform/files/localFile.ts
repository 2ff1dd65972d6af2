/** A piece of a file. Its bytes are read when they are asked for, and never kept. */
export interface FileSlice extends Pick<Blob, 'size' | 'arrayBuffer'> {
  /** From `start` up to, but not including, `end`. */
  slice(start: number, end: number): FileSlice;
}

/** A file of the device, looked at but not read; a browser's `Blob` is one too. */
export interface LocalFile extends Pick<FileSlice, 'size' | 'slice'> {
  readonly type: string;
}
