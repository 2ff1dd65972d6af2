import type { EShareMode } from './shareMode';
import type { Branding } from './veskRecords';

export const EPlaylistSection = { INTRO: 'intro', BODY: 'body' } as const;
export type EPlaylistSection = (typeof EPlaylistSection)[keyof typeof EPlaylistSection];

/** A vesk's place in a playlist. */
export interface VeskShare {
  id: number;
  vesk: number;
  /** From 1. */
  order: number;
  /** A quiz has one "intro" and one "body" for each question; playlists have "body" only. */
  playlist_section: EPlaylistSection;
  subject: string;
  cover_url: string | null;
  linked_cover_url: string | null;
  branding: Branding;
  no_sections: boolean;
  vesk_use_case_tags: string[];
  vesk_industry_tags: string[];
}

/** A playlist or, with `is_quiz`, a quiz. */
export interface PlaylistRecord {
  id: number;
  subject: string;
  description: string | null;
  organization: number;
  creator: number;
  creator_name: string;
  /** A whole address, or "". */
  organization_logo: string;
  cover: number | null;
  cover_url: string | null;
  /** The cover that is shown. */
  linked_cover_url: string | null;
  is_quiz: boolean;
  is_public: boolean;
  is_linear: boolean;
  sharing_mode: EShareMode;
  vesk_shares: VeskShare[];
  watched: number;
  participants: number;
  comments: number;
  /** Percent of right answers; null before the first answer. */
  success_rate: number | null;
}

export interface QuizSettingsRecord {
  correct_answer_indication: boolean;
  show_report: boolean;
  /** "#rrggbb" or "". */
  background_color: string;
  question_color: string;
  /** Id of the uploaded picture; a fresh local upload keeps it as decimal text. */
  background: number | string | null;
  background_url: string;
}
