/*
 * Connects the vesk actions to the sagas that carry them out, and settles what happens when an
 * action comes again while an earlier one still runs. With takeEvery the runs go side by side,
 * with takeLatest the newer one cancels the older, and takeInOrder is also given the vesk's id to
 * sort the requests by. The wrappers around each saga tie its life to the session or to the open
 * organization, and name it for error reports.
 */
import { call, fork, put, takeEvery, takeLatest } from 'typed-redux-saga';
import { untilSignOut } from '@/accounts/session/signInAttempt';
import { logError } from '@/app/core/activity/appActivitySlice';
import { withRetry } from '@/app/core/http/withRetry';
import { reported } from '@/app/core/workflows/reported';
import { updateVeskDataSaga } from '@/content/create_vesk/updateVeskDataSaga';
import { takeInOrder } from '@/content/creation/takeInOrder';
import { whileInOrganization } from '@/content/item_tasks/whileInOrganization';
import { copyVeskRequestSaga } from './copyVeskRequestSaga';
import { deleteVeskSaga } from './deleteVeskSaga';
import { fetchFullVesksSaga, fetchHasVesksSaga } from './fullVesksSagas';
import { onAttributesSaga } from './onAttributesSaga';
import * as actions from './veskActions';
import { reindexVesks, transactionalVeskCreated } from './veskApi';
import { updateVeskCoverSaga, uploadVeskCoverImageSaga } from './veskCoverSagas';
import { fetchVeskToEditSaga, prepareVeskEditScreenSaga, takeClones } from './veskToEditSagas';

export function* veskSagaWatcher() {
  yield* takeEvery(
    actions.fetchFullVesks,
    whileInOrganization(reported('fetchFullVesksSaga', fetchFullVesksSaga)),
  );
  yield* takeLatest(
    actions.fetchHasVesks,
    untilSignOut(reported('fetchHasVesksSaga', fetchHasVesksSaga)),
  );
  // Two covers chosen quickly for one vesk must end with the second. Side by side, a slow first
  // save could land after a quick second one and win.
  yield* takeInOrder(
    actions.updateVeskCover,
    ({ veskId }) => veskId,
    untilSignOut(reported('updateVeskCoverSaga', updateVeskCoverSaga)),
  );
  yield* takeEvery(
    actions.uploadVeskCoverImage,
    untilSignOut(reported('uploadVeskCoverImageSaga', uploadVeskCoverImageSaga)),
  );
  yield* takeEvery(
    actions.copyVesk,
    untilSignOut(reported('copyVeskRequestSaga', copyVeskRequestSaga)),
  );
  yield* takeEvery(actions.deleteVesk, untilSignOut(reported('deleteVeskSaga', deleteVeskSaga)));
  yield* takeInOrder(
    actions.updateVeskData,
    ({ veskId }) => veskId,
    untilSignOut(reported('updateVeskDataSaga', updateVeskDataSaga)),
  );

  yield* takeLatest(
    actions.fetchVeskToEditRequest,
    whileInOrganization(reported('fetchVeskToEditSaga', fetchVeskToEditSaga)),
  );
  yield* takeLatest(
    actions.prepareVeskEditScreen,
    whileInOrganization(reported('prepareVeskEditScreenSaga', prepareVeskEditScreenSaga)),
  );
  // takeClones loops forever, so it is forked: with call, the watchers below would never be
  // registered.
  yield* fork(takeClones);
  yield* takeLatest(
    actions.onAttributes,
    untilSignOut(reported('onAttributesSaga', onAttributesSaga)),
  );

  yield* takeEvery(actions.indexVesks, untilSignOut(reported('indexVesksSaga', indexVesksSaga)));
  // Not wrapped in reported, because this saga catches and logs its own errors.
  yield* takeEvery(
    actions.triggerCreatedVeskTransactionalCommunication,
    untilSignOut(triggerCreatedVeskTransactionalCommunicationSaga),
  );
}

/**
 * Has no catch of its own: a failed request is thrown on to the reported wrapper.
 */
function* indexVesksSaga({ payload }: ReturnType<typeof actions.indexVesks>) {
  yield* call(reindexVesks, payload);
}

/** The creator did not ask for the notice, so nobody is told when it fails. */
function* triggerCreatedVeskTransactionalCommunicationSaga({
  payload,
}: ReturnType<typeof actions.triggerCreatedVeskTransactionalCommunication>) {
  const action = 'triggerCreatedVeskTransactionalCommunicationSaga';
  try {
    const send = () => transactionalVeskCreated(payload);
    // The request is passed as a function, so that each attempt can send a new one; a promise
    // could settle only once.
    yield* call(() => withRetry(send, { errorContext: { data: { action } } }));
  } catch (error) {
    yield* put(logError({ event: `${action}: error`, error }));
  }
}
