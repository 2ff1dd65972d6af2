import { put, select, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { getCurrentRoutes } from '@/core/navigation/currentRoutes';
import { setIntroMediaProcessingStatus } from '@/data/content/open_vesk/createVeskActions';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { isIntroRun } from '@/data/content/intro/introRun';
import type { IntroTrackingRun } from '@/data/content/subtitles/introTracking';
import { reportTracking } from '@/data/content/subtitles/pollEachSecond';

export type SuggestionStage =
  'veskNameSuggestion' | 'coverSuggestion' | 'summarySuggestion' | 'questionSuggestion';

/** The creator has gone on to another vesk or intro: what was suggested for this one is dropped. */
export function* isLeft(run: IntroTrackingRun): SagaGenerator<boolean> {
  return !(yield* select(isIntroRun(run.introRun)));
}

export const isOnScreen = (route: string) => getCurrentRoutes().at(-1) === route;

/** The last word on one suggestion. */
export function* endStage(
  run: IntroTrackingRun,
  stage: SuggestionStage,
  status: EIntroMediaProcessingStatus,
  record: { event: string; data?: object; metrics?: object },
): SagaGenerator<void> {
  run.trackingMeta.status[stage] = status;
  if (!(yield* isLeft(run))) yield* put(setIntroMediaProcessingStatus({ [stage]: status }));
  yield* reportTracking(run, record.event, record.data, record.metrics);
}

/** No failure of a suggestion disturbs the creator. */
export function* failStage(
  run: IntroTrackingRun,
  stage: SuggestionStage,
  event: string,
  error: unknown,
): SagaGenerator<void> {
  yield* put(logError({ event: `${event}: error`, processId: run.processId, error }));
  const { ERROR } = EIntroMediaProcessingStatus;
  yield* endStage(run, stage, ERROR, { event: `${event}: no suggestion` });
}
