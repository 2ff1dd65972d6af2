import { call, put } from 'typed-redux-saga';
import { logError } from '@/core/activity/appActivitySlice';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';

/** Logs what failed under the name of its workflow, and tells the user. */
export function* showFailure(workflow: string, error: unknown) {
  yield* put(logError({ event: `${workflow}: error`, error }));
  yield* call(() => showToast(EToastTypes.networkError));
}
