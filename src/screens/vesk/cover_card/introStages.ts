import { introMediaProcessingStatusSelector } from '@/data/content/open_vesk/createVeskSelectors';
import {
  EIntroMediaProcessingStatus,
  type IntroProcessingStages,
} from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { RootState } from '@/root/store/rootReducer';

const stageSelector = (stage: keyof IntroProcessingStages) => (state: RootState) =>
  introMediaProcessingStatusSelector(state)[stage] === EIntroMediaProcessingStatus.PROCESSING;

/** The video is on its way to the server. */
export const isUploadingSelector = stageSelector('s3');
/** The server makes the video playable: until then nobody can watch the vesk. */
export const isOriginalProcessingSelector = stageSelector('original');
