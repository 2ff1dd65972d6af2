import { useCallback, useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { setPlaylistSubject } from '@/data/content/open_playlist/createPlaylistSlice';
import { patchPlaylist } from '@/data/content/playlists/playlistActions';

/** From the last change on, in ms, until the name goes to the server. */
const PAUSE = 300;

/** Renames the playlist in work. A name that still waits is sent when its screen goes. */
export function useRenaming(from?: string, event = 'rename_playlist') {
  const dispatch = useDispatch();
  const playlist_id = useSelector(editedPlaylistSelector)?.id;
  const waiting = useRef<{ timer: ReturnType<typeof setTimeout>; send: () => void }>(undefined);

  const sendNow = useCallback(() => {
    clearTimeout(waiting.current?.timer);
    waiting.current?.send();
    waiting.current = undefined;
  }, []);
  useEffect(() => sendNow, [sendNow]);

  const rename = (subject: string) => {
    if (!playlist_id) return;
    dispatch(trackEvent({ event, props: { from, playlist_id } }));
    dispatch(setPlaylistSubject(subject));
    clearTimeout(waiting.current?.timer);
    waiting.current = {
      timer: setTimeout(sendNow, PAUSE),
      send: () => void dispatch(patchPlaylist(playlist_id, { subject })),
    };
  };
  return { rename, sendNow };
}
