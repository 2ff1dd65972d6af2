import { useSelector } from 'react-redux';
import { playlistInProgressSelector } from '@/content/playlists/playlistSelectors';
import type { PlaylistState } from '@/content/playlists/playlistSlice';
import { EInProgressStatus, EInProgressTask } from '@/content/vesks/itemTasks';

/** Of a playlist or quiz. */
export const useIsSavingPlaylistCover = (playlistId: number) =>
  useSelector(
    (state: { playlist: PlaylistState }) =>
      playlistInProgressSelector(playlistId, EInProgressTask.COVER)(state)?.status ===
      EInProgressStatus.IN_PROGRESS,
  );
