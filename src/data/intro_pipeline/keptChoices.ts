import { call, delay, put, select, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import {
  setIntroMediaEnabled,
  setIntroSubtitles,
} from '@/data/content/open_vesk/createVeskActions';
import {
  activeSubtitlesSelector,
  introEnhancementsSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import {
  EEnhanceType,
  EUploadStatus,
  type IntroEnhancementRecord,
  type SubtitlesRecord,
} from '@/data/content/records/veskRecords';
import * as veskApi from '@/data/content/vesks/veskApi';
import { type IntroPipelineState, isCurrentRun } from './pipeline/introPipelineState';

/** What learners get of a video beside its picture. */
export interface KeptChoices {
  /** Null for subtitles in the language that is spoken. */
  subtitles?: { locale: string | null };
  isSpeechOn: boolean;
}

const ASK_AGAIN_MS = 3000;
const GIVE_UP_AFTER_MS = 15 * 60_000;

export function* readKeptChoices(): SagaGenerator<KeptChoices> {
  const active = yield* select(activeSubtitlesSelector);
  const versions = yield* select(introEnhancementsSelector);
  const isSpeechOn = versions?.some(
    ({ enabled, enhance_type }) => enabled && enhance_type !== EEnhanceType.original,
  );
  return {
    subtitles: active ? { locale: active.locale } : undefined,
    isSpeechOn: isSpeechOn ?? false,
  };
}

const { done, in_progress } = EUploadStatus;

/**
 * The server makes subtitles and clearer speech of each video anew, and leaves both switched off. What
 * learners had of the video before is switched on again as soon as it is there.
 */
export function* keepChoices(
  run: IntroPipelineState,
  { subtitles, isSpeechOn }: KeptChoices,
): SagaGenerator<void> {
  const end = Date.now() + GIVE_UP_AFTER_MS;
  const steps = [
    ...(subtitles ? [subtitlesStep(run, subtitles.locale)] : []),
    ...(isSpeechOn ? [speechStep(run)] : []),
  ];
  const open = new Set(steps);
  while (open.size > 0 && Date.now() < end) {
    for (const step of open) {
      try {
        if (yield* call(step)) open.delete(step);
      } catch (error) {
        yield* put(logError({ event: 'keepChoices: error', processId: run.processId, error }));
      }
    }
    if (open.size > 0) yield* delay(ASK_AGAIN_MS);
  }
}

/** A step asks once, and answers whether there is nothing more to wait for. */
type Step = () => SagaGenerator<boolean>;

const speechStep = (run: IntroPipelineState): Step =>
  function* switchSpeechOn() {
    const { data } = yield* call(veskApi.getIntroMediaEnhancementsByTaskId, run.taskId ?? '');
    const clear = data.find(({ enhance_type }) => enhance_type !== EEnhanceType.original);
    if (!isFinal(clear)) return false;
    if (clear.upload_status !== done || clear.enabled) return true;
    yield* call(veskApi.saveMediaChanges, clear.id, { approved: true, enabled: true });
    if (yield* isCurrentRun(run)) yield* put(setIntroMediaEnabled(clear.id));
    return true;
  };

function subtitlesStep(run: IntroPipelineState, locale: string | null): Step {
  const taskId = run.taskId ?? '';
  let isOrdered = false;
  return function* switchSubtitlesOn() {
    const { data } = yield* call(veskApi.getIntroMediaSubtitlesByTaskId, taskId);
    const spoken = data[0];
    // Switched on by hand meanwhile.
    if (data.some(({ enabled }) => enabled)) return true;
    if (!isFinal(spoken)) return false;
    if (spoken.upload_status !== done) return true;
    const wanted = locale === null ? spoken : data.find(track => track.locale === locale);
    if (!wanted && !isOrdered && spoken.locale) {
      isOrdered = true;
      yield* call(veskApi.generateSubtitles, {
        taskId,
        locale: locale ?? '',
        sourceLocale: spoken.locale,
      });
      return false;
    }
    if (wanted && !isFinal(wanted)) return false;
    if (!wanted && isOrdered) return false;
    const track = wanted?.upload_status === done ? wanted : spoken;
    yield* call(veskApi.setSubtitlesEnabled, track.id, true);
    if (yield* isCurrentRun(run)) {
      yield* put(setIntroSubtitles(data.map(each => ({ ...each, enabled: each === track }))));
    }
    return true;
  };
}

const isFinal = <Made extends SubtitlesRecord | IntroEnhancementRecord>(
  made: Made | undefined,
): made is Made => made !== undefined && made.upload_status !== in_progress;
