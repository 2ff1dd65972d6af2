import { takeEvery, takeLatest } from 'typed-redux-saga';
import { untilSignOut } from '@/accounts/session/signInAttempt';
import { reported } from '@/app/core/workflows/reported';
import { whileInOrganization } from '@/content/item_tasks/whileInOrganization';
import { clonePlaylistRequestSaga } from './clonePlaylistRequestSaga';
import {
  triggerCreatedPlaylistTransactionalCommunicationSaga,
  triggerCreatedQuizTransactionalCommunicationSaga,
} from './createdNoticeSagas';
import * as actions from './playlistActions';
import { updatePlaylistCoverSaga, uploadPlaylistCoverImageSaga } from './playlistCoverSagas';
import { deletePlaylistSaga, fetchFullPlaylistsSaga, patchPlaylist } from './playlistSagas';
import { fetchQuizSettings, postQuizSettings } from './quizSettingsSagas';

export function* playlistSagaWatcher() {
  yield* takeEvery(
    actions.fetchFullPlaylists,
    whileInOrganization(reported('fetchFullPlaylistsSaga', fetchFullPlaylistsSaga)),
  );
  yield* takeEvery(actions.patchPlaylist, whileInOrganization(patchPlaylist));
  yield* takeEvery(actions.deletePlaylist, untilSignOut(deletePlaylistSaga));
  yield* takeEvery(actions.updatePlaylistCover, untilSignOut(updatePlaylistCoverSaga));
  yield* takeEvery(actions.uploadPlaylistCoverImage, untilSignOut(uploadPlaylistCoverImageSaga));
  yield* takeEvery(actions.clonePlaylist, untilSignOut(clonePlaylistRequestSaga));
  yield* takeLatest(actions.fetchQuizSettings, whileInOrganization(fetchQuizSettings));
  yield* takeLatest(actions.postQuizSettings, untilSignOut(postQuizSettings));
  yield* takeLatest(
    actions.triggerCreatedPlaylistTransactionalCommunication,
    untilSignOut(triggerCreatedPlaylistTransactionalCommunicationSaga),
  );
  yield* takeLatest(
    actions.triggerCreatedQuizTransactionalCommunication,
    untilSignOut(triggerCreatedQuizTransactionalCommunicationSaga),
  );
}
