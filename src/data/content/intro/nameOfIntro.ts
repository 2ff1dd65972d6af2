import { sectionOf, ESectionType, type VeskRecord } from '@/data/content/records/veskRecords';

/** Tells one intro of a vesk from the next; '' while there is none. */
export function nameOfIntro(vesk: Partial<VeskRecord> | null) {
  const intro = sectionOf(vesk, ESectionType.INTRO);
  return String(intro?.task_id ?? intro?.media?.id ?? '');
}
