/** The screen that the video editor opens on. */
export const EVideoEditorEntryPoint = {
  CAMERA: 'camera',
  GALLERY: 'gallery',
  PIP: 'pip',
  TRIMMER: 'trimmer',
  EDITOR: 'editor',
  DRAFTS: 'drafts',
} as const;
export type EVideoEditorEntryPoint =
  (typeof EVideoEditorEntryPoint)[keyof typeof EVideoEditorEntryPoint];

export const EExportType = {
  /** The editor answers with the finished video. */
  VIDEO_SYNCHRONOUS: 'VIDEO_SYNCHRONOUS',
  /** It answers at once; `exportVideo` and `exportAudio` fetch the rest later. */
  ASYNCHRONOUS: 'ASYNCHRONOUS',
} as const;
export type EExportType = (typeof EExportType)[keyof typeof EExportType];

/** The editor's own statistics; any field may be missing. */
export interface VideoEditorAnalytics {
  export_success?: boolean;
  video_count?: number;
  sources?: { camera?: number; gallery?: number; slideshow?: number };
  video_resolutions?: string[];
  /** Seconds. */
  video_duration?: number;
  sdk_version?: string;
  ppt_effects?: Record<string, number>;
  camera_effects?: unknown[];
}

export interface VideoEditorResult {
  audioUri: string | null;
  videoUri: string | null;
  analytics: VideoEditorAnalytics | null;
}

export interface VideoEditorDraft {
  /** Its id. */
  sequenceId: string;
  /** ms since 1970. */
  modificationDate: number;
  [field: string]: unknown;
}
