import { introMediaProcessingStatusSelector } from '@/content/create_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/content/create_vesk/introMediaProcessingStatus';

/** The pipeline or the server still works on the intro's video. */
export const isIntroProcessingSelector = (
  state: Parameters<typeof introMediaProcessingStatusSelector>[0],
) => introMediaProcessingStatusSelector(state).all === EIntroMediaProcessingStatus.PROCESSING;
