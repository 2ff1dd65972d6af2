import isEqual from 'fast-deep-equal';
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import {
  setIntroEnhancements,
  setIntroMediaProcessingStatus,
} from '@/data/content/open_vesk/createVeskActions';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import {
  EEnhanceType,
  EUploadStatus,
  type IntroEnhancementRecord,
} from '@/data/content/records/veskRecords';
import {
  type IntroTrackingRun,
  trackIntroMediaProcessingIsFinished,
} from '@/data/content/subtitles/introTracking';
import { isStale, pollEachSecond, reportTracking } from '@/data/content/subtitles/pollEachSecond';
import { getIntroProcessingStatusByUploadStatus } from '@/data/content/vesks/uploadingMediaStatus';
import { getIntroMediaEnhancementsByTaskId } from '@/data/content/vesks/veskApi';
import { durations } from '../pipeline/durations';

const NAME = 'trackIntroMediaProcessingEnhancements';
const { PROCESSING, SUCCESS, ERROR } = EIntroMediaProcessingStatus;

interface Version {
  type: EEnhanceType;
  stage: 'original' | 'enhancements';
  time: 'original_processing_ts' | 'enhancements_processing_ts';
  metric: string;
  /** ms from the upload on. */
  limit: number;
}

const original: Version = {
  type: EEnhanceType.original,
  stage: 'original',
  time: 'original_processing_ts',
  metric: 'originalVideoProcessing',
  limit: 120_000,
};
const enhanced: Version = {
  type: EEnhanceType.speech_enhancement,
  stage: 'enhancements',
  time: 'enhancements_processing_ts',
  metric: 'enhancedVideoProcessing',
  limit: 300_000,
};

/** As they were last put into the store. */
type Stored = Map<EEnhanceType, IntroEnhancementRecord>;

/** Asks each second how far the two versions of the video are, until both have a result. */
export function* trackIntroMediaProcessingEnhancements(run: IntroTrackingRun): SagaGenerator<void> {
  yield* reportTracking(run, NAME);
  const stored: Stored = new Map();
  yield* pollEachSecond(run, NAME, () => poll(run, stored));
}

const isOver = ({ trackingOptions: times }: IntroTrackingRun) =>
  times[original.time] !== null && times[enhanced.time] !== null;

/** One cycle; answers whether it was the last. */
function* poll(run: IntroTrackingRun, stored: Stored): SagaGenerator<boolean> {
  if (yield* isStale(run, NAME, 1)) return true;
  const { data: records } = yield* call(getIntroMediaEnhancementsByTaskId, run.initialTaskId);
  if (yield* isStale(run, NAME, 2)) return true;

  for (const version of [original, enhanced]) {
    const record = records.find(({ enhance_type }) => enhance_type === version.type);
    if (record && !isEqual(record, stored.get(version.type))) {
      stored.set(version.type, record);
      const { veskId } = run.trackingMeta;
      yield* put(setIntroEnhancements({ enhancements: [record], veskId }));
    }
    // Without the original there is nothing to enhance.
    if (!isOver(run)) yield* follow(run, version, record);
  }
  yield* trackIntroMediaProcessingIsFinished(run);
  if (isOver(run)) yield* reportTracking(run, `${NAME}: finished polling`);
  return isOver(run);
}

function* follow(run: IntroTrackingRun, version: Version, record?: IntroEnhancementRecord) {
  const { trackingMeta: meta, trackingOptions: times } = run;
  const { stage, time, metric, limit } = version;
  const uploadStatus = record?.upload_status ?? EUploadStatus.in_progress;
  const status = getIntroProcessingStatusByUploadStatus(uploadStatus) ?? PROCESSING;
  const ms = Date.now() - (meta.startTs.processing_enhancements ?? meta.startTs.start);

  if (status !== meta.status[stage]) {
    const currentStatus = meta.status[stage];
    const metrics = {
      ...(status === SUCCESS && durations(metric, ms, run.videoMeta)),
      ...(status === ERROR && { [`${metric}Error`]: 1 }),
    };
    const details = { currentStatus, newStatus: status, record };
    yield* reportTracking(run, `${NAME}: ${stage} status updated`, details, metrics);
    yield* end(run, version, status, ms);
  } else if (times[time] === null && ms > limit) {
    yield* reportTracking(run, `${NAME}: ${stage} timeout`, undefined, { [`${metric}Timeout`]: 1 });
    yield* end(run, version, ERROR, ms);
    if (version === original) yield* end(run, enhanced, ERROR, ms);
  }
}

function* end(
  run: IntroTrackingRun,
  { stage, time }: Version,
  status: EIntroMediaProcessingStatus,
  ms: number,
) {
  const { trackingMeta: meta, trackingOptions: times } = run;
  meta.status[stage] = status;
  times[time] = ms;
  yield* put(setIntroMediaProcessingStatus({ [stage]: status, veskId: meta.veskId }));
  if (status !== ERROR) return;
  meta.status.all = ERROR;
  if (stage !== original.stage) return;
  meta.status.enhancements = ERROR;
  times[enhanced.time] = ms;
}
