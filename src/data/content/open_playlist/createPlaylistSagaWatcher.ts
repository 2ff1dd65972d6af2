import { put, select, takeEvery } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { reported } from '@/core/workflows/reported';
import {
  postPlaylist,
  setPlaylistToEdit,
  typedPlaylistOpened,
  updatePlaylist,
} from './createPlaylistSlice';
import { postOrUpdateQuizVeskRequest } from '@/data/content/open_vesk/createVeskActions';
import { thingOf, typedSelector } from '@/data/content/saving/keptSaves';
import { playlistSaves } from './playlistSaves';
import { quizVeskSaves } from './quizVeskSaves';

/** Everything that saves the playlist or quiz in work, and the vesks written for a quiz. */
export function* createPlaylistSagaWatcher() {
  // Whether the playlist is new is known when its turn comes.
  yield* takeEvery(
    [postPlaylist, updatePlaylist],
    untilSignOut(reported('savePlaylistSaga', playlistSaves())),
  );
  yield* takeEvery(setPlaylistToEdit, function* showTyped({ payload: { playlist } }) {
    yield* put(typedPlaylistOpened(yield* select(typedSelector(thingOf('playlist', playlist.id)))));
  });
  yield* takeEvery(
    postOrUpdateQuizVeskRequest,
    untilSignOut(reported('postAndUpdateQuizVesk', quizVeskSaves())),
  );
}
