import { sectionOf, ESectionType, type VeskRecord } from '@/data/content/records/veskRecords';

type Vesk = Partial<Pick<VeskRecord, 'vesk_sections'>> | null | undefined;

/** Something that can be viewed; also a video that is still on its way. */
export function hasIntro(vesk: Vesk) {
  const intro = sectionOf(vesk, ESectionType.INTRO);
  return Boolean(intro?.task_id || intro?.media);
}

export const hasQuestion = (vesk: Vesk) =>
  Boolean(sectionOf(vesk, ESectionType.QUESTION)?.questions?.length);
