import { call, fork, takeEvery, takeLatest } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { reported } from '@/core/workflows/reported';
import { updateVeskDataSaga } from '@/data/content/open_vesk/updateVeskDataSaga';
import { createdNotice } from '@/data/content/item_tasks/createdNotice';
import { whileInOrganization } from '@/data/content/item_tasks/whileInOrganization';
import { takeClones } from './cloneAndFetchSaga';
import { copyVeskRequestSaga } from './copyVeskRequestSaga';
import { deleteVeskSaga } from './deleteVeskSaga';
import { fetchFullVesksSaga, fetchHasVesksSaga } from './fullVesksSagas';
import { onAttributesSaga } from './onAttributesSaga';
import * as actions from './veskActions';
import { reindexVesks, transactionalVeskCreated } from './veskApi';
import { updateVeskCoverSaga, uploadVeskCoverImageSaga } from './veskCoverSagas';
import { fetchVeskToEditSaga, prepareVeskEditScreenSaga } from './veskToEditSagas';

export function* veskSagaWatcher() {
  yield* takeEvery(
    actions.fetchFullVesks,
    whileInOrganization(reported('fetchFullVesksSaga', fetchFullVesksSaga)),
  );
  yield* takeLatest(
    actions.fetchHasVesks,
    untilSignOut(reported('fetchHasVesksSaga', fetchHasVesksSaga)),
  );
  yield* takeEvery(
    actions.updateVeskCover,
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
  yield* takeEvery(
    actions.updateVeskData,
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
  yield* fork(takeClones);
  yield* takeLatest(
    actions.onAttributes,
    untilSignOut(reported('onAttributesSaga', onAttributesSaga)),
  );

  yield* takeEvery(actions.indexVesks, untilSignOut(reported('indexVesksSaga', indexVesksSaga)));
  yield* takeEvery(
    actions.triggerCreatedVeskTransactionalCommunication,
    untilSignOut(
      createdNotice('triggerCreatedVeskTransactionalCommunicationSaga', transactionalVeskCreated),
    ),
  );
}

function* indexVesksSaga({ payload }: ReturnType<typeof actions.indexVesks>) {
  yield* call(reindexVesks, payload);
}
