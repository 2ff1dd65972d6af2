/*
 * Chains tasks by key: a forked watcher keeps the newest task of each key, and a new task first
 * joins that one, while other keys run side by side.
 */
import type { PayloadAction } from '@reduxjs/toolkit';
import type { Task } from 'redux-saga';
import { call, fork, join, take, type SagaGenerator } from 'typed-redux-saga';

/** Runs every action; of those with one key each begins when the one before it has ended. */
export function* takeInOrder<Payload>(
  pattern: ((...args: never[]) => PayloadAction<Payload>) & { type: string },
  keyOf: (payload: Payload) => number,
  workflow: (action: PayloadAction<Payload>) => SagaGenerator<unknown>,
) {
  const last = new Map<number, Task>();

  function* runAfter(before: Task | undefined, action: PayloadAction<Payload>) {
    if (before?.isRunning()) yield* join(before);
    yield* call(workflow, action);
  }

  yield* fork(function* watch() {
    while (true) {
      const action = yield* take<PayloadAction<Payload>>(pattern.type);
      const key = keyOf(action.payload);
      // The old task is read before the new one replaces it, so an action waits for its direct
      // predecessor.
      last.set(key, yield* fork(runAfter, last.get(key), action));
    }
  });
}
