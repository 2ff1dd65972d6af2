import { call, put, select, takeEvery } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { patchPlaylist } from '@/data/content/playlists/playlistActions';
import { addToQuizSaga } from './addToQuiz';
import { createPlaylistSelector } from './createPlaylistSelectors';
import { addToQuiz, playlistPosted, postPlaylist, updatePlaylist } from './createPlaylistSlice';
import { changesOf } from './playlistBody';
import { newPlaylistSelector, playlistPosts } from './playlistPosts';

/** Everything that saves the playlist or quiz in work, and puts vesks into a quiz. */
export function* createPlaylistSagaWatcher() {
  const post = playlistPosts();

  yield* takeEvery(
    postPlaylist,
    untilSignOut('postPlaylistSaga', function* postPlaylistSaga({ payload }) {
      const playlist = payload ?? (yield* select(newPlaylistSelector));
      const { is_quiz, selectedVesks, playlistNumber } = playlist;
      // A quiz begins without questions; a playlist without vesks is the rest of one that was left.
      if (is_quiz || selectedVesks.length) yield* call(post, playlist);
      else yield* put(playlistPosted({ playlistNumber }));
    }),
  );
  yield* takeEvery(updatePlaylist, function* updatePlaylistSaga() {
    const playlist = yield* select(createPlaylistSelector);
    const { id, ...base } = playlist.editedPlaylist ?? {};
    if (id) yield* put(patchPlaylist(id, changesOf(playlist), base));
    else yield* put(postPlaylist());
  });
  yield* takeEvery(addToQuiz, untilSignOut('addToQuizSaga', addToQuizSaga(post)));
}
