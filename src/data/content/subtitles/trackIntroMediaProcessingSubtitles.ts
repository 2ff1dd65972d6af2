import isEqual from 'fast-deep-equal';
import { call, put, select, spawn, type SagaGenerator } from 'typed-redux-saga';
import { log, logError } from '@/core/activity/appActivitySlice';
import { getCurrentRoutes } from '@/core/navigation/currentRoutes';
import { Routes } from '@/core/routes/Routes';
import {
  setIntroEnhancements,
  setIntroMediaProcessingStatus,
  setIntroSubtitles,
} from '@/data/content/open_vesk/createVeskActions';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { EUploadStatus, type SubtitlesRecord } from '@/data/content/records/veskRecords';
import { getIntroProcessingStatusByUploadStatus } from '@/data/content/vesks/uploadingMediaStatus';
import { indexVesks } from '@/data/content/vesks/veskActions';
import {
  defineSubtitlesLocale,
  getIntroMediaSubtitlesByTaskId,
} from '@/data/content/vesks/veskApi';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { isIntroRun } from '@/data/content/intro/introRun';
import { trackIntroMediaProcessingIsFinished, type IntroTrackingRun } from './introTracking';
import { isStale, pollEachSecond, reportTracking } from './pollEachSecond';

const { INACTIVE, PROCESSING, SUCCESS, ERROR, NOT_APPLICABLE } = EIntroMediaProcessingStatus;

const NAME = 'trackIntroMediaProcessingSubtitles';
export const SUBTITLES_PROCESSING_TIMEOUT = 60_000;

const suggestions = (status: EIntroMediaProcessingStatus) => ({
  summarySuggestion: status,
  questionSuggestion: status,
  veskNameSuggestion: status,
  coverSuggestion: status,
});

export interface SubtitlesRun extends IntroTrackingRun {
  /** Follows the subtitles of this language, which the creator has ordered. */
  targetLocale?: string;
  /** No subtitles in time, or none at all in the language that was ordered. */
  onError?: () => void;
  /** Starts the suggestions that the AI makes of the subtitles. */
  applySuggestions?: () => SagaGenerator<unknown>;
}

/** Asks each second how far the subtitles are, until they have a result or the run is over. */
export function* trackIntroMediaProcessingSubtitles(run: SubtitlesRun): SagaGenerator<void> {
  const { trackingOptions, trackingMeta, onError, applySuggestions: _, ...data } = run;
  yield* report(run, '', {
    ...data,
    onError: Boolean(onError),
    trackingOptions: { ...trackingOptions },
    trackingMeta: { ...trackingMeta, status: { ...trackingMeta.status } },
  });
  const memory: Memory = { stored: null };
  yield* pollEachSecond(run, NAME, () => poll(run, memory));
}

interface Memory {
  /** The list as it was last put into the store. */
  stored: SubtitlesRecord[] | null;
}

/** One cycle; answers whether it was the last. */
function* poll(run: SubtitlesRun, memory: Memory): SagaGenerator<boolean> {
  const { initialTaskId, trackingOptions: times, trackingMeta: meta, targetLocale } = run;
  if (yield* isStale(run, NAME, 1)) return true;
  const { data: tracks } = yield* call(getIntroMediaSubtitlesByTaskId, initialTaskId);
  if (yield* isStale(run, NAME, 2)) return true;

  const track = targetLocale ? tracks.find(({ locale }) => locale === targetLocale) : tracks[0];
  const uploadStatus = track?.upload_status ?? EUploadStatus.in_progress;
  const status = getIntroProcessingStatusByUploadStatus(uploadStatus) ?? PROCESSING;
  const hasFailed = status === ERROR || status === NOT_APPLICABLE;
  const isReported =
    !targetLocale && (Boolean(meta.withStatusUpdateOnSubtitlesFailure) || !hasFailed);

  if (status !== meta.status.subtitles) yield* changeStatus(run, status, isReported);
  if (targetLocale && hasFailed) run.onError?.();
  if (times.subtitles_processing_ts === null && isLate(run)) yield* timeOut(run);
  if (!isEqual(tracks, memory.stored)) {
    yield* report(run, ': update subtitles', { prevSubtitles: memory.stored, data: tracks });
    yield* put(setIntroSubtitles(tracks));
    // The card of the vesk shows them, too.
    yield* put(setIntroEnhancements({ subtitles: tracks, veskId: meta.veskId }));
    memory.stored = tracks;
  }
  if (isReported) yield* trackIntroMediaProcessingIsFinished(run);

  if (meta.status.subtitles === ERROR) {
    yield* report(run, ': quit - error status');
    return true;
  }
  if (times.subtitles_processing_ts === null) return false;
  yield* finish(run, status, track);
  return true;
}

function* changeStatus(
  run: SubtitlesRun,
  status: EIntroMediaProcessingStatus,
  isReported: boolean,
) {
  const { trackingOptions: times, trackingMeta: meta, targetLocale } = run;
  const currentStatus = meta.status.subtitles;
  const ms = Date.now() - (meta.startTs.processing_subtitles ?? meta.startTs.start);
  meta.status.subtitles = status;
  times.subtitles_processing_ts = ms;
  const { size, duration } = run.videoMeta ?? {};
  const metrics = {
    [SUCCESS]: {
      subtitlesProcessingMs: ms,
      ...(size && { subtitlesProcessingMsPerMb: ms / size }),
      ...(duration && { subtitlesProcessingMsPerSec: ms / duration }),
    },
    [ERROR]: { subtitlesProcessingError: 1 },
  }[status as string];
  const details = {
    currentStatus,
    newStatus: status,
    targetLocale,
    withStatusTracking: isReported,
  };
  yield* report(run, ': status updated', details, metrics);
  if (status === ERROR) meta.status.all = ERROR;
  if (!isReported) return;
  const changes = { subtitles: status, ...(status === SUCCESS && suggestions(PROCESSING)) };
  Object.assign(meta.status, changes);
  yield* put(setIntroMediaProcessingStatus({ veskId: meta.veskId, ...changes }));
}

function isLate({ trackingMeta: { subtitlesProcessingTimeout, startTs } }: SubtitlesRun) {
  const start = startTs.processing_subtitles ?? startTs.start;
  return Date.now() > (subtitlesProcessingTimeout ?? start + SUBTITLES_PROCESSING_TIMEOUT);
}

function* timeOut(run: SubtitlesRun) {
  const { trackingOptions: times, trackingMeta: meta, targetLocale, onError } = run;
  yield* report(run, ': timeout', undefined, { subtitlesProcessingTimeout: 1 });
  if (!targetLocale && meta.withStatusUpdateOnSubtitlesFailure) {
    yield* put(setIntroMediaProcessingStatus({ subtitles: ERROR, veskId: meta.veskId }));
  }
  meta.status.subtitles = ERROR;
  meta.status.all = ERROR;
  times.subtitles_processing_ts =
    Date.now() - (meta.startTs.processing_subtitles ?? meta.startTs.start);
  onError?.();
}

function* finish(run: SubtitlesRun, status: EIntroMediaProcessingStatus, track?: SubtitlesRecord) {
  const { trackingMeta: meta, applySuggestions } = run;
  yield* report(run, ': finished polling, checking suggestions');
  const selectedVeskId = yield* select(selectedVeskIdSelector);
  if (selectedVeskId) yield* put(indexVesks({ veskIds: [selectedVeskId] }));
  const routes = getCurrentRoutes();
  const isCreating = routes.includes(Routes.CreateVeskStack.StackName);
  const isInFront = Boolean(meta.veskId) && (yield* select(isIntroRun(run.introRun)));
  if (applySuggestions && meta.withSuggestions && isInFront && status === SUCCESS && isCreating) {
    yield* spawn(applySuggestions);
    yield* spawn(defineSubtitlesLocaleSaga, run, track);
    return;
  }
  yield* report(run, ': skipping suggestions', {
    withSuggestions: meta.withSuggestions,
    trackingMetaVeskId: meta.veskId,
    selectedVeskId,
    newStatus: status,
    currentRouteName: routes.at(-1),
  });
  Object.assign(meta.status, suggestions(INACTIVE));
  yield* put(setIntroMediaProcessingStatus(suggestions(INACTIVE)));
}

const report = (run: SubtitlesRun, step: string, data?: object, metrics?: object) =>
  reportTracking(run, `${NAME}${step}`, data, metrics);

/** Has the server name the language of subtitles that have none yet. */
function* defineSubtitlesLocaleSaga(
  { initialTaskId, processId, introRun }: IntroTrackingRun,
  subtitles?: SubtitlesRecord,
) {
  if (!subtitles || subtitles.locale) return;
  try {
    const start = Date.now();
    yield* put(log({ event: 'defineSubtitlesLocaleSaga', processId }));
    const { data } = yield* call(defineSubtitlesLocale, initialTaskId);
    if (!(yield* select(isIntroRun(introRun)))) return;
    yield* put(setIntroSubtitles(data.subtitles));
    const metrics = { defineSubtitlesLocaleMs: Date.now() - start };
    yield* put(log({ event: 'defineSubtitlesLocaleSaga: done', processId, metrics }));
  } catch (error) {
    yield* put(logError({ event: 'defineSubtitlesLocaleSaga: error', processId, error }));
  }
}
