import { sectionOf, ESectionType, type VeskPart } from '@/data/content/records/veskRecords';
import type { SelectedVesk } from '@/data/content/vesks/veskSlice';

/** There is nothing in this part of the vesk for learners. */
export function isSectionEmpty(vesk: SelectedVesk | null, type: VeskPart): boolean {
  const section = sectionOf(vesk, type);
  if (!section) return true;
  switch (type) {
    case ESectionType.INTRO:
      // A video has its task first, and its media once that is done.
      return !section.task_id && !section.media;
    case ESectionType.QUESTION:
      return !section.questions?.length;
    case ESectionType.SUMMARY:
      return !section.summary_cards?.length;
  }
}
