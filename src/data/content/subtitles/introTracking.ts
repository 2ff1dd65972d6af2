import { put, select } from 'typed-redux-saga';
import { isIntroRun } from '@/data/content/intro/introRun';
import { setIntroMediaProcessingStatus } from '@/data/content/open_vesk/createVeskActions';
import {
  EIntroMediaProcessingStatus,
  inactiveStages,
  type IntroProcessingStages,
} from '@/data/content/open_vesk/introMediaProcessingStatus';

/** Where one run stands; shared like the options, and ahead of the store. */
export interface IntroTrackingMeta {
  veskId: number | null;
  /** ms since 1970. */
  startTs: {
    start: number;
    audio_exporting?: number | null;
    video_exporting?: number | null;
    s3_audio?: number | null;
    s3: number | null;
    processing_subtitles: number | null;
    processing_enhancements: number | null;
  };
  status: IntroProcessingStages;
  /** Off while only the sound is uploaded: the video may still bring subtitles. */
  withStatusUpdateOnSubtitlesFailure?: boolean;
  withMetricsTracking?: boolean;
  withSuggestions?: boolean;
  /** ms since 1970; set when a later upload gives the subtitles more time. */
  subtitlesProcessingTimeout?: number;
}

/** Nothing is measured yet. */
export const newTrackingOptions = (userId: number | null | undefined, veskId: number | null) => ({
  vesks_user_id: userId ?? null,
  vesk_id: veskId,
  task_id: null as string | null,
  feature: null,
  status: null,
  s3_ts: null as number | null,
  original_processing_ts: null as number | null,
  enhancements_processing_ts: null as number | null,
  subtitles_processing_ts: null as number | null,
  total_ts: null as number | null,
});

/** What one run measured; all times in ms. Pollers and uploads of a run share this record. */
export type IntroTrackingOptions = ReturnType<typeof newTrackingOptions> &
  Partial<Record<'audio_exporting_ts' | 'video_exporting_ts' | 's3_audio_ts', number | null>>;

/** A run that begins now, in these stages. */
export function newTrackingMeta(
  veskId: number | null,
  stages: Partial<IntroProcessingStages>,
): IntroTrackingMeta {
  const now = Date.now();
  return {
    veskId,
    startTs: { start: now, s3: now, processing_subtitles: now, processing_enhancements: now },
    status: { ...inactiveStages, ...stages },
  };
}

export interface IntroTrackingRun {
  processId?: string;
  initialTaskId: string;
  /** Once another intro or vesk is in front, the run is over. */
  introRun: string;
  trackingOptions: IntroTrackingOptions;
  trackingMeta: IntroTrackingMeta;
  /** Seconds and megabytes. */
  videoMeta?: { duration?: number; size?: number };
}

/** Once all three results are in, the processing as a whole has one, too. */
export function* trackIntroMediaProcessingIsFinished({
  introRun,
  trackingOptions: times,
  trackingMeta: meta,
}: IntroTrackingRun) {
  const results = [
    times.original_processing_ts,
    times.enhancements_processing_ts,
    times.subtitles_processing_ts,
  ];
  if (results.includes(null) || times.total_ts !== null) return;
  times.total_ts = Date.now() - meta.startTs.start;
  if (!(yield* select(isIntroRun(introRun)))) return;
  const { ERROR, SUCCESS } = EIntroMediaProcessingStatus;
  yield* put(setIntroMediaProcessingStatus({ all: meta.status.all === ERROR ? ERROR : SUCCESS }));
}
