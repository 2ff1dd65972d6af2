import { call, put, select } from 'typed-redux-saga';
import { avaitingEnhancementsSelector } from './appActivitySelectors';
import { setAvaitingEnhancements } from './appActivitySlice';
import { deviceStorage } from '@/platform/storage/deviceStorage';

/** A vesk awaits its enhancements for 30 days at most, ms. */
const LONGEST_WAIT = 30 * 24 * 60 * 60 * 1000;

// What is stored is written over only once it has been read.
let isRead = false;

export function* loadAvaitingEnhancementsSaga() {
  const stored = yield* call(getAvaitingEnhancements);
  const current = yield* select(avaitingEnhancementsSelector);
  const waiting = Object.entries({ ...stored, ...current }).filter(
    ([, since]) => Date.now() < Date.parse(since) + LONGEST_WAIT,
  );
  isRead = true;
  yield* put(setAvaitingEnhancements(Object.fromEntries(waiting)));
}

export function* setAvaitingEnhancementsSaga({
  payload,
}: ReturnType<typeof setAvaitingEnhancements>) {
  yield* call(saveAvaitingEnhancements, payload);
}

export function* setVeskAvaitingEnhancementsSaga() {
  if (isRead) yield* call(saveAvaitingEnhancements, yield* select(avaitingEnhancementsSelector));
}

/** Vesk id to the ISO time at which the vesk began to await its enhancements. */
type AwaitedEnhancements = Record<string, string>;

const KEY = 'avaiting-intro-enhancements';

/** Whatever is missing or unreadable counts as empty. */
async function getAvaitingEnhancements(): Promise<AwaitedEnhancements> {
  try {
    const stored: unknown = JSON.parse((await deviceStorage.getItem(KEY)) ?? '{}');
    const isMap = typeof stored === 'object' && stored !== null && !Array.isArray(stored);
    return isMap ? (stored as AwaitedEnhancements) : {};
  } catch {
    return {};
  }
}

const saveAvaitingEnhancements = (map: AwaitedEnhancements) =>
  deviceStorage.setItem(KEY, JSON.stringify(map));
