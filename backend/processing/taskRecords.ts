import type { EUploadStatus } from '@/data/content/records/veskRecords';
import type { ProcessingPlan, Suggestions } from './processingPlan';

export interface StoredFile {
  address: string;
  /** All null when the file could not be read. */
  width: number | null;
  height: number | null;
  /** Seconds. */
  duration: number | null;
}

/** What will have happened to a record at a certain time. */
export interface TaskStep {
  /** ms since 1970. */
  at: number;
  kind: 'media' | 'subtitles';
  id: number;
  status: EUploadStatus;
  translation?: Translation;
}

export interface Translation {
  locale: string;
  /** The subtitles that are translated. */
  source: number;
}

/** What the server makes of an uploaded video: two versions, subtitles, suggestions. */
export interface StoredTask {
  id: string;
  organization: number;
  creator: number;
  video: StoredFile | null;
  /** Address of the video with clearer speech, once it is made. */
  clearSpeech?: string;
  /** Sound that came ahead of its video. */
  audio: StoredFile | null;
  /** As it was asked for when the first file came. */
  plan: ProcessingPlan | null;
  /** Still to come. */
  steps: TaskStep[];
  /** Which of the known texts is "heard". */
  transcript: number;
  /** There from the moment that the subtitles are done. */
  suggestions: Suggestions | null;
}
