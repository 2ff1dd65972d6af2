import { takeEvery } from 'typed-redux-saga';
import { untilSignOut } from '@/accounts/session/signInAttempt';
import { reported } from '@/app/core/workflows/reported';
import { postPlaylist, updatePlaylist } from '@/content/create_playlist/createPlaylistSlice';
import { postOrUpdateQuizVeskRequest } from '@/content/create_vesk/createVeskActions';
import { playlistSaves } from './playlistSaves';
import { quizVeskSaves } from './quizVeskSaves';

/** Everything that saves the playlist or quiz in work, and the vesks written for a quiz. */
export function* createPlaylistSagaWatcher() {
  // Whether the playlist is new is known when its turn comes.
  yield* takeEvery(
    [postPlaylist, updatePlaylist],
    untilSignOut(reported('savePlaylistSaga', playlistSaves())),
  );
  yield* takeEvery(
    postOrUpdateQuizVeskRequest,
    untilSignOut(reported('postAndUpdateQuizVesk', quizVeskSaves())),
  );
}
