import { useSelector } from 'react-redux';
import { playlistInProgressSelector } from '@/data/content/playlists/playlistSelectors';
import { EInProgressStatus, EInProgressTask } from '@/data/content/item_tasks/itemTasks';
import type { RootState } from '@/root/store/rootReducer';

/** Of a playlist or quiz. */
export const useIsSavingPlaylistCover = (playlistId: number) =>
  useSelector(
    (state: RootState) =>
      playlistInProgressSelector(playlistId, EInProgressTask.COVER)(state)?.status ===
      EInProgressStatus.IN_PROGRESS,
  );
