import { useEffect } from 'react';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { lookForLostVideos, useIsVideoLost } from '@/data/intro_pipeline/uploads/lostUploads';
import { useScreenFocus } from '@/platform/lifecycle/useScreenFocus';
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
  const isInFront = useScreenFocus();
  useEffect(() => {
    if (isInFront) lookForLostVideos();
  }, [isInFront]);
  const overlay = getStatusOverlay({
    uploadingMediaStatus,
    isVeskOwner,
    isLost,
    isDraft: isDraft || Boolean(vesk?.no_sections),
    displayStatuses,
  });
  return { overlay, uploadingMediaStatus, isVeskOwner, isDraft };
}
