import type { IntroEnhancementRecord } from '@/data/content/records/veskRecords';

/** The new versions first, then the stored ones of other kinds. */
export const mergeEnhancements = (
  stored: IntroEnhancementRecord[] | null | undefined,
  given: IntroEnhancementRecord[] = [],
): IntroEnhancementRecord[] => [
  ...given,
  ...(stored ?? []).filter(old => !given.some(now => now.enhance_type === old.enhance_type)),
];
