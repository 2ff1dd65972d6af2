import { put, type SagaGenerator } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import { setIntroMediaProcessingStatus } from '@/data/content/open_vesk/createVeskActions';
import type { IntroProcessingStages } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { type IntroPipelineState, isCurrentRun } from './introPipelineState';

/** As it is now: records may wait for a connection while the run goes on. */
const copyOf = (run: IntroPipelineState): IntroPipelineState => ({
  ...run,
  videoMeta: { ...run.videoMeta },
  trackingOptions: { ...run.trackingOptions },
  trackingMeta: {
    ...run.trackingMeta,
    startTs: { ...run.trackingMeta.startTs },
    status: { ...run.trackingMeta.status },
  },
});

interface Details {
  data?: object;
  metrics?: Record<string, number | undefined>;
}

/** Every log record of a run tells where the run stands. */
export const report = (run: IntroPipelineState, event: string, { data, metrics }: Details = {}) =>
  put(
    log({
      event,
      processId: run.processId,
      data: { ...copyOf(run), ...data },
      ...(metrics && { metrics }),
    }),
  );

export const reportError = (run: IntroPipelineState, event: string, error: unknown) =>
  put(logError({ event, processId: run.processId, data: copyOf(run), error }));

/** Logs a failure of the step under a name of its own; the run ends with it. */
export function* step<Result>(
  run: IntroPipelineState,
  failure: string,
  work: SagaGenerator<Result>,
): SagaGenerator<Result> {
  try {
    return yield* work;
  } catch (error) {
    yield* reportError(run, failure, error);
    throw error;
  }
}

/** Moves the run on; the store shows it only while the run is in front. */
export function* setStages(
  run: IntroPipelineState,
  changes: Partial<IntroProcessingStages> = {},
): SagaGenerator<void> {
  const { status, veskId } = run.trackingMeta;
  Object.assign(status, changes);
  if (yield* isCurrentRun(run)) yield* put(setIntroMediaProcessingStatus({ ...status, veskId }));
}
