import type { EShareMode } from './shareMode';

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

/** Of a picture or film of which nothing is known yet. */
export const blankMedia = {
  image_url: null,
  media_url: null,
  s3_video_url: null,
  width: null,
  height: null,
  video_start_at: null,
  video_ends_at: null,
  is_cc_enabled: false,
};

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

export const EQuestionType = {
  OPEN_ENDED: 'open ended',
  MULTI_CHOICE: 'multiple choices',
  SURVEY: 'survey',
} as const;
export type EQuestionType = (typeof EQuestionType)[keyof typeof EQuestionType];

const answering: Record<EQuestionType, { hasChoices: boolean; hasRightAnswer: boolean }> = {
  [EQuestionType.OPEN_ENDED]: { hasChoices: false, hasRightAnswer: false },
  [EQuestionType.MULTI_CHOICE]: { hasChoices: true, hasRightAnswer: true },
  [EQuestionType.SURVEY]: { hasChoices: true, hasRightAnswer: false },
};
/** Learners choose among answers; else they write their own. */
export const hasChoices = (type: EQuestionType) => answering[type].hasChoices;
/** One of the answers is right. */
export const hasRightAnswer = (type: EQuestionType) => answering[type].hasRightAnswer;

export const ESectionType = {
  INTRO: 'intro',
  QUESTION: 'question',
  SUMMARY: 'summary',
  /** Vesks made for a quiz carry one such section, without meaning. */
  CONTENT: 'content',
} as const;
export type ESectionType = (typeof ESectionType)[keyof typeof ESectionType];

/** What a vesk consists of, as learners meet it. */
export const veskParts = [ESectionType.INTRO, ESectionType.QUESTION, ESectionType.SUMMARY] as const;
export type VeskPart = (typeof veskParts)[number];

export interface AnswerChoice {
  /** Negative until the server has stored the answer. */
  id: number;
  text: string;
  is_correct: boolean;
  /** From 1; null while unsorted. */
  order: number | null;
}

export interface QuestionRecord {
  /** Absent until saved. */
  id?: number;
  type: EQuestionType;
  text: string;
  choices: AnswerChoice[];
  is_multi_choice: boolean;
  correct_choice_id: number | null;
}

export const ESummaryCardFont = {
  CLASSIC: 'classic',
  TYPEWRITER: 'typewriter',
  HANDWRITING: 'handwriting',
} as const;
export type ESummaryCardFont = (typeof ESummaryCardFont)[keyof typeof ESummaryCardFont];

export interface SummaryCard {
  /** Negative until the server has stored the card, and then left out when it is sent. */
  id?: number;
  text: string;
  font: ESummaryCardFont;
  align: 'center' | 'left' | 'right';
  size: string;
  /** "#rrggbb" */
  color: string;
  background: null;
  /** From 0; null while unsorted. */
  order: number | null;
}

export interface VeskSection {
  type: ESectionType;
  media: MediaRecord | null;
  /** The server's task that processes the section's uploaded video. */
  task_id: string | null;
  /** None or one. */
  questions: QuestionRecord[];
  summary_cards: SummaryCard[];
  content?: { content: string };
}

export interface VeskExtend {
  enhancements: IntroEnhancementRecord[];
  subtitles: SubtitlesRecord[];
}

/** What the server made of the spoken intro. */
interface VeskSuggestions {
  name?: string;
  cover_keyword?: string;
}

export interface Branding {
  /** A path under the static-files host, or "". */
  logo_url: string;
}

export interface VeskRecord {
  id: number;
  subject: string;
  description: string;
  organization: number;
  owner: number | null;
  owner_name: string;
  created_at: string;
  /** Id of the uploaded cover; its address is `cover_url`. */
  cover: number | null;
  cover_url: string | null;
  /** The cover that is shown, uploaded or from elsewhere. */
  linked_cover_url: string | null;
  icon: number | null;
  icon_url: string;
  is_private: boolean;
  discussion_enabled: boolean;
  skip_able: boolean;
  sharing_mode: EShareMode;
  no_sections: boolean;
  /** At most one of each type. */
  vesk_sections: VeskSection[];
  watched: number;
  answers: number;
  comments: number;
  participants: number;
  branding: Branding;
  /** The share id: links and preview pages carry it in place of `id`. */
  vesk_preview: number;
  suggestions?: VeskSuggestions;
  /** Of the intro's current task; only when asked for. */
  extend?: VeskExtend;
}

export interface VeskIcon {
  id: number;
  image: string;
  name: string;
}

/** Three kinds of AI question; none for a silent video. */
export interface QuestionSuggestions {
  open?: QuestionSuggestion;
  mcq?: QuestionSuggestion;
  survey?: QuestionSuggestion;
}

export interface QuestionSuggestion {
  question: string;
  answers?: { text: string; is_correct: boolean }[];
}

export const sectionOf = (
  vesk: Partial<Pick<VeskRecord, 'vesk_sections'>> | null | undefined,
  type: ESectionType,
) => vesk?.vesk_sections?.find(section => section.type === type);
