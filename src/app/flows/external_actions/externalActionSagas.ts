import { call, put, select } from 'typed-redux-saga';
import {
  externalActionSelector,
  isNavigationStackDisplayedSelector,
} from '@/app/core/activity/appActivitySelectors';
import { setExternalAction, type applyExternalAction } from '@/app/core/activity/appActivitySlice';
import { getIdentity } from '@/app/core/host/host';
import { isForSignedOut } from '@/app/core/activity/unauthorizedExternalActions';
import { runExternalAction } from './runExternalAction';

/** Keeps the action until it may run: once the screens are there and, for most, a user. */
export function* applyExternalActionSaga({ payload }: ReturnType<typeof applyExternalAction>) {
  const isDisplayed = yield* select(isNavigationStackDisplayedSelector);
  yield* put(setExternalAction(payload));
  if (isDisplayed && (getIdentity().user || isForSignedOut(payload))) {
    yield* call(runExternalActionSaga);
  }
}

export function* runExternalActionSaga() {
  const action = yield* select(externalActionSelector);
  if (!action) return;
  // First, so that it runs once.
  yield* put(setExternalAction(null));
  yield* call(runExternalAction, action);
}
