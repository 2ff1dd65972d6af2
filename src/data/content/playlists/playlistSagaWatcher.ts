import { put, takeEvery, takeLatest } from 'typed-redux-saga';
import { untilSignOut, whileInOrganization } from '@/data/accounts/session/signInAttempt';
import { createdNotice } from '@/data/content/saving/createdNotice';
import * as actions from './playlistActions';
import { transactionalPlaylistCreated, transactionalQuizCreated } from './playlistApi';
import {
  clonePlaylistRequestSaga,
  deletePlaylistSaga,
  fetchFullPlaylistsSaga,
} from './playlistSagas';
import { playlistPatches } from './playlistPatches';
import { fetchQuizSettings, postQuizSettings } from './quizSettingsSagas';

export function* playlistSagaWatcher() {
  yield* takeEvery(
    actions.fetchFullPlaylists,
    whileInOrganization('fetchFullPlaylistsSaga', fetchFullPlaylistsSaga),
  );
  yield* takeEvery(actions.patchPlaylist, untilSignOut('patchPlaylist', playlistPatches));
  yield* takeEvery(actions.deletePlaylist, untilSignOut('deletePlaylistSaga', deletePlaylistSaga));
  yield* takeEvery(actions.updatePlaylistCover, function* chooseCover({ payload }) {
    yield* put(actions.patchPlaylist(payload.playlistId, { linked_cover_url: payload.uri }));
  });
  yield* takeEvery(actions.uploadPlaylistCoverImage, function* chooseCover({ payload }) {
    const { playlistId, preview, ...picture } = payload;
    yield* put(actions.patchPlaylist(playlistId, { linked_cover_url: preview, picture }));
  });
  yield* takeEvery(
    actions.clonePlaylist,
    untilSignOut('clonePlaylistRequestSaga', clonePlaylistRequestSaga),
  );
  yield* takeLatest(
    actions.fetchQuizSettings,
    whileInOrganization('fetchQuizSettings', fetchQuizSettings),
  );
  yield* takeEvery(actions.postQuizSettings, untilSignOut('postQuizSettings', postQuizSettings));
  yield* takeLatest(
    actions.triggerCreatedPlaylistTransactionalCommunication,
    createdNotice(
      'triggerCreatedPlaylistTransactionalCommunicationSaga',
      transactionalPlaylistCreated,
    ),
  );
  yield* takeLatest(
    actions.triggerCreatedQuizTransactionalCommunication,
    createdNotice('triggerCreatedQuizTransactionalCommunicationSaga', transactionalQuizCreated),
  );
}
