/** A place in the object storage that was given away. */
export interface StoredUpload {
  /** Of the object. */
  key: string;
  /** Of an asset: its key. */
  task: string;
  creator: number;
  /** The sound that goes ahead of a video, the video itself, or media of the timeline editor. */
  kind: 'video' | 'audio' | 'asset';
  /** Proves that the form was made here. */
  signature: string;
  /** Parts only. */
  uploadId?: string;
  /** By part number, from 1. */
  parts: Record<number, StoredPart>;
  partCount: number;
  isStored: boolean;
}

export interface StoredPart {
  /** Quoted; the client sends it back as it is. */
  etag: string;
  /** Bytes. */
  size: number;
}
