import { copyOf, type CreatePlaylistState } from './playlistCopies';

type State = { createPlaylist: CreatePlaylistState };

export const createPlaylistSelector = (state: State) => state.createPlaylist;
/** Also one that was left while it is being saved. */
export const playlistCopySelector = (playlistNumber: number) => (state: State) =>
  copyOf(state.createPlaylist, playlistNumber);
export const selectedVesksSelector = (state: State) => state.createPlaylist.selectedVesks;
export const selectedVeskIdsToRemoveMapSelector = (state: State) =>
  state.createPlaylist.selectedVeskIdsToRemoveMap;
export const playlistSettingsSelector = (state: State) => state.createPlaylist.playlistSettings;
export const playlistSubjectSelector = (state: State) => state.createPlaylist.subject;
export const playlistDescriptionSelector = (state: State) => state.createPlaylist.description;
export const editedPlaylistSelector = (state: State) => state.createPlaylist.editedPlaylist;
