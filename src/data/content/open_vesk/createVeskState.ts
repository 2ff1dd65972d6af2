import type {
  EFileType,
  IntroEnhancementRecord,
  MediaRecord,
  SubtitlesRecord,
  SubtitlesWithLines,
  QuestionSuggestion,
  VeskIcon,
  VeskPart,
  VeskRecord,
} from '@/data/content/records/veskRecords';
import {
  getInitialProcessingStatus,
  type IntroMediaProcessingStatus,
} from './introMediaProcessingStatus';

/** A recorded or chosen video that is still on its way to the server. */
interface LocalIntroVideo {
  isVideoPathLocal: true;
  file_type: typeof EFileType.VIDEO;
  media_url: string;
}

export type IntroMedia = MediaRecord | LocalIntroVideo;

/** Of a vesk whose creator has chosen nothing. */
export const firstSettings = {
  is_private: false,
  discussion_enabled: true,
  skip_able: true,
} satisfies Partial<VeskRecord>;
export type VeskSettingsRecord = Pick<VeskRecord, keyof typeof firstSettings>;

/** Those that the record has. */
export const pickSettings = (vesk: Partial<VeskRecord>): Partial<VeskSettingsRecord> =>
  Object.fromEntries(
    Object.entries(vesk).filter(([key, value]) => key in firstSettings && value != null),
  );

type EditedSections = Record<VeskPart | 'introEnhancements', boolean>;

/** Choices on the enhancements screen that wait for its save; {} when there are none. */
export interface IntroEnhancementsChanges {
  subtitlesEnabledState?: { locale: string | null; enabled: boolean };
  /** The version of the intro to play. */
  mediaId?: number;
}

export interface QuestionSuggestionState {
  open?: QuestionSuggestion;
  multiChoice?: QuestionSuggestion;
  survey?: QuestionSuggestion;
}

/** The working copy of the vesk being created or edited; never sent as a whole. */
export interface CreateVeskState {
  veskName: string;
  /** The name shown came from the AI. */
  isNameSuggestion: boolean;
  introMedia: IntroMedia | null;
  introMediaProcessingStatus: IntroMediaProcessingStatus;
  /** Id of the uploaded cover. */
  cover: number | null;
  cover_url: string | null;
  /** The cover that is shown. */
  linked_cover_url: string | null;
  coverKeywordSuggestion: string | null;
  /** No screen shows these two yet. */
  veskIcon: VeskIcon | null;
  description: string;
  veskSettings: VeskSettingsRecord;
  /** Filled from a vesk that the server has. */
  isEditMode: boolean;
  /** Saved during the current edit. */
  editedSections: EditedSections;
  /** The server's task that processes the intro. */
  taskId: string | null;
  /** Questions have no videos yet. */
  questionTaskId: string | null;
  introEnhancements: IntroEnhancementRecord[] | null;
  introSubtitles: SubtitlesRecord[] | null;
  fetchingIntroSubtitlesLines: Record<number, true>;
  /** Of one subtitles track; without `lines` while only its switch was changed. */
  introSubtitlesLines: Partial<SubtitlesWithLines> | null;
  introEnhancementsChanges: IntroEnhancementsChanges;
  summarySuggestionCards: string[] | null;
  questionSuggestion: QuestionSuggestionState | null;
  /** Seconds. */
  introMediaDuration?: number | null;
}

export const getInitialCreateVeskState = (counter = 1): CreateVeskState => ({
  veskName: '',
  isNameSuggestion: false,
  introMedia: null,
  introMediaProcessingStatus: getInitialProcessingStatus(counter),
  cover: null,
  cover_url: null,
  linked_cover_url: '',
  coverKeywordSuggestion: null,
  veskIcon: null,
  description: '',
  veskSettings: firstSettings,
  isEditMode: false,
  editedSections: { intro: false, summary: false, question: false, introEnhancements: false },
  taskId: null,
  questionTaskId: null,
  introEnhancements: null,
  introSubtitles: null,
  fetchingIntroSubtitlesLines: {},
  introSubtitlesLines: null,
  introEnhancementsChanges: {},
  summarySuggestionCards: null,
  questionSuggestion: null,
});
