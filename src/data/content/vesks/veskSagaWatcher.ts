import { call, put, select, takeEvery, takeLatest } from 'typed-redux-saga';
import { describeError } from '@/core/errors/describeError';
import { reported } from '@/core/workflows/reported';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { removeFromDrafts } from '@/data/content/drafts/draftsSlice';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { copyItem } from '@/data/content/item_tasks/copyItem';
import { createdNotice } from '@/data/content/item_tasks/createdNotice';
import { itemRunStarter } from '@/data/content/item_tasks/itemRun';
import { whileInOrganization } from '@/data/content/item_tasks/whileInOrganization';
import { EObjectType } from '@/data/content/records/feedRecords';
import { tellRefusal } from '@/data/content/saving/inTurn';
import { type KeptSave, saveBegun, saveEnded, thingOf } from '@/data/content/saving/keptSaves';
import { cloneAndFetchSaga } from './cloneAndFetchSaga';
import { fetchFullVesksSaga, fetchHasVesksSaga } from './fullVesksSagas';
import { onAttributesSaga } from './onAttributesSaga';
import * as actions from './veskActions';
import { deleteVeskFailure, indexVesks, type copyVesk, type deleteVesk } from './veskActions';
import * as veskApi from './veskApi';
import { reindexVesks, transactionalVeskCreated } from './veskApi';
import { veskPatches } from './veskPatches';
import { veskInProgressSelector, vesksMapSelector } from './veskSelectors';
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
    actions.copyVesk,
    untilSignOut(reported('copyVeskRequestSaga', copyVeskRequestSaga)),
  );
  yield* takeEvery(actions.deleteVesk, untilSignOut(reported('deleteVeskSaga', deleteVeskSaga)));
  yield* takeEvery(actions.updateVeskData, untilSignOut(reported('patchVesk', veskPatches)));

  yield* takeLatest(
    actions.fetchVeskToEditRequest,
    whileInOrganization(reported('fetchVeskToEditSaga', fetchVeskToEditSaga)),
  );
  yield* takeLatest(
    actions.prepareVeskEditScreen,
    whileInOrganization(reported('prepareVeskEditScreenSaga', prepareVeskEditScreenSaga)),
  );
  yield* takeEvery(
    actions.cloneAndFetchVesk,
    whileInOrganization(reported('cloneAndFetchSaga', cloneAndFetchSaga)),
  );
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

const startVeskRun = itemRunStarter({
  selector: veskInProgressSelector,
  setInProgress: actions.setVeskInProgress,
});

function* copyVeskRequestSaga({ payload: { vesk, org } }: ReturnType<typeof copyVesk>) {
  yield* copyItem({
    workflow: 'copyVeskRequestSaga',
    item: vesk,
    org,
    startRun: startVeskRun,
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

/** The vesk has left the stores already; after a failure the feed brings it back. */
function* deleteVeskSaga(again: ReturnType<typeof deleteVesk>) {
  const { payload: id, meta: name } = again;
  const kept: KeptSave = {
    id: `deletion of ${thingOf('vesk', id)}`,
    parts: [],
    name,
    typed: {},
    again,
    isDeletion: true,
  };
  yield* put(saveBegun(kept));
  try {
    yield* call(veskApi.deleteVesk, id);
  } catch (error) {
    // Gone already: a second tap, or somebody else.
    if (describeError(error).status !== 404) {
      yield* put(deleteVeskFailure(id));
      yield* call(tellRefusal, { workflow: 'deleteVeskSaga', kept }, error);
      yield* put(loadNextPage({ reset: true }));
      return;
    }
  }
  yield* put(saveEnded(kept));
  yield* put(removeFromDrafts(id));
  yield* put(indexVesks({ veskIds: [id] }));
  yield* call(fetchHasVesksSaga);
}
