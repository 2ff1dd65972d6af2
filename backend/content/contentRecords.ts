import type {
  PlaylistRecord,
  QuizSettingsRecord,
  VeskShare,
} from '@/data/content/records/playlistRecords';
import type {
  IntroEnhancementRecord,
  MediaRecord,
  SubtitlesWithLines,
  VeskRecord,
} from '@/data/content/records/veskRecords';

/**
 * A vesk as it is kept. Counters hold what was counted outside the rows of learners; the intro of
 * an uploaded video has its task only, the media follow from it.
 */
export interface StoredVesk extends Omit<VeskRecord, 'extend' | 'suggestions' | 'no_sections'> {
  /** Part of a quiz or of a ready-made playlist: in no list of its own. */
  isHidden?: boolean;
  /** The creator has been told by mail that it is ready. */
  isNoticeSent?: boolean;
  use_case_tags?: string[];
  industry_tags?: string[];
}

export type StoredShare = Pick<VeskShare, 'id' | 'vesk' | 'order' | 'playlist_section'>;

export type StoredQuizSettings = Omit<QuizSettingsRecord, 'background' | 'background_url'> & {
  /** Id of an uploaded image. */
  background: number | null;
};

export interface StoredPlaylist extends Omit<
  PlaylistRecord,
  'vesk_shares' | 'organization_logo' | 'creator' | 'success_rate'
> {
  /** Null once the account is gone. */
  creator: number | null;
  created_at: string;
  vesk_shares: StoredShare[];
  /** Quizzes only. */
  settings?: StoredQuizSettings;
  /** Who has opened it, and whether they have finished it. */
  learners?: Record<string, boolean>;
  /** Those of them who have answered something. */
  answered?: string[];
  isNoticeSent?: boolean;
}

/** Pictures, clips, presentations, and the versions that a task makes of a video. */
export type StoredMedia = MediaRecord &
  /** The user who uploaded it. */
  { sender?: number } & Partial<
    Pick<
      IntroEnhancementRecord,
      'task_id' | 'enhance_type' | 'upload_status' | 'enabled' | 'approved'
    >
  >;

export type StoredSubtitles = SubtitlesWithLines & { task_id: string };
