import type { CreatePlaylistState } from './playlistCopy';

import { isKeptSelector, type KeptSavesRoot, thingOf } from '@/data/content/saving/keptSaves';

type State = { createPlaylist: CreatePlaylistState };

export const createPlaylistSelector = (state: State) => state.createPlaylist;
export const selectedVesksSelector = (state: State) => state.createPlaylist.selectedVesks;
export const selectedVeskIdsToRemoveMapSelector = (state: State) =>
  state.createPlaylist.selectedVeskIdsToRemoveMap;
export const playlistSubjectSelector = (state: State) => state.createPlaylist.subject;
export const editedPlaylistSelector = (state: State) => state.createPlaylist.editedPlaylist;

/** A new one that the server hasn't got is on its way, or waits for another try. */
export const isPostKeptSelector = (state: State & KeptSavesRoot) =>
  isKeptSelector(thingOf('playlist', null, state.createPlaylist.playlistNumber))(state);

// No screen asks for these yet.
export const playlistSettingsSelector = (state: State) => state.createPlaylist.playlistSettings;
export const playlistDescriptionSelector = (state: State) => state.createPlaylist.description;
