import { call, put, select, takeEvery, takeLatest } from 'typed-redux-saga';
import { untilSignOut, whileInOrganization } from '@/data/accounts/session/signInAttempt';
import { removeFromDrafts } from '@/data/content/drafts/draftsSlice';
import { copyItem } from '@/data/content/copying/copyItem';
import { createdNotice } from '@/data/content/saving/createdNotice';
import { deleteItem } from '@/data/content/saving/deleteItem';
import { EObjectType } from '@/data/content/records/feedRecords';
import { cloneAndFetchSaga } from '@/data/content/copying/cloneAndFetchSaga';
import { fetchFullVesksSaga, fetchHasVesksSaga } from './fullVesksSagas';
import { onAttributesSaga } from './onAttributesSaga';
import * as actions from './veskActions';
import { indexVesks, type copyVesk, type deleteVesk } from './veskActions';
import * as veskApi from './veskApi';
import { reindexVesks, transactionalVeskCreated } from './veskApi';
import { veskPatches } from './veskPatches';
import { vesksMapSelector } from './veskSelectors';
import { fetchVeskToEditSaga, prepareVeskEditScreenSaga } from './veskToEditSagas';

export function* veskSagaWatcher() {
  yield* takeEvery(
    actions.fetchFullVesks,
    whileInOrganization('fetchFullVesksSaga', fetchFullVesksSaga),
  );
  yield* takeLatest(actions.fetchHasVesks, untilSignOut('fetchHasVesksSaga', fetchHasVesksSaga));
  yield* takeEvery(actions.copyVesk, untilSignOut('copyVeskRequestSaga', copyVeskRequestSaga));
  yield* takeEvery(actions.deleteVesk, untilSignOut('deleteVeskSaga', deleteVeskSaga));
  yield* takeEvery(actions.updateVeskData, untilSignOut('patchVesk', veskPatches));

  yield* takeLatest(
    actions.fetchVeskToEditRequest,
    whileInOrganization('fetchVeskToEditSaga', fetchVeskToEditSaga),
  );
  yield* takeLatest(
    actions.prepareVeskEditScreen,
    whileInOrganization('prepareVeskEditScreenSaga', prepareVeskEditScreenSaga),
  );
  yield* takeEvery(
    actions.cloneAndFetchVesk,
    whileInOrganization('cloneAndFetchSaga', cloneAndFetchSaga),
  );
  yield* takeLatest(actions.onAttributes, untilSignOut('onAttributesSaga', onAttributesSaga));

  yield* takeEvery(actions.indexVesks, untilSignOut('indexVesksSaga', indexVesksSaga));
  yield* takeEvery(
    actions.triggerCreatedVeskTransactionalCommunication,
    createdNotice('triggerCreatedVeskTransactionalCommunicationSaga', transactionalVeskCreated),
  );
}

function* indexVesksSaga({ payload }: ReturnType<typeof actions.indexVesks>) {
  yield* call(reindexVesks, payload);
}

function* copyVeskRequestSaga({ payload: { vesk, org } }: ReturnType<typeof copyVesk>) {
  yield* copyItem({
    workflow: 'copyVeskRequestSaga',
    item: vesk,
    org,
    send: (target, isSameOrganization) =>
      veskApi.copyVesk({
        ...target,
        vesk: vesk.id,
        cloned_vesk_name:
          isSameOrganization && vesk.subject ? `Copy of ${vesk.subject}` : vesk.subject,
      }),
    type: EObjectType.vesk,
    known: yield* select(vesksMapSelector),
  });
}

function* deleteVeskSaga(again: ReturnType<typeof deleteVesk>) {
  const isGone = yield* deleteItem({
    workflow: 'deleteVeskSaga',
    kind: 'vesk',
    again,
    send: veskApi.deleteVesk,
    success: actions.deleteVeskSuccess,
    failure: actions.deleteVeskFailure,
  });
  if (!isGone) return;
  yield* put(removeFromDrafts(again.payload));
  yield* put(indexVesks({ veskIds: [again.payload] }));
  yield* call(fetchHasVesksSaga);
}
