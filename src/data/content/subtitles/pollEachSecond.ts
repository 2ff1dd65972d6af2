import { call, delay, put, select, type SagaGenerator } from 'typed-redux-saga';
import { isIntroRun } from '@/data/content/intro/introRun';
import { log, logError } from '@/core/activity/appActivitySlice';
import { getErrorMessage } from '@/core/errors/describeError';
import { type IntroTrackingRun } from './introTracking';

const POLL_PAUSE_MS = 1000;

export function* reportTracking(
  { processId, trackingMeta }: IntroTrackingRun,
  event: string,
  data?: object,
  metrics?: object,
) {
  yield* put(
    log({
      event,
      processId,
      ...(data && { data }),
      ...(metrics && trackingMeta.withMetricsTracking && { metrics: { ...metrics } }),
    }),
  );
}

/** The run is over: another intro is in front. */
export function* isStale(run: IntroTrackingRun, name: string, check: number) {
  const isNew = !(yield* select(isIntroRun(run.introRun)));
  if (isNew) yield* reportTracking(run, `${name}: introMediaProcessIsNew ${check}`);
  return isNew;
}

/** Asks again until a cycle answers that it was the last. A lost connection ends nothing. */
export function* pollEachSecond(
  run: IntroTrackingRun,
  name: string,
  cycle: () => SagaGenerator<boolean>,
): SagaGenerator<void> {
  let lastFailure = '';
  while (true) {
    try {
      if (yield* call(cycle)) return;
      lastFailure = '';
    } catch (error) {
      // Offline it fails each second: once is enough to tell.
      const failure = getErrorMessage(error);
      if (failure !== lastFailure) {
        yield* put(logError({ event: `${name}: error`, processId: run.processId, error }));
      }
      lastFailure = failure;
    }
    yield* delay(POLL_PAUSE_MS);
  }
}
