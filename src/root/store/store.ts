import { spawn, takeEvery, takeLatest } from 'typed-redux-saga';
import { loginSuccess, registerSuccess } from '@/data/accounts/auth/authSlice';
import { authSagaWatcher } from '@/data/accounts/session/authSagaWatcher';
import { appActivitySaga } from '@/core/activity/appActivitySaga';
import { flowsSaga } from '@/flows/flowsSaga';
import { initializeNotifications as asked } from '@/data/accounts/session/initializeNotifications';
import { initializeNotifications } from '../push/notifications';
import { askForFeed } from '../start/askForHome';
import { createAppStore } from './createAppStore';
import { persistAppActivity } from './persistAppActivity';

export const { store, runSaga } = createAppStore();

runSaga(rootSaga);

// For tools that drive a running app.
Object.assign(globalThis, { getStore: () => store });

/** Resolves when what the last launch stored is back; nothing is drawn before. */
export const storeRestored = persistAppActivity(store);

/** What runs from the first moment on; the signed-in app adds its own (main/mainSaga.ts). */
function* rootSaga() {
  yield* spawn(appActivitySaga);
  yield* spawn(authSagaWatcher);
  yield* spawn(flowsSaga);
  yield* takeLatest(asked, () => initializeNotifications());
  yield* takeEvery([loginSuccess, registerSuccess], askForFeed);
}
