import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import type { SummaryCard } from '@/data/content/records/veskRecords';
import { isChangedOnBoth, mergeItems } from '@/data/content/saving/mergeChanges';

/** The cards with what another device has changed of them. */
export function mergeCards(
  loaded: SummaryCard[] | null | undefined,
  stored: SummaryCard[] | undefined,
  here: SummaryCard[],
): { merged: SummaryCard[]; overwritten: UnsavedPart[] } {
  if (!loaded || !stored) return { merged: here, overwritten: [] };
  const isOverwriting = here.some(card => {
    const [before, now] = [loaded, stored].map(list => list.find(({ id }) => id === card.id));
    return before && now && isChangedOnBoth(before, now, card);
  });
  return {
    merged: mergeItems(loaded, stored, here),
    overwritten: isOverwriting ? ['summary'] : [],
  };
}
