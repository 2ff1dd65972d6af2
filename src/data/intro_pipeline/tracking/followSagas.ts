import { spawn, type SagaGenerator } from 'typed-redux-saga';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import type { IntroTrackingRun } from '@/data/content/subtitles/introTracking';
import {
  SUBTITLES_PROCESSING_TIMEOUT,
  trackIntroMediaProcessingSubtitles,
} from '@/data/content/subtitles/trackIntroMediaProcessingSubtitles';
import { type IntroPipelineState, isCurrentRun } from '../pipeline/introPipelineState';
import { report, setStages } from '../pipeline/runRecords';
import { applySuggestions } from '../suggestions/applySuggestions';
import { trackIntroMediaProcessingEnhancements } from './trackIntroMediaProcessingEnhancements';

const { PROCESSING, SUCCESS, ERROR, NOT_APPLICABLE } = EIntroMediaProcessingStatus;

/** The pollers outlive the run: they end by themselves once another vesk or intro is in front. */
const trackingOf = (run: IntroPipelineState): IntroTrackingRun => ({
  processId: run.processId,
  initialTaskId: run.taskId ?? '',
  introRun: run.introRun,
  trackingOptions: run.trackingOptions,
  trackingMeta: run.trackingMeta,
  videoMeta: run.videoMeta,
});

function* startSubtitles(run: IntroPipelineState) {
  const tracking = trackingOf(run);
  const suggest = () => applySuggestions(tracking);
  run.startedSubtitlesPolling = true;
  yield* spawn(trackIntroMediaProcessingSubtitles, { ...tracking, applySuggestions: suggest });
}

/** The server has the sound: it begins with the subtitles. */
export function* followSound(run: IntroPipelineState): SagaGenerator<void> {
  if (!(yield* isCurrentRun(run))) return;
  const { trackingMeta: meta } = run;
  meta.startTs.processing_subtitles = Date.now();
  // What can't be heard in it may still be heard in the video.
  meta.withStatusUpdateOnSubtitlesFailure = false;
  yield* setStages(run, { subtitles: PROCESSING });
  yield* startSubtitles(run);
}

/** The server has the video: it makes both versions of it, and subtitles where the sound gave none. */
export function* followVideo(run: IntroPipelineState): SagaGenerator<void> {
  if (!(yield* isCurrentRun(run))) return;
  const { trackingMeta: meta, trackingOptions: times } = run;
  const now = Date.now();
  const { subtitles } = meta.status;
  meta.withStatusUpdateOnSubtitlesFailure = true;
  const isSoundHeard =
    run.startedSubtitlesPolling && subtitles !== ERROR && subtitles !== NOT_APPLICABLE;
  if (isSoundHeard) {
    meta.subtitlesProcessingTimeout = now + SUBTITLES_PROCESSING_TIMEOUT;
  } else {
    meta.startTs.processing_subtitles = now;
    times.subtitles_processing_ts = null;
    times.total_ts = null;
  }
  meta.startTs.processing_enhancements = now;
  yield* setStages(run, {
    all: PROCESSING,
    s3: SUCCESS,
    original: PROCESSING,
    enhancements: PROCESSING,
    ...(!isSoundHeard && { subtitles: PROCESSING }),
  });
  yield* report(
    run,
    `uploadFileSaga: ${isSoundHeard ? 'extending' : 'starting'} subtitles polling`,
  );
  if (!isSoundHeard) yield* startSubtitles(run);
  yield* spawn(trackIntroMediaProcessingEnhancements, trackingOf(run));
}

/** The vesk was opened anew, which has ended the poller that was at work. */
export function* followAgain(run: IntroPipelineState): SagaGenerator<void> {
  const isUnheard = run.trackingOptions.subtitles_processing_ts === null;
  if (run.startedSubtitlesPolling && isUnheard) yield* startSubtitles(run);
}
