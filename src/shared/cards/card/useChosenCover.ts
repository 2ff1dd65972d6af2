import { useSelector } from 'react-redux';
import type { VeskRecord } from '@/data/content/records/veskRecords';
import { changesSelector } from '@/data/content/saving/keptSaves';
import type { Changes } from '@/data/content/saving/recordChanges';

/** The cover that was chosen last, until the server has it. */
export function useChosenCover(kind: 'vesk' | 'playlist', id?: number | null) {
  const save = useSelector(changesSelector(kind, id));
  const { picture, linked_cover_url }: Changes<VeskRecord> = save?.typed ?? {};
  return { chosen: linked_cover_url, isSaving: Boolean(picture && !save?.failure) };
}
