import type { CreateVeskState } from '@/data/content/open_vesk/createVeskState';
import { EEnhanceType, EUploadStatus } from '@/data/content/records/veskRecords';

/** The AI has made something of the intro that the creator can look at. */
export const getHasEnhancementsEdit = ({
  introEnhancements,
  introSubtitles,
}: Pick<CreateVeskState, 'introEnhancements' | 'introSubtitles'>): boolean =>
  [
    ...(introSubtitles ?? []),
    ...(introEnhancements ?? []).filter(
      ({ enhance_type }) => enhance_type === EEnhanceType.speech_enhancement,
    ),
  ].some(({ upload_status }) => upload_status === EUploadStatus.done);
