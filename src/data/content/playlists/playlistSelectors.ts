import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { asTyped, type KeptSavesRoot, thingOf } from '@/data/content/saving/keptSaves';
import type { PlaylistState } from './playlistSlice';

type State = { playlist: PlaylistState };

export const playlistSelector = (state: State) => state.playlist;
export const playlistsMapSelector = (state: State) => state.playlist.playlistsMap;
export const quizSettingsSelector = (state: State) => state.playlist.quizSettings;
export const haveQuizSettingsFailedSelector = (state: State) =>
  state.playlist.haveQuizSettingsFailed;
export const hasImageBackgroundSelector = (state: State) => state.playlist.hasImageBackground;

/** As the server has it. */
export const storedPlaylistSelector =
  (id: number) =>
  (state: State): PlaylistRecord | undefined =>
    state.playlist.playlistsMap[id];

/**
 * As its maker has left it. A record that came in part only lacks fields: cards show 0 for a missing
 * counter.
 */
export const playlistItemSelector = (id?: number | null) => (state: State & KeptSavesRoot) => {
  const stored = id ? storedPlaylistSelector(id)(state) : undefined;
  return stored && asTyped(stored, state.keptSaves, thingOf('playlist', id));
};

export const playlistFailureSelector = (id: number) => (state: State) =>
  state.playlist.playlistFailures[id];
