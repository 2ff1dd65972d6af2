import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import type { AuthState } from '@/data/accounts/auth/authSlice';
import type { SectionSave } from '@/data/content/open_vesk/createVeskActions';
import { patchPlaylist } from '@/data/content/playlists/playlistActions';
import type { PlaylistState } from '@/data/content/playlists/playlistSlice';
import { type KeptSave, type KeptSavesRoot, thingOf } from '@/data/content/saving/keptSaves';
import { partsOf } from '@/data/content/saving/recordChanges';
import { isPostKeptSelector } from './createPlaylistSelectors';
import { changesOf } from './playlistBody';
import type { CreatePlaylistState } from './playlistCopy';
import { keptPost, newPlaylistSelector } from './playlistPosts';

interface Root extends KeptSavesRoot {
  createPlaylist: CreatePlaylistState;
  playlist: PlaylistState;
}

/** A new quiz is posted with its first vesk. */
const isFirstVeskKeptSelector = ({ keptSaves, createPlaylist }: Root) =>
  Object.values(keptSaves).some(
    ({ again }) =>
      (again as { payload?: SectionSave }).payload?.inQuiz?.quiz.playlistNumber ===
      createPlaylist.playlistNumber,
  );

/** What would be lost of the playlist or quiz in work if it were left now. */
export function unsavedPlaylistPartsSelector(state: Root): UnsavedPart[] {
  const { editedPlaylist, is_quiz, subject, selectedVesks } = state.createPlaylist;
  const { id } = editedPlaylist ?? {};
  if (id) {
    return state.playlist.deletedPlaylists[id] ? [] : partsOf(changesOf(state.createPlaylist));
  }
  if (isPostKeptSelector(state)) return [];
  if (is_quiz) return subject && !isFirstVeskKeptSelector(state) ? ['quiz'] : [];
  return selectedVesks.length ? ['playlist'] : [];
}

/** The same as a save that a later start of the app can finish. */
export function playlistDraftSelector(state: Root & { auth: AuthState }): KeptSave | undefined {
  const parts = unsavedPlaylistPartsSelector(state);
  if (parts.length === 0) return undefined;
  const { editedPlaylist, subject: name } = state.createPlaylist;
  if (!editedPlaylist?.id) return keptPost(newPlaylistSelector(state));
  const id = `${thingOf('playlist', editedPlaylist.id)}: changes`;
  const unsaved = state.keptSaves[id] as KeptSave | undefined;
  return {
    id,
    parts,
    name,
    typed: { ...unsaved?.typed, ...changesOf(state.createPlaylist) },
    base: { ...editedPlaylist, ...unsaved?.base },
    again: patchPlaylist(editedPlaylist.id),
  };
}
