import { fork } from 'typed-redux-saga';
import { organizationSaga } from '@/organizations/workflows/organizationSaga';

/** The workflows of the signed-in app, each watcher from its own folder. */
export function* mainSaga() {
  yield* fork(organizationSaga);
}
