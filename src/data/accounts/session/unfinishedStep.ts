import type { Action } from '@reduxjs/toolkit';
import { call, fork, put, select, takeLatest } from 'typed-redux-saga';
import { userIdSelector } from '@/data/accounts/auth/authSelectors';
import { initAuthSuccess } from '@/data/accounts/auth/authSlice';
import { deviceStorage } from '@/platform/storage/deviceStorage';
import { untilSignOut } from './signInAttempt';

/** A newcomer's step that goes on after a reload: until it is over, the device knows whose it is. */
export const unfinishedStep = (key: string) => ({
  *begin() {
    yield* call(deviceStorage.setItem, key, String(yield* select(userIdSelector)));
  },
  end: () => deviceStorage.removeItem(key),
  /** Sends the action for who has come back. */
  *watch(again: Action) {
    const resume = untilSignOut(`resume ${key}`, function* resumeStep() {
      const userId = yield* select(userIdSelector);
      if (userId === undefined) return;
      if ((yield* call(deviceStorage.getItem, key)) === String(userId)) yield* put(again);
    });
    // The workflows that watch may come after the start's restore.
    yield* takeLatest(initAuthSuccess, resume);
    yield* fork(resume);
  },
});
