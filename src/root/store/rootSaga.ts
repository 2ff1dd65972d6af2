import { spawn, takeLatest } from 'typed-redux-saga';
import { authSagaWatcher } from '@/data/accounts/session/authSagaWatcher';
import { appActivitySaga } from '@/core/activity/appActivitySaga';
import { flowsSaga } from '@/flows/flowsSaga';
import { initializeNotifications as asked } from '@/data/accounts/session/initializeNotifications';
import { initializeNotifications } from '../push/notifications';

/** What runs from the first moment on; the signed-in app adds its own (main/mainSaga.ts). */
export function* rootSaga() {
  yield* spawn(appActivitySaga);
  yield* spawn(authSagaWatcher);
  yield* spawn(flowsSaga);
  yield* takeLatest(asked, () => initializeNotifications());
}
