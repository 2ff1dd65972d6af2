import {
  EIntroMediaProcessingStatus,
  type IntroMediaProcessingStatus,
} from '@/data/content/open_vesk/introMediaProcessingStatus';

const { INACTIVE, PROCESSING, SUCCESS, ERROR, NOT_APPLICABLE } = EIntroMediaProcessingStatus;

/** What a waiting screen has to say. */
export const EExpectation = {
  processing: 'Processing',
  success: 'Success',
  /** Nothing was said in the video, or nothing that could be understood. */
  notApplicable: 'AI Not Applicable',
  /** There is no video on the server, or none that it can read. */
  failed: 'Failed',
} as const;
export type EExpectation = (typeof EExpectation)[keyof typeof EExpectation];

const isRunning = (stage: EIntroMediaProcessingStatus) =>
  stage === INACTIVE || stage === PROCESSING;
const hasFailed = ({ s3, original }: IntroMediaProcessingStatus) =>
  s3 === ERROR || original === ERROR;

/** Ahead of the question step: its suggestions are worth the wait. */
export function getFirstExpectation(status: IntroMediaProcessingStatus): EExpectation {
  const { subtitles, summarySuggestion, questionSuggestion } = status;
  if (hasFailed(status)) return EExpectation.failed;
  const isSuggesting = summarySuggestion === PROCESSING || questionSuggestion === PROCESSING;
  if (isRunning(subtitles) || isSuggesting) return EExpectation.processing;
  const isNothingHeard = subtitles === NOT_APPLICABLE || subtitles === ERROR;
  return isNothingHeard ? EExpectation.notApplicable : EExpectation.success;
}

/** Ahead of the enhancements screen: one thing to look at is enough. */
export function getSecondExpectation(status: IntroMediaProcessingStatus): EExpectation {
  const { subtitles, enhancements } = status;
  if (hasFailed(status)) return EExpectation.failed;
  if (subtitles === SUCCESS || enhancements === SUCCESS) return EExpectation.success;
  const isWaiting = isRunning(subtitles) || isRunning(enhancements);
  return isWaiting ? EExpectation.processing : EExpectation.notApplicable;
}
