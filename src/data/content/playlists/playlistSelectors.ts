import type { EInProgressTask } from '@/data/content/item_tasks/itemTasks';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import type { PlaylistState } from './playlistSlice';

type State = { playlist: PlaylistState };

export const playlistSelector = (state: State) => state.playlist;
export const playlistsMapSelector = (state: State) => state.playlist.playlistsMap;
export const quizSettingsSelector = (state: State) => state.playlist.quizSettings;
export const haveQuizSettingsFailedSelector = (state: State) =>
  state.playlist.haveQuizSettingsFailed;
export const hasImageBackgroundSelector = (state: State) => state.playlist.hasImageBackground;

/** A record that came in part only lacks fields: cards show 0 for a missing counter. */
export const playlistItemSelector = (id?: number | null) => (state: State) =>
  id ? (state.playlist.playlistsMap[id] as PlaylistRecord | undefined) : undefined;

export const isPlaylistMissingSelector = (id: number) => (state: State) =>
  state.playlist.missingPlaylists[id] === true;

export const playlistInProgressSelector =
  (itemId: number, task: EInProgressTask) => (state: State) =>
    state.playlist.playlistsInProgress[itemId]?.[task];
