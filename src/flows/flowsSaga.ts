import { spawn, takeLatest } from 'typed-redux-saga';
import * as activity from '@/core/activity/appActivitySlice';
import { reported } from '@/core/workflows/reported';
import { resetAuthForm, setCurrentForm } from '@/data/accounts/auth_form/authFormSlice';
import { bringBackAwaitedCode, keepAwaitedCode } from '@/flows/external_actions/awaitedCode';
import {
  applyExternalActionSaga,
  runExternalActionSaga,
} from '@/flows/external_actions/externalActionSagas';
import { bringBackInvitation, keepInvitation } from '@/flows/external_actions/keptInvitation';
import { continueMaking, continueMakingSaga } from '@/flows/openers/continueMaking';
import { startPlaylistCreationSaga, startVeskCreationSaga } from '@/flows/starters/creationSagas';

export function* flowsSaga() {
  yield* takeLatest(
    activity.applyExternalAction,
    reported('applyExternalActionSaga', applyExternalActionSaga),
  );
  yield* takeLatest(
    activity.runExternalAction,
    reported('runExternalActionSaga', runExternalActionSaga),
  );
  yield* takeLatest(activity.setExternalAction, reported('keepInvitation', keepInvitation));
  yield* spawn(reported('bringBackInvitation', bringBackInvitation));
  yield* takeLatest([setCurrentForm, resetAuthForm], reported('keepAwaitedCode', keepAwaitedCode));
  yield* spawn(reported('bringBackAwaitedCode', bringBackAwaitedCode));
  yield* takeLatest(continueMaking, reported('continueMakingSaga', continueMakingSaga));
  yield* takeLatest(
    activity.startPlaylistCreation,
    reported('startPlaylistCreationSaga', startPlaylistCreationSaga),
  );
  yield* takeLatest(
    activity.startVeskCreation,
    reported('startVeskCreationSaga', startVeskCreationSaga),
  );
}
