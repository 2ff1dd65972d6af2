import type { EShareMode } from '@/data/content/records/shareMode';
import type { clips } from '../media/clips';
import type { CoverName } from './covers/drawCover';
import type { VideoState } from './videoStates';

export type DemoIntro =
  | {
      clip: keyof typeof clips;
      /** "ready" unless given. */
      state?: VideoState;
      /** The subtitles come in Hebrew and French, too. */
      isTranslated?: true;
    }
  | { picture: CoverName }
  | { youtube: string; seconds: [start: number, end: number] }
  /** The lines of a presentation, one a page. */
  | { slides: string[] };

export interface DemoQuestion {
  kind: 'choice' | 'survey' | 'open';
  text: string;
  /** Right ones begin with "*". */
  answers?: string[];
}

export interface DemoVesk {
  id: number;
  subject: string;
  description?: string;
  /** Minutes since it was made. */
  age: number;
  cover?: CoverName | { address: string };
  /** Of the organization's usual creator unless given; null for nobody's. */
  owner?: number | null;
  owner_name?: string;
  intro?: DemoIntro;
  question?: DemoQuestion;
  summary?: string[];
  mode?: EShareMode;
  isPrivate?: true;
  isWithoutDiscussion?: true;
  isWithoutLogo?: true;
  counters?: { watched: number; answers: number; comments: number; participants: number };
  useCases?: string[];
  industries?: string[];
}

export const hours = (count: number) => count * 60;
export const days = (count: number) => hours(count * 24);

export const choice = (text: string, ...answers: string[]): DemoQuestion => ({
  kind: 'choice',
  text,
  answers,
});
export const survey = (text: string, ...answers: string[]): DemoQuestion => ({
  kind: 'survey',
  text,
  answers,
});
export const open = (text: string): DemoQuestion => ({ kind: 'open', text });
