import type { CreatePlaylistState } from './playlistCopy';

import { type KeptSavesRoot, savesOf, thingOf } from '@/data/content/saving/keptSaves';

type State = { createPlaylist: CreatePlaylistState };

export const createPlaylistSelector = (state: State) => state.createPlaylist;
export const selectedVesksSelector = (state: State) => state.createPlaylist.selectedVesks;
export const selectedVeskIdsToRemoveMapSelector = (state: State) =>
  state.createPlaylist.selectedVeskIdsToRemoveMap;
export const playlistSubjectSelector = (state: State) => state.createPlaylist.subject;
export const editedPlaylistSelector = (state: State) => state.createPlaylist.editedPlaylist;

/** A new one that the server hasn't got is on its way, or waits for another try. */
export const isPostKeptSelector = (state: State & KeptSavesRoot) =>
  savesOf(thingOf('playlist', null, state.createPlaylist.playlistNumber))(state).length > 0;

// No screen asks for these yet.
export const playlistSettingsSelector = (state: State) => state.createPlaylist.playlistSettings;
export const playlistDescriptionSelector = (state: State) => state.createPlaylist.description;
