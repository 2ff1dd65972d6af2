/*
 * Connects the playlist actions to their sagas and settles what happens when an action is
 * repeated. With `takeEvery` the runs go side by side, with `takeLatest` a new action cancels the
 * run before it, and renames wait for each other per playlist. Every saga is also wrapped in
 * `whileInOrganization` or `untilSignOut`.
 */
import { takeEvery, takeLatest } from 'typed-redux-saga';
import { untilSignOut } from '@/accounts/session/signInAttempt';
import { reported } from '@/app/core/workflows/reported';
import { takeInOrder } from '@/content/creation/takeInOrder';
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
  // Two renames in quick succession must not overtake each other on their way.
  yield* takeInOrder(
    actions.patchPlaylist,
    ({ playlistId }) => playlistId,
    whileInOrganization(patchPlaylist),
  );
  yield* takeEvery(actions.deletePlaylist, untilSignOut(deletePlaylistSaga));
  yield* takeEvery(actions.updatePlaylistCover, untilSignOut(updatePlaylistCoverSaga));
  // Covers of different playlists must not cancel each other, hence `takeEvery`. For two uploads
  // to one playlist the run inside the saga decides which cover stays.
  yield* takeEvery(actions.uploadPlaylistCoverImage, untilSignOut(uploadPlaylistCoverImageSaga));
  // The saga drops a repeated tap on the same copy itself, so different copies can run together.
  yield* takeEvery(actions.clonePlaylist, untilSignOut(clonePlaylistRequestSaga));
  // Only the answer to the latest request is still wanted; an earlier run is cancelled and stores
  // nothing more.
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
