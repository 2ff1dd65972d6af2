import type { SagaGenerator } from 'typed-redux-saga';
import { put } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';

/**
 * Guards a workflow: an error is logged under the workflow's name and ends this run alone, so the
 * watcher lives on. The name is written out, as release builds shorten function names.
 */
export function reported<Args extends unknown[], Result>(
  name: string,
  workflow: (...args: Args) => SagaGenerator<Result>,
) {
  return function* guarded(...args: Args): SagaGenerator<Result | undefined> {
    try {
      return yield* workflow(...args);
    } catch (error) {
      yield* put(logError({ event: `${name}: error`, error }));
      return undefined;
    }
  };
}
