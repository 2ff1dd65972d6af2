import type { VeskRecord } from '@/data/content/records/veskRecords';
import { lookForLostVideos, useIsVideoLost } from '@/data/intro_pipeline/uploads/lostUploads';
import { useVeskUploadShare } from '@/data/intro_pipeline/uploads/uploadShares';
import { useFrontEffect } from '@/platform/lifecycle/useScreenFocus';
import { useIsItemOwner } from '@/data/content/vesks/useUserCanEdit';
import { useIsDraft } from '../vesk_status/useIsDraft';
import { useVeskUploadingMediaStatus } from '../vesk_status/useVeskUploadingMediaStatus';
import { getStatusOverlay, type EStatusOverlay } from './getStatusOverlay';

/** Where a vesk stands, and what its card says about it. */
export function useStatusOverlay(
  vesk: VeskRecord | null | undefined,
  displayStatuses?: readonly EStatusOverlay[],
) {
  const uploadingMediaStatus = useVeskUploadingMediaStatus(vesk);
  const isVeskOwner = useIsItemOwner(vesk);
  const isDraft = useIsDraft(vesk?.id);
  const isLost = useIsVideoLost(vesk);
  const upload = useVeskUploadShare(vesk?.id);
  useFrontEffect(lookForLostVideos);
  const overlay = getStatusOverlay({
    isUploading: upload !== undefined,
    uploadingMediaStatus,
    isVeskOwner,
    isLost,
    isDraft: isDraft || Boolean(vesk?.no_sections),
    displayStatuses,
  });
  return { overlay, upload, uploadingMediaStatus, isVeskOwner, isDraft };
}
