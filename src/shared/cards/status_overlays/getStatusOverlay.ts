import type { TextKey } from '@/core/texts/textKey';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';

const { PROCESSING, PARTIAL_SUCCESS, SUCCESS, ERROR } = EIntroMediaProcessingStatus;

/** What a card can say about its vesk. */
export const EStatusOverlay = {
  UPLOADING: 'UPLOADING',
  PROCESSING,
  PARTIAL_SUCCESS,
  SUCCESS,
  ERROR,
  LOST: 'LOST',
  DRAFT: 'DRAFT',
} as const;
export type EStatusOverlay = (typeof EStatusOverlay)[keyof typeof EStatusOverlay];

/** Why learners would see no video. */
export const videoFailures: { [Overlay in EStatusOverlay]?: TextKey } = {
  ERROR: 'mediaStatusOverlays.somethingWentWrong',
  LOST: 'tellYourStory.videoLost',
};

interface Situation {
  /** This device is taking a video to it. */
  isUploading: boolean;
  uploadingMediaStatus: EIntroMediaProcessingStatus;
  isVeskOwner: boolean;
  /** The video never reached the server. */
  isLost: boolean;
  /** Not finished, on this device or by having no section. */
  isDraft: boolean;
  /** Absent: all. */
  displayStatuses?: readonly EStatusOverlay[];
}

/** The server's work comes before the draft; what the AI made concerns the owner alone. */
export function getStatusOverlay({
  isUploading,
  uploadingMediaStatus: status,
  isVeskOwner,
  isLost,
  isDraft,
  displayStatuses,
}: Situation): EStatusOverlay | null {
  const isOwn = status === PARTIAL_SUCCESS || status === SUCCESS;
  const fitting: (EStatusOverlay | false)[] = [
    isUploading && EStatusOverlay.UPLOADING,
    (status === PROCESSING || status === ERROR || (isOwn && isVeskOwner)) && status,
    isLost && EStatusOverlay.LOST,
    isDraft && EStatusOverlay.DRAFT,
  ];
  return (
    fitting.find(overlay => overlay && (!displayStatuses || displayStatuses.includes(overlay))) ||
    null
  );
}
