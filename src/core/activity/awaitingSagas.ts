import { call, put, select } from 'typed-redux-saga';
import {
  getAvaitingEnhancements,
  saveAvaitingEnhancements,
} from '@/core/services/awaitedEnhancements';
import { avaitingEnhancementsSelector } from './appActivitySelectors';
import { setAvaitingEnhancements } from './appActivitySlice';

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
