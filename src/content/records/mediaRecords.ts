export const EFileType = {
  IMAGE: 'image',
  VIDEO: 'video',
  AUDIO: 'audio',
  YOUTUBE: 'youtube',
  GOOGLE_SLIDES: 'google_slides',
} as const;
export type EFileType = (typeof EFileType)[keyof typeof EFileType];

/** The two versions that the server makes of every uploaded intro video. */
export const EEnhanceType = {
  original: 'original',
  speech_enhancement: 'speech_enhancement',
} as const;
export type EEnhanceType = (typeof EEnhanceType)[keyof typeof EEnhanceType];

export const EUploadStatus = {
  not_applicable: 'not_applicable',
  in_progress: 'in_progress',
  failed: 'failed',
  done: 'done',
} as const;
export type EUploadStatus = (typeof EUploadStatus)[keyof typeof EUploadStatus];

export interface MediaRecord {
  id: number;
  file_type: EFileType;
  image_url: string | null;
  /** Videos: the reference for their playable links. Everything else: an address. */
  media_url: string | null;
  s3_video_url: string | null;
  width: number | null;
  height: number | null;
  /** Seconds from the start of the clip. */
  video_start_at: number | null;
  video_ends_at: number | null;
  is_cc_enabled: boolean;
  // Google Slides only, from here on.
  original_embed?: string;
  embed_version?: string;
  delayms?: number;
  start?: boolean;
  loop?: boolean;
}

export interface IntroEnhancementRecord {
  id: number;
  task_id: string;
  file_type: EFileType;
  enhance_type: EEnhanceType;
  upload_status: EUploadStatus;
  /** The version in use; at most one of a task. */
  enabled: boolean;
  approved: boolean;
  /** Both are null until the version is done. */
  media_url: string | null;
  s3_video_url: string | null;
}

export interface SubtitlesRecord {
  id: number;
  /** Null until the spoken language is known. */
  locale: string | null;
  upload_status: EUploadStatus;
  /** The track that learners see; at most one of a task. */
  enabled: boolean;
  s3_url: string | null;
}

export interface SubtitlesLine {
  num: number;
  line: string;
  /** "00:00:01.000 --> 00:00:03.500" */
  time_line: string;
}

export interface SubtitlesWithLines extends SubtitlesRecord {
  lines: SubtitlesLine[];
}
