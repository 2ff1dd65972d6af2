import { createAction } from '@reduxjs/toolkit';
import type {
  IntroEnhancementRecord,
  SubtitlesLine,
  SubtitlesRecord,
  SubtitlesWithLines,
  QuestionSuggestions,
  VeskIcon,
  VeskRecord,
} from '@/data/content/records/veskRecords';
import type { ChosenEnhancements } from '@/data/content/intro/enhancementSaveSagas';
import type { Origin } from '@/data/content/saving/createOnce';
import type { InQuiz } from '@/data/content/open_playlist/inQuiz';
import type { IntroEnhancementsChanges, IntroMedia, VeskSettingsRecord } from './createVeskState';
import type { LoadedCreateVeskState } from '@/data/content/vesks/formatVeskFromServer';
import type { PickedIntro } from '@/data/content/intro/introSaveSagas';
import type { IntroMediaProcessingStatus } from './introMediaProcessingStatus';

// Name, cover, settings
export const setVeskName = createAction<string>('SET_VESK_NAME');
/** After `setVeskName`, which takes the mark away. */
export const setIsNameSuggestionApplied = createAction<boolean>('IS_NAME_SUGGESTION_APPLIED');
export const setVeskCover = createAction(
  'SET_VESK_COVER',
  (coverId: number | null, coverUrl: string | null) => ({ payload: { coverId, coverUrl } }),
);
export const setVeskCoverFromUrl = createAction<string | null>('SET_VESK_COVER_FROM_URL');
export const clearVeskCover = createAction('CLEAR_VESK_COVER');
export const setCoverKeywordSuggestion = createAction<string>('SET_COVER_KEYWORD_SUGGESTION');

// Intro and its processing
export const setVeskIntro = createAction<IntroMedia | null>('SET_VESK_INTRO');
/** Null for a video that this device doesn't have. */
export const setIntroVideoMediaUri = createAction<string | null>('SET_INTRO_VIDEO_MEDIA_URI');
export const clearVeskMedia = createAction('CLEAR_VESK_MEDIA');
/** The server has deleted the intro, and the cover with it. */
export const introDeleted = createAction('INTRO_DELETED');
/** The server has not: the intro and its cover show again as the vesk has them. */
export const introKept = createAction<LoadedCreateVeskState>('INTRO_KEPT');
/** The intro goes, or another one takes its place: what the server made of it no longer counts. */
export const clearIntroResults = createAction('CLEAR_INTRO_RESULTS');
export const setIntroMediaProcessingStatus = createAction<
  Partial<Omit<IntroMediaProcessingStatus, 'counter'>>
>('SET_INTRO_MEDIA_PROCESSING_STATUS');
/** Seconds. */
export const setVeskIntroDuration = createAction<number | null>('SET_VESK_INTRO_DURATION');
export const setIntroTask = createAction<string | null>('SET_INTRO_TASK');

// Sections saved during this edit
export const setVeskIntroEdited = createAction<boolean>('SET_VESK_INTRO_EDITED');
export const setVeskQuestionEdited = createAction<boolean>('SET_VESK_QUESTION_EDITED');
export const setVeskSummaryEdited = createAction<boolean>('SET_VESK_SUMMARY_EDITED');
export const setVeskIntroEnhancementsEdited = createAction<boolean>(
  'SET_VESK_INTRO_ENHANCEMENTS_EDITED',
);
export const resetEditedSections = createAction('RESET_EDITED_SECTIONS');

// Versions and subtitles of the intro. The misspelled types are known by these names.
export const setIntroEnhancements = createAction<{
  enhancements?: IntroEnhancementRecord[];
  subtitles?: SubtitlesRecord[];
  veskId?: number | null;
}>('SET_INTRO_ENHANCEMENTS');
export const setIntroMediaEnabled = createAction<number>('SET_INTRO_MEDIA_ENABLED');
export const setIntroSubtitles = createAction<SubtitlesRecord[]>('SET_INTRO_SUBTITLES');
export const setFetchingIntroSubtitlesLines = createAction<{ id: number; isFetching: boolean }>(
  'SET_FETCHING_INTRO_SUBTITLES_LINES',
);
export const setIntroSubtitlesLines = createAction<SubtitlesWithLines>('SET_INTRO_SUBTITLES_LINES');
export const updateIntroSubtitlesLines = createAction<SubtitlesLine[]>(
  'UPDATE_INTRO_SUBTITLES_LINES',
);
export const setIntroEnhancementsChanges = createAction<IntroEnhancementsChanges>(
  'SET_INTRO_ENHANCEMETS_CHANGES',
);

// Suggestions of the AI
export const setSummarySuggestionCards = createAction<string[]>('SET_SUMMARY_SUGGESTION_CARDS');
export const resetSummarySuggestionCards = createAction('RESET_SUMMARY_SUGGESTION_CARDS');
export const setQuestionSuggestion = createAction<QuestionSuggestions>('SET_QUESTION_SUGGESTION');
export const resetQuestionSuggestion = createAction('RESET_QUESTION_SUGGESTION');

export const clearCreateVeskState = createAction('CLEAR_CREATE_VESK_STATE');

// No screen sends these yet.
export const setVeskIcon = createAction<VeskIcon>('SET_VESK_ICON');
export const updateVeskSettings = createAction<Partial<VeskSettingsRecord>>('UPDATE_SETTINGS');
export const setQuestionTask = createAction<string | null>('SET_QUESTION_TASK');
export const applyIntroSubtitlesChanges = createAction('APPLY_INTRO_SUBTITLES_CHANGES');

// From here on the state stays as it is: these start work.

export interface SectionSave {
  /** Without it the vesk being created, which is made first when the server hasn't got it yet. */
  veskId?: number | null;
  /** Another try of what is kept: for which vesk it was. */
  begun?: { name?: string; veskNumber: number; origin: Origin };
  /** Its vesk is part of a quiz. */
  inQuiz?: InQuiz;
}
interface SectionDelete extends SectionSave {
  veskId: number;
}

/** The same as "PATCH_VESK_DATA", which the screens send. */
export const updateVeskData = createAction<{ veskId: number; body: Partial<VeskRecord> }>(
  'UPDATE_VESK_DATA',
);
export const editVeskQuestion = createAction<SectionSave & { isPrefilled?: boolean }>(
  'EDIT_VESK_QUESTION',
);
export const editVeskSummary = createAction<SectionSave>('EDIT_VESK_SUMMARY');
export const editVeskIntroMediaData = createAction<SectionSave & PickedIntro>(
  'EDIT_VESK_INTRO_MEDIA',
);
export const deleteVeskIntro = createAction<SectionDelete>('DELETE_VESK_INTRO');
export const deleteVeskQuestion = createAction<SectionDelete>('DELETE_VESK_QUESTION');
export const deleteVeskSummary = createAction<SectionDelete>('DELETE_VESK_SUMMARY');

export const fetchIntroSubtitlesLines = createAction<number>('FETCH_INTRO_SUBTITLES_LINES');
/** Another try brings along what was chosen at the first. */
export const saveIntroEnhancementsChanges = createAction<ChosenEnhancements | undefined>(
  'SAVE_INTRO_ENHANCEMETS_CHANGES',
);
export const saveIntroSubtitlesLines = createAction<{
  subtitlesId: number;
  /** Only the changed ones. */
  lines: SubtitlesLine[];
  /** What they were here before: any other text that the server has is somebody else's. */
  seen: string[];
  /** Whose subtitles they are. Without it, those of the open vesk. */
  vesk?: { id: number | null; name: string };
}>('SAVE_INTRO_SUBTITLES_LINES');
export const selectLocale = createAction<{
  taskId: string;
  locale: string;
  sourceLocale?: string | null;
  onError?: () => void;
}>('SELECT_LOCALE');

/** Taken by the intro pipeline; with `isCancel` it only stops the one that runs. */
export const editVeskIntroVideo = createAction<{
  /** Web only. */
  file?: File;
  audioUri?: string;
  videoUri?: string;
  /** Seconds and megabytes. */
  videoMeta?: { duration?: number; size?: number };
  thumbnail?: string | File;
  /** A promise while the creator is still asked. */
  withThumbnailUpdate?: boolean | Promise<boolean>;
  /** Its vesk is the intro of a quiz. */
  inQuiz?: InQuiz;
  isCancel?: boolean;
}>('EDIT_VESK_INTRO_VIDEO');
/** Taken by the processing tracker. */
export const startIntroMediaProcessing = createAction<{ taskId: string }>(
  'START_INTRO_MEDIA_PROCESSING',
);

// Steps of the intro pipeline. Nobody sends or takes them yet: the steps call each other.
export const createVeskIntroVideoVeskPrepared = createAction(
  'CREATE_VESK_INTRO_VIDEO_VESK_PREPARED',
);
export const createVeskIntroVideoAudioUploaded = createAction(
  'CREATE_VESK_INTRO_VIDEO_AUDIO_UPLOADED',
);
export const createVeskIntroVideoVideoExported = createAction(
  'CREATE_VESK_INTRO_VIDEO_VIDEO_EXPORTED',
);
