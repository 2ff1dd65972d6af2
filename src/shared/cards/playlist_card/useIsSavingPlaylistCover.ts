import { useSelector } from 'react-redux';
import { playlistInProgressSelector } from '@/data/content/playlists/playlistSelectors';
import type { PlaylistState } from '@/data/content/playlists/playlistSlice';
import { EInProgressStatus, EInProgressTask } from '@/data/content/vesks/itemTasks';

/** Of a playlist or quiz. */
export const useIsSavingPlaylistCover = (playlistId: number) =>
  useSelector(
    (state: { playlist: PlaylistState }) =>
      playlistInProgressSelector(playlistId, EInProgressTask.COVER)(state)?.status ===
      EInProgressStatus.IN_PROGRESS,
  );
