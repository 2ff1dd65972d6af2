import { call, takeLatest } from 'typed-redux-saga';
import { initializeNotifications as asked } from '@/data/accounts/session/initializeNotifications';
import { initializeNotifications } from './notifications';

export function* pushSaga() {
  yield* takeLatest(asked, function* () {
    yield* call(initializeNotifications);
  });
}
