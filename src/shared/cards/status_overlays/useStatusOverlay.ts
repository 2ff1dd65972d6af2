import type { VeskRecord } from '@/data/content/records/veskRecords';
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
  const overlay = getStatusOverlay({
    uploadingMediaStatus,
    isVeskOwner,
    isDraft: isDraft || Boolean(vesk?.no_sections),
    displayStatuses,
  });
  return { overlay, uploadingMediaStatus, isVeskOwner, isDraft };
}
