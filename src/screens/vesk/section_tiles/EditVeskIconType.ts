import { ESectionType, type VeskPart } from '@/data/content/records/veskRecords';

/** The tiles of the edit hub. */
export const EditVeskIconType = {
  INTRO: ESectionType.INTRO,
  QUESTION: ESectionType.QUESTION,
  SUMMARY: ESectionType.SUMMARY,
  /** Subtitles and clear speech: no section of its own. */
  INTRO_ENHANCEMENTS: 'intro_enhancements',
} as const satisfies Record<Uppercase<VeskPart | 'intro_enhancements'>, string>;
export type EditVeskIconType = (typeof EditVeskIconType)[keyof typeof EditVeskIconType];
