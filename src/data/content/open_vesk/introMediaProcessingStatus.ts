/** Progress of the intro's processing, of one stage or as a whole. */
export const EIntroMediaProcessingStatus = {
  /** Not started, or skipped. */
  INACTIVE: 'INACTIVE',
  PROCESSING: 'PROCESSING',
  /** Some results are in while others still run. */
  PARTIAL_SUCCESS: 'PARTIAL_SUCCESS',
  SUCCESS: 'SUCCESS',
  ERROR: 'ERROR',
  /** Nothing to apply, such as an empty suggestion. */
  NOT_APPLICABLE: 'NOT_APPLICABLE',
} as const;
export type EIntroMediaProcessingStatus =
  (typeof EIntroMediaProcessingStatus)[keyof typeof EIntroMediaProcessingStatus];

const { INACTIVE } = EIntroMediaProcessingStatus;

/** The stages of a video's processing, none of them started. */
export const inactiveStages = {
  all: INACTIVE as EIntroMediaProcessingStatus,
  audioExport: INACTIVE as EIntroMediaProcessingStatus,
  videoExport: INACTIVE as EIntroMediaProcessingStatus,
  /** The upload of the video. */
  s3: INACTIVE as EIntroMediaProcessingStatus,
  original: INACTIVE as EIntroMediaProcessingStatus,
  enhancements: INACTIVE as EIntroMediaProcessingStatus,
  subtitles: INACTIVE as EIntroMediaProcessingStatus,
  summarySuggestion: INACTIVE as EIntroMediaProcessingStatus,
  questionSuggestion: INACTIVE as EIntroMediaProcessingStatus,
  veskNameSuggestion: INACTIVE as EIntroMediaProcessingStatus,
  coverSuggestion: INACTIVE as EIntroMediaProcessingStatus,
};

export type IntroProcessingStages = typeof inactiveStages;

export interface IntroMediaProcessingStatus extends IntroProcessingStages {
  /** Counts the intros: a run whose intro was replaced finds another number here. */
  counter: number;
  veskId: number | null;
  // ERROR when media of these kinds could not be attached.
  youtube: EIntroMediaProcessingStatus;
  image: EIntroMediaProcessingStatus;
}

export const getInitialProcessingStatus = (counter = 1): IntroMediaProcessingStatus => ({
  counter,
  veskId: null,
  ...inactiveStages,
  youtube: INACTIVE,
  image: INACTIVE,
});
