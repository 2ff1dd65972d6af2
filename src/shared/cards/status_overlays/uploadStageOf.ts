import type { UploadShare } from '@/data/intro_pipeline/uploads/uploadShares';

/** Names one of "aiExpectations.stages". */
export function uploadStageOf(share: UploadShare | undefined) {
  if (share?.isTryingAgain) return 'tryingAgain';
  return share?.percent == null ? 'preparing' : 'uploading';
}
