import type { IntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';

/** What the AI makes of an intro video, in the order in which it is told. */
export const EImproves = {
  soundQuality: 'soundQuality',
  backgroundNoise: 'backgroundNoise',
  subtitles: 'subtitles',
  questions: 'questions',
  summary: 'summary',
  veskName: 'veskName',
  veskCover: 'veskCover',
} as const;
export type EImproves = (typeof EImproves)[keyof typeof EImproves];

export const allImproves = Object.values(EImproves);
/** Question and summary are behind the creator. */
export const lateImproves = allImproves.filter(
  improve => improve !== EImproves.questions && improve !== EImproves.summary,
);

const stages = {
  soundQuality: 'enhancements',
  backgroundNoise: 'enhancements',
  subtitles: 'subtitles',
  questions: 'questionSuggestion',
  summary: 'summarySuggestion',
  veskName: 'veskNameSuggestion',
  veskCover: 'coverSuggestion',
} as const satisfies Record<EImproves, keyof IntroMediaProcessingStatus>;

/** What is done, and what is still being made; all others came to nothing. */
export function groupImproves(improves: readonly EImproves[], status: IntroMediaProcessingStatus) {
  const isAhead = status.all === 'PROCESSING' && status.enhancements === 'INACTIVE';
  return {
    done: improves.filter(improve => status[stages[improve]] === 'SUCCESS'),
    processing: improves.filter(
      improve =>
        status[stages[improve]] === 'PROCESSING' || (isAhead && stages[improve] === 'enhancements'),
    ),
  };
}
