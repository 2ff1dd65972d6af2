import { useIsFocused } from '@react-navigation/native';
import { useMemo } from 'react';
import { useToken } from '@/core/http/vesksApi';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { getVeskShareId } from '@/data/content/vesks/veskIds';
import { getPreviewAddress } from '../preview_stack/pageAddresses';

/**
 * The address of a vesk as learners see it. None behind other screens, so that nothing plays there; coming
 * back loads the page afresh.
 */
export function useVeskPage(vesk: VeskRecord) {
  const isFocused = useIsFocused();
  const { token } = useToken();
  const shareId = getVeskShareId(vesk);
  return useMemo(
    () => (isFocused ? getPreviewAddress('vesks', shareId, token) : undefined),
    [isFocused, shareId, token],
  );
}
