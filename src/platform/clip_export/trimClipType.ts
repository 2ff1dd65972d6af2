interface Options {
  /** From 0 to 1. */
  onProgress: (part: number) => void;
  signal: AbortSignal;
  /** Address of a sound that lies under the whole part, as far as it reaches. */
  music?: string;
}

/** Writes a part of a video into a file of its own, and gives its address. Times in seconds. */
export type TrimClip = (
  address: string,
  start: number,
  end: number,
  options: Options,
) => Promise<string>;
