import { call, put } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { tellFailure } from '@/ui/toasts/tellFailure';

/** Logs what failed under the name of its workflow, and tells the user. */
export function* showFailure(workflow: string, error: unknown, title?: string) {
  yield* put(logError({ event: `${workflow}: error`, error }));
  yield* call(tellFailure, error, title);
}
