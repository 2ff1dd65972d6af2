import { takeEvery } from 'typed-redux-saga';
import { untilSignOut } from '@/accounts/session/signInAttempt';
import { reported } from '@/app/core/workflows/reported';
import { postPlaylist, updatePlaylist } from '@/content/create_playlist/createPlaylistSlice';
import { playlistSaves } from './playlistSaves';

export function* createPlaylistSagaWatcher() {
  // Both save the playlist in work: whether it is new is known when its turn comes.
  const savePlaylist = untilSignOut(reported('savePlaylistSaga', playlistSaves()));
  yield* takeEvery([postPlaylist, updatePlaylist], savePlaylist);
}
