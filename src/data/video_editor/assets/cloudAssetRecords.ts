export type CloudAssetFileType = 'image' | 'video' | 'audio' | 'gif';

/** Where a file lies in the object storage. */
export interface CloudAssetStorage {
  type: 's3';
  url: string;
  bucket: string;
  /** The same as `taskId`. */
  key: string;
  taskId: string;
}

/** One side of a video's frame, in pixels. */
export type ResizeTarget =
  { width: number; height?: undefined } | { height: number; width?: undefined };

/** Null where it couldn't be read from the file. */
export interface CloudAssetFileMeta {
  width: number | null;
  height: number | null;
  /** Seconds; films and sounds only. */
  duration: number | null;
  mimeType: string | null;
}

/** A media file that timeline videos use. */
export interface CloudAsset {
  id: string;
  fileType: CloudAssetFileType;
  fileMeta: CloudAssetFileMeta;
  storage: CloudAssetStorage;
  /** Smaller copies that the server made, by the side that was asked for. */
  storageByResolution?: { resolution: ResizeTarget; storage: CloudAssetStorage }[];
  previewImageUrl?: string;
  orgId: number;
  creatorId: number;
  originalSrc: 'local' | 'd-id' | 'pexels' | 'giphy';
  /** The source's own record: of a local file its name, size in bytes and type. */
  originalData: unknown;
}
