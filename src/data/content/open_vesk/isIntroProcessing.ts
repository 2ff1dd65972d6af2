import { introMediaProcessingStatusSelector } from './createVeskSelectors';
import { EIntroMediaProcessingStatus } from './introMediaProcessingStatus';

/** The pipeline or the server still works on the intro's video. */
export const isIntroProcessingSelector = (
  state: Parameters<typeof introMediaProcessingStatusSelector>[0],
) => introMediaProcessingStatusSelector(state).all === EIntroMediaProcessingStatus.PROCESSING;
