/** A place in the object storage that was given away. */
export interface StoredUpload {
  /** Of the object. */
  key: string;
  task: string;
  /** The sound that goes ahead of a video, or the video itself. */
  kind: 'video' | 'audio';
  /** Proves that the form was made here. */
  signature: string;
  /** Parts only. */
  uploadId?: string;
  /** Quoted MD5 by part number. */
  etags: Record<number, string>;
  partCount: number;
  isStored: boolean;
}
