import { useCallback, useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { setPlaylistSubject } from '@/data/content/open_playlist/createPlaylistSlice';
import { holdUnsavedWork } from '@/core/unsaved_work/unsavedWork';
import { patchPlaylist } from '@/data/content/playlists/playlistActions';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { askBeforeLeaving } from '@/platform/page/askBeforeLeaving';

/** From the last change on, in ms, until the name goes to the server. */
const PAUSE = 300;

/**
 * Renames the playlist in work. A name that the server doesn't have yet is sent when its screen goes; a
 * reload or a sign-out would lose it, and asks.
 */
export function useRenaming(from?: string, event = 'rename_playlist') {
  const dispatch = useDispatch();
  const { id: playlist_id, subject: savedName } = useSelector(editedPlaylistSelector) ?? {};
  const unsaved = useRef<{
    name: string;
    timer: ReturnType<typeof setTimeout>;
    send: () => void;
  }>(undefined);

  const isUnsaved = useEffectEvent(
    () => unsaved.current !== undefined && unsaved.current.name !== savedName,
  );
  useEffect(() => {
    const stopAsking = askBeforeLeaving(() => isUnsaved());
    const letGo = holdUnsavedWork({
      getParts: () => (isUnsaved() ? ['name'] : []),
      isOfSession: true,
    });
    return () => {
      stopAsking();
      letGo();
    };
  }, []);

  const sendNow = useCallback(() => {
    clearTimeout(unsaved.current?.timer);
    unsaved.current?.send();
  }, []);
  useEffect(() => {
    if (unsaved.current?.name === savedName) unsaved.current = undefined;
  }, [savedName]);
  useEffect(() => sendNow, [sendNow]);

  const rename = (subject: string) => {
    if (!playlist_id) return;
    dispatch(trackEvent({ event, props: { from, playlist_id } }));
    dispatch(setPlaylistSubject(subject));
    clearTimeout(unsaved.current?.timer);
    unsaved.current = {
      name: subject,
      timer: setTimeout(sendNow, PAUSE),
      send: () => void dispatch(patchPlaylist(playlist_id, { subject })),
    };
  };
  return { rename, sendNow };
}
