import { put, select } from 'typed-redux-saga';
import { mergeShares } from '@/data/content/open_playlist/playlistBody';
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
  merge: (base, stored, { vesk_shares, ...typed }) => ({
    ...typed,
    ...(vesk_shares && {
      vesk_shares: mergeShares(base.vesk_shares ?? [], stored.vesk_shares, vesk_shares),
    }),
  }),
  send: updatePlaylist,
  *store(playlist) {
    // The stores may hold another organization by now.
    if (yield* select(storedPlaylistSelector(playlist.id))) yield* put(setPlaylists([playlist]));
  },
});
