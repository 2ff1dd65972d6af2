import { spawn } from 'typed-redux-saga';
import { authSagaWatcher } from '@/accounts/session/authSagaWatcher';
import { appActivitySaga } from '@/app/core/activity/appActivitySaga';
import { flowsSaga } from '@/app/flows/flowsSaga';
import { pushSaga } from '../push/pushSaga';

/** What runs from the first moment on; the signed-in app adds its own (main/mainSaga.ts). */
export function* rootSaga() {
  yield* spawn(appActivitySaga);
  yield* spawn(authSagaWatcher);
  yield* spawn(flowsSaga);
  yield* spawn(pushSaga);
}
