import { call, put, select, takeEvery } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { reported } from '@/core/workflows/reported';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { updatePlaylistSettings } from '@/data/content/open_playlist/createPlaylistSlice';
import { showFailure } from '@/data/content/saving/showFailure';
import { setPlaylists } from './playlistActions';
import { updatePlaylist } from './playlistApi';
import { playlistItemSelector } from './playlistSelectors';
import { changeIsPublic } from './playlistChanges';

export function* playlistChangesSagaWatcher() {
  yield* takeEvery(
    changeIsPublic,
    untilSignOut(reported('changeIsPublicSaga', changeIsPublicSaga)),
  );
}

function* changeIsPublicSaga({ payload: is_public }: ReturnType<typeof changeIsPublic>) {
  const { editedPlaylist, playlistSettings } = yield* select(createPlaylistSelector);
  const id = editedPlaylist?.id;
  if (!id || playlistSettings.is_public === is_public) return;
  yield* put(updatePlaylistSettings('is_public'));
  try {
    const { data } = yield* call(updatePlaylist, id, { is_public });
    // The stores may hold another organization by now.
    if (yield* select(playlistItemSelector(id))) yield* put(setPlaylists([data]));
  } catch (error) {
    yield* call(showFailure, 'changeIsPublicSaga', error);
    // Nobody may take an open playlist for a closed one. A newer choice stays.
    const shown = yield* select(createPlaylistSelector);
    const isShown = shown.editedPlaylist?.id === id;
    if (isShown && shown.playlistSettings.is_public === is_public) {
      yield* put(updatePlaylistSettings('is_public'));
    }
  }
}
