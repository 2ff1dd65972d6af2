interface Download {
  /** `file` then fails. */
  cancel(): void;
  /** Fails for every answer but a success. `type` is the media type, or an empty text. */
  file: Promise<{ address: string; type: string }>;
}

/** Loads a file straight to the device, into a folder of its cache. */
export type DownloadFile = (url: string, folder: string) => Download;
