import type { TextKey } from '@/core/texts/textKey';

/** The remote configuration, a file that changes without a release. */
export interface AppConfig {
  featureFlags?: Record<string, boolean | FeatureFlagRule>;
  /** ms; absent or 0: the connection's speed is never measured. */
  slowConnectionThreshold?: number;
  recaptchaSiteKeys?: Record<string, string>;
  recaptchaSiteKeysStaging?: Record<string, string>;
  intercom?: {
    eventsWhitelist?: string[];
    howToShareContent?: string;
    lockedCommunicationHubArticleId?: string;
    restrictedDataArticleId?: string;
  };
  exploreVesks?: { playlistId?: number | string };
  video?: { exploreVesks?: string };
  introVideo?: { mediaURI: string };
  introVideoDesktop?: { mediaURI: string };
  mobileStatsIntroVideo?: string;
  s3MultiPartUpload?: { partSize?: number; parallelUploads?: number };
}

/** Turns a flag on for whoever matches one of the lists. */
export interface FeatureFlagRule {
  orgIds?: number[];
  userIds?: number[];
  emailPatterns?: string[];
}

export const EAction = { template: 'template', video: 'video' } as const;
export type EAction = (typeof EAction)[keyof typeof EAction];

export interface HelperItem {
  label: TextKey;
  image: string;
  data: { action: EAction; videoUrl: string; veskId?: number };
}

export interface HelpersConfig {
  isActive: boolean;
  title: TextKey;
  sections: Array<{ id: string; title: TextKey; items: HelperItem[] }>;
}

export interface ContentLocale {
  locale: string;
}

/** Null: never chosen. */
export interface UserOrgPreferences {
  skip_create_vesk_flow_overview_screen: boolean | null;
  skip_create_playlist_flow_overview_screen: boolean | null;
  skip_edit_media_overview_modal: boolean | null;
}

export interface UserIPInfo {
  location?: { country?: { alpha2?: string; calling_codes?: string[] } };
}

export const EAppState = {
  active: 'active',
  background: 'background',
  inactive: 'inactive',
  /** Reported by the app itself, once a start. */
  launch: 'launch',
} as const;
export type EAppState = (typeof EAppState)[keyof typeof EAppState];

export const EAppFlow = {
  VESK_CREATION: 'VESK_CREATION',
  VESK_EDITION: 'VESK_EDITION',
  QUIZ_CREATION: 'QUIZ_CREATION',
  QUIZ_EDITION: 'QUIZ_EDITION',
} as const;
export type EAppFlow = (typeof EAppFlow)[keyof typeof EAppFlow];

/** The creation or edit flow in front; writers merge partial records. */
export interface CurrentFlow {
  flow?: EAppFlow;
  hasIntroVideo?: boolean;
  videoUploadedToS3?: boolean;
  veskId?: number | null;
  /** In the timeline editor. */
  timelineVideoId?: string | null;
}

/** The query of a link or the data of a push message: outside text, to be checked by its reader. */
export interface ExternalAction {
  action?: string;
  msg_type?: string;
  [name: string]: unknown;
}

export interface TrackedEvent {
  event: string;
  props?: Record<string, unknown>;
}

export interface LogRecord {
  event: string;
  data?: unknown;
  processId?: string;
  metrics?: Record<string, unknown>;
  error?: unknown;
  [field: string]: unknown;
}
