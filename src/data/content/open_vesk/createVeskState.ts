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
import { getInitialProcessingStatus } from './introMediaProcessingStatus';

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

const noSections: Record<VeskPart | 'introEnhancements', boolean> = {
  intro: false,
  summary: false,
  question: false,
  introEnhancements: false,
};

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
export const getInitialCreateVeskState = (counter = 1) => ({
  veskName: '',
  /** The name shown came from the AI. */
  isNameSuggestion: false,
  introMedia: null as IntroMedia | null,
  introMediaProcessingStatus: getInitialProcessingStatus(counter),
  /** Id of the uploaded cover. */
  cover: null as number | null,
  cover_url: null as string | null,
  /** The cover that is shown. */
  linked_cover_url: '' as string | null,
  coverKeywordSuggestion: null as string | null,
  /** No screen shows these two yet. */
  veskIcon: null as VeskIcon | null,
  description: '',
  veskSettings: firstSettings as VeskSettingsRecord,
  /** Filled from a vesk that the server has. */
  isEditMode: false,
  /** Saved during the current edit. */
  editedSections: noSections,
  /** The server's task that processes the intro. */
  taskId: null as string | null,
  /** Questions have no videos yet. */
  questionTaskId: null as string | null,
  introEnhancements: null as IntroEnhancementRecord[] | null,
  introSubtitles: null as SubtitlesRecord[] | null,
  fetchingIntroSubtitlesLines: {} as Record<number, true>,
  /** Of one subtitles track; without `lines` while only its switch was changed. */
  introSubtitlesLines: null as Partial<SubtitlesWithLines> | null,
  introEnhancementsChanges: {} as IntroEnhancementsChanges,
  summarySuggestionCards: null as string[] | null,
  questionSuggestion: null as QuestionSuggestionState | null,
  /** Seconds. */
  introMediaDuration: undefined as number | null | undefined,
});

export type CreateVeskState = ReturnType<typeof getInitialCreateVeskState>;
