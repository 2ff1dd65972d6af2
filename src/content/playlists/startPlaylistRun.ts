/*
 * Binds the shared run starter to the progress marks of playlists, through their selector and
 * action.
 */
import { itemRunStarter } from '@/content/item_tasks/itemRun';
import { setPlaylistInProgress } from './playlistActions';
import { playlistInProgressSelector } from './playlistSelectors';

export const startPlaylistRun = itemRunStarter({
  selector: playlistInProgressSelector,
  setInProgress: setPlaylistInProgress,
});
