import { call, put, select } from 'typed-redux-saga';
import {
  externalActionSelector,
  isNavigationStackDisplayedSelector,
} from '@/core/activity/appActivitySelectors';
import { setExternalAction, type applyExternalAction } from '@/core/activity/appActivitySlice';
import { isForSignedOut } from '@/core/activity/unauthorizedExternalActions';
import { runExternalAction } from './runExternalAction';

/**
 * Keeps the action until there are screens for it. Most run in the signed-in app, which takes them
 * as soon as its own are loaded.
 */
export function* applyExternalActionSaga({ payload }: ReturnType<typeof applyExternalAction>) {
  // A link that only opens the app takes nothing from one that waits, such as an invitation.
  if (!payload.action && !payload.msg_type) return;
  const isDisplayed = yield* select(isNavigationStackDisplayedSelector);
  yield* put(setExternalAction(payload));
  if (isDisplayed && isForSignedOut(payload)) yield* call(runExternalActionSaga);
}

export function* runExternalActionSaga() {
  const action = yield* select(externalActionSelector);
  if (!action) return;
  // First, so that it runs once.
  yield* put(setExternalAction(null));
  yield* call(runExternalAction, action);
}
