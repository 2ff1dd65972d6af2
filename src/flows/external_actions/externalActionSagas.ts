import { call, put, select, take } from 'typed-redux-saga';
import {
  externalActionSelector,
  isNavigationStackDisplayedSelector,
} from '@/core/activity/appActivitySelectors';
import {
  applyExternalAction,
  setCurrentFlow,
  setExternalAction,
} from '@/core/activity/appActivitySlice';
import type { ExternalAction } from '@/core/activity/appActivityRecords';
import { isForSignedOut } from '@/core/activity/unauthorizedExternalActions';
import { i18n } from '@/core/texts/i18n';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { getIsInCreationStack, getIsInEditionStack } from '@/flows/starters/isInFlow';
import { toast } from '@/ui/toasts/toast';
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
  const hasToWait = yield* call(runExternalAction, action);
  if (hasToWait) yield* call(untilSignOut('offerAfterwards', offerAfterwards), action);
}

/** A message that was tapped is gone from the phone's list. */
function* offerAfterwards(action: ExternalAction) {
  while (getIsInCreationStack() || getIsInEditionStack()) yield* take(setCurrentFlow);
  yield* call(toast, i18n.t('unsavedWork.stillToOpen'), applyExternalAction(action));
}
