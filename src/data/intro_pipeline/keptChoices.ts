import { call, delay, put, select, spawn, type SagaGenerator } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { failureOf } from '@/core/errors/failureOf';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import {
  setIntroMediaEnabled,
  setIntroSubtitles,
} from '@/data/content/open_vesk/createVeskActions';
import {
  activeSubtitlesSelector,
  introEnhancementsSelector,
  taskIdSelector,
} from '@/data/content/open_vesk/createVeskSelectors';
import {
  EEnhanceType,
  EUploadStatus,
  type IntroEnhancementRecord,
  type SubtitlesRecord,
} from '@/data/content/records/veskRecords';
import * as veskApi from '@/data/content/vesks/veskApi';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { notesByVesk } from './notesByVesk';

const ASK_AGAIN_MS = 3000;
const GIVE_UP_AFTER_MS = 15 * 60_000;

/** Whatever the server has not made by then will not come any more, ms. */
const LONGEST_WAIT = 24 * 60 * 60_000;

/** What is to be switched on again in a vesk's new video, once the server has made it. */
interface WaitingChoices {
  veskId: number;
  userId: number;
  /** Null until the vesk has the video. */
  taskId: string | null;
  /** Null for subtitles in the language that is spoken. */
  subtitles?: { locale: string | null };
  isSpeechOn: boolean;
  /** When the video was chosen, ms. */
  since: number;
}
const waiting = notesByVesk<WaitingChoices>('choices-for-new-videos');
const isFresh = ({ since }: WaitingChoices) => Date.now() < since + LONGEST_WAIT;

/** The video in front is about to be replaced: notes what learners have of it. */
export function* holdChoices(): SagaGenerator<void> {
  const veskId = yield* select(selectedVeskIdSelector);
  const userId = yield* select(userIdSelector);
  if (veskId === null || userId === undefined) return;
  const active = yield* select(activeSubtitlesSelector);
  const versions = yield* select(introEnhancementsSelector);
  const isClear = versions?.some(each => each.enabled && each.enhance_type !== original) ?? false;
  waiting.change(veskId, noted => {
    // Of a video that was replaced before it was ready.
    const before = noted && isFresh(noted) ? noted : undefined;
    const subtitles = active ? { locale: active.locale } : before?.subtitles;
    const isSpeechOn = isClear || (before?.isSpeechOn ?? false);
    if (!subtitles && !isSpeechOn) return undefined;
    return { veskId, userId, taskId: null, subtitles, isSpeechOn, since: Date.now() };
  });
}

/** The vesk has got the new video. */
export const noteNewTask = (veskId: number, taskId: string) =>
  waiting.change(veskId, noted => noted && { ...noted, taskId });

/** Goes on with what a reload or a sign-out has cut off. */
export function* resumeChoices(): SagaGenerator<void> {
  const userId = yield* select(userIdSelector);
  for (const noted of yield* call(waiting.read)) {
    if (noted.userId === userId)
      yield* spawn(untilSignOut('switchChoicesOn', switchChoicesOn), noted.veskId);
  }
}

const { original } = EEnhanceType;
const { done, in_progress } = EUploadStatus;

/**
 * The server makes subtitles and clearer speech of each video anew, and leaves both switched off. What
 * learners had of the video before is switched on again as soon as it is there.
 */
export function* switchChoicesOn(veskId: number): SagaGenerator<void> {
  const noted = (yield* call(waiting.read)).find(each => each.veskId === veskId);
  if (!noted?.taskId || !isFresh(noted)) return;
  const { taskId, subtitles, isSpeechOn } = noted;
  const end = Date.now() + GIVE_UP_AFTER_MS;
  const steps = [
    ...(subtitles ? [subtitlesStep(taskId, subtitles.locale)] : []),
    ...(isSpeechOn ? [speechStep(taskId)] : []),
  ];
  const open = new Set(steps);
  while (open.size > 0 && Date.now() < end) {
    for (const step of open) {
      try {
        if (yield* call(step)) open.delete(step);
      } catch (error) {
        yield* put(logError({ event: 'switchChoicesOn: error', data: { taskId }, error }));
        if (['gone', 'refused'].includes(failureOf(error))) open.delete(step);
      }
    }
    if (open.size > 0) yield* delay(ASK_AGAIN_MS);
  }
  // Those of a newer video stay.
  waiting.change(veskId, now => (now?.taskId === taskId ? undefined : now));
}

/** The screen shows the video of this task. */
function* isInFront(taskId: string): SagaGenerator<boolean> {
  return (yield* select(taskIdSelector)) === taskId;
}

/** A step asks once, and answers whether there is nothing more to wait for. */
type Step = () => SagaGenerator<boolean>;

const speechStep = (taskId: string): Step =>
  function* switchSpeechOn() {
    const { data } = yield* call(veskApi.getIntroMediaEnhancementsByTaskId, taskId);
    const clear = data.find(({ enhance_type }) => enhance_type !== original);
    if (!isFinal(clear)) return false;
    if (clear.upload_status !== done || clear.enabled) return true;
    yield* call(veskApi.saveMediaChanges, clear.id, { approved: true, enabled: true });
    if (yield* isInFront(taskId)) yield* put(setIntroMediaEnabled(clear.id));
    return true;
  };

function subtitlesStep(taskId: string, locale: string | null): Step {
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
    if (yield* isInFront(taskId)) {
      yield* put(setIntroSubtitles(data.map(each => ({ ...each, enabled: each === track }))));
    }
    return true;
  };
}

const isFinal = <Made extends SubtitlesRecord | IntroEnhancementRecord>(
  made: Made | undefined,
): made is Made => made !== undefined && made.upload_status !== in_progress;
