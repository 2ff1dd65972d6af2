import { useMemo } from 'react';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { getVeskUploadingMediaStatus } from '@/data/content/vesks/uploadingMediaStatus';
import { useIsAvaitingIntroEnhancements } from './useIsAvaitingIntroEnhancements';

/** How far the server is with the vesk's intro, as one status. */
export function useVeskUploadingMediaStatus(vesk: VeskRecord | null | undefined) {
  const isAvaiting = useIsAvaitingIntroEnhancements(vesk?.id);
  return useMemo(() => getVeskUploadingMediaStatus(vesk, isAvaiting), [vesk, isAvaiting]);
}
