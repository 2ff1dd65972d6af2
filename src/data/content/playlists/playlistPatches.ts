import { put, select } from 'typed-redux-saga';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { updateEditedPlaylist } from '@/data/content/open_playlist/createPlaylistSlice';
import { recordChanges } from '@/data/content/saving/recordChanges';
import { setPlaylists } from './playlistActions';
import { fetchPlaylist, updatePlaylist } from './playlistApi';
import { storedPlaylistSelector } from './playlistSelectors';

/** Changes fields of a playlist or quiz. */
export const playlistPatches = recordChanges({
  kind: 'playlist',
  workflow: 'patchPlaylist',
  storedSelector: storedPlaylistSelector,
  fetch: fetchPlaylist,
  send: updatePlaylist,
  *store(playlist, changes) {
    const edited = yield* select(editedPlaylistSelector);
    if (edited?.id === playlist.id) yield* put(updateEditedPlaylist(changes));
    // The stores may hold another organization by now.
    if (yield* select(storedPlaylistSelector(playlist.id))) yield* put(setPlaylists([playlist]));
  },
});
