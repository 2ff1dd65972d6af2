import type { ActionCreatorWithPayload, PayloadAction } from '@reduxjs/toolkit';
import { call, put, type SagaGenerator } from 'typed-redux-saga';
import { describeError } from '@/core/errors/describeError';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { thingOf } from '@/data/content/saving/keptSaves';
import { untilSaved } from '@/data/content/saving/untilSaved';

interface Deletion {
  workflow: string;
  kind: 'vesk' | 'playlist';
  /** What asked for it: an id, and the name to tell when the server refuses. */
  again: PayloadAction<number, string, string | undefined>;
  send: (id: number) => Promise<unknown>;
  success: ActionCreatorWithPayload<number>;
  failure: ActionCreatorWithPayload<number>;
}

/**
 * Deletes what has left the stores already; after a failure the feed brings it back. Answers whether
 * it is gone.
 */
export function* deleteItem(deletion: Deletion): SagaGenerator<boolean> {
  const { workflow, kind, again, send, success, failure } = deletion;
  const { payload: id, meta: name } = again;
  const thing = `deletion of ${thingOf(kind, id)}`;
  const kept = { id: thing, parts: [], name, typed: {}, again, isDeletion: true };
  const end = yield* untilSaved(workflow, kept, function* sendDeletion() {
    try {
      yield* call(send, id);
    } catch (error) {
      // Gone already: by somebody else.
      if (describeError(error).status !== 404) throw error;
    }
  });
  if (!end) return false;
  yield* put((end.isSaved ? success : failure)(id));
  if (end.isSaved) return true;
  yield* put(loadNextPage({ reset: true }));
  return false;
}
