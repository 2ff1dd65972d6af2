import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import {
  sectionOf,
  EEnhanceType,
  EUploadStatus,
  type SubtitlesRecord,
  ESectionType,
  type VeskRecord,
} from '@/data/content/records/veskRecords';

const { INACTIVE, PROCESSING, PARTIAL_SUCCESS, SUCCESS, ERROR, NOT_APPLICABLE } =
  EIntroMediaProcessingStatus;

type Status = EIntroMediaProcessingStatus | null;

const stageStatuses: Record<string, EIntroMediaProcessingStatus> = {
  [EUploadStatus.in_progress]: PROCESSING,
  [EUploadStatus.done]: SUCCESS,
  [EUploadStatus.failed]: ERROR,
  [EUploadStatus.not_applicable]: NOT_APPLICABLE,
};

export const getIntroProcessingStatusByUploadStatus = (uploadStatus?: string | null): Status =>
  uploadStatus && Object.hasOwn(stageStatuses, uploadStatus) ? stageStatuses[uploadStatus] : null;

interface StageStatuses {
  originalUploadStatus?: Status;
  enhancementsUploadStatus?: Status;
  subtitlesUploadStatus?: Status;
  summarySuggestionStatus?: Status;
  questionSuggestionStatus?: Status;
  veskNameSuggestionStatus?: Status;
  coverSuggestionStatus?: Status;
  /** The creator still waits to see the enhancements. */
  isAwaitingIntroEnhancements?: boolean;
}

/** One status for the whole intro. */
function getUploadingMediaStatus({
  originalUploadStatus: original,
  enhancementsUploadStatus: enhancements,
  subtitlesUploadStatus: subtitles,
  isAwaitingIntroEnhancements = false,
  ...suggestions
}: StageStatuses): EIntroMediaProcessingStatus {
  const results = [original, enhancements, subtitles];
  const all = [...results, ...Object.values(suggestions)];
  const hasFailed = (status?: Status) => status === NOT_APPLICABLE || status === ERROR;

  if (original === ERROR) return ERROR;
  if (results.includes(SUCCESS) && all.includes(PROCESSING)) return PARTIAL_SUCCESS;
  if (results.includes(PROCESSING)) return PROCESSING;
  if (original !== SUCCESS) return INACTIVE;
  const isEnhanced = enhancements === SUCCESS || subtitles === SUCCESS;
  if (isEnhanced && isAwaitingIntroEnhancements) return SUCCESS;
  return hasFailed(enhancements) && hasFailed(subtitles) ? NOT_APPLICABLE : INACTIVE;
}

const pickTrack = (tracks: SubtitlesRecord[] = []) =>
  tracks.find(({ enabled }) => enabled) ??
  tracks.find(({ upload_status }) => upload_status === EUploadStatus.done) ??
  tracks[0];

export function getVeskUploadingMediaStatus(
  vesk: Partial<VeskRecord> | null | undefined,
  isAwaitingIntroEnhancements = false,
): EIntroMediaProcessingStatus {
  const intro = sectionOf(vesk, ESectionType.INTRO);
  const version = (type: EEnhanceType) =>
    vesk?.extend?.enhancements?.find(({ enhance_type }) => enhance_type === type);
  const original = version(EEnhanceType.original);
  const enhanced = version(EEnhanceType.speech_enhancement);
  if (!intro?.task_id || !original || !enhanced) return INACTIVE;
  const subtitlesStatus = pickTrack(vesk?.extend?.subtitles)?.upload_status;
  return getUploadingMediaStatus({
    originalUploadStatus: getIntroProcessingStatusByUploadStatus(original.upload_status),
    enhancementsUploadStatus: getIntroProcessingStatusByUploadStatus(enhanced.upload_status),
    subtitlesUploadStatus: getIntroProcessingStatusByUploadStatus(
      subtitlesStatus ?? EUploadStatus.in_progress,
    ),
    isAwaitingIntroEnhancements,
  });
}
