import type { EFileType } from '@/data/content/records/veskRecords';

interface MultiPartEndpoints {
  preSignEndpoint: string | null;
  completeEndpoint: string | null;
}

export interface UploadProgress {
  /** Bytes that have left; falls back when parts are sent again. */
  sent: number;
  total: number;
}

export interface UploadRequest {
  /** Local address of the file. */
  uri?: string | null;
  /** The file itself, where there is one: in browsers. */
  file?: File | null;
  /** Names the caller's process in the log. */
  processId?: string;
  /** Path of the details request under the API, or a whole address. */
  endpoint: string;
  /** With nulls the file goes up in one form. */
  multiPartEndpoints: MultiPartEndpoints;
  orgId: number;
  mediaType: EFileType;
  onProgress?: (progress: UploadProgress) => void;
  /** Something has failed on the way, and is tried again. */
  onTryAgain?: () => void;
  /** Ends the upload; it then rejects. A cancelled workflow ends it too. */
  signal?: AbortSignal;
}

export interface UploadedFile {
  /** The server's task that the file belongs to. */
  taskId: string;
  /** The object's name in the storage. */
  fileName: string;
}
