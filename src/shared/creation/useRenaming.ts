import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { patchPlaylist } from '@/data/content/playlists/playlistActions';

/** Renames the playlist in work. */
export function useRenaming(from?: string, event = 'rename_playlist') {
  const dispatch = useDispatch();
  const { id: playlist_id } = useSelector(editedPlaylistSelector) ?? {};
  return (subject: string) => {
    if (!playlist_id) return;
    dispatch(trackEvent({ event, props: { from, playlist_id } }));
    dispatch(patchPlaylist(playlist_id, { subject }));
  };
}
