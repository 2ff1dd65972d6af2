/*
 * Connects four actions of the activity slice to the workflows that carry them out. Each action
 * has its own takeLatest, so a repeated one cancels the run of its own kind that is still going
 * and leaves the other three alone.
 */
import { takeLatest } from 'typed-redux-saga';
import * as activity from '@/app/core/activity/appActivitySlice';
import { reported } from '@/app/core/workflows/reported';
import {
  applyExternalActionSaga,
  runExternalActionSaga,
} from './external_actions/externalActionSagas';
import { startPlaylistCreationSaga, startVeskCreationSaga } from './starters/creationSagas';

export function* flowsSaga() {
  yield* takeLatest(
    activity.applyExternalAction,
    reported('applyExternalActionSaga', applyExternalActionSaga),
  );
  yield* takeLatest(
    activity.runExternalAction,
    reported('runExternalActionSaga', runExternalActionSaga),
  );
  yield* takeLatest(
    activity.startPlaylistCreation,
    reported('startPlaylistCreationSaga', startPlaylistCreationSaga),
  );
  yield* takeLatest(
    activity.startVeskCreation,
    reported('startVeskCreationSaga', startVeskCreationSaga),
  );
}
