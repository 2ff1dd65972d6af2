import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import type { PlaylistState } from '@/data/content/playlists/playlistSlice';
import { type KeptSavesRoot, thingOf, typedSelector } from '@/data/content/saving/keptSaves';
import {
  introFirst,
  isSameContent,
  type CreatePlaylistState,
  type PlaylistCopy,
} from './playlistCopies';

interface Root extends KeptSavesRoot {
  createPlaylist: CreatePlaylistState;
  playlist: PlaylistState;
}

/** What would be lost of the playlist or quiz in work if it were left now. */
export function unsavedPlaylistPartsSelector({ createPlaylist: copy, playlist, keptSaves }: Root) {
  const { id } = copy.editedPlaylist ?? {};
  if (copy.savesUnderWay > 0 || (id && playlist.deletedPlaylists[id])) return [];
  const thing = thingOf('playlist', id, copy.playlistNumber);
  const kept = typedSelector<PlaylistCopy>(thing)({ keptSaves });
  return isSameContent(copy, kept) ? [] : unsavedPartsOf(copy);
}

/** What the server hasn't got of it. */
export function unsavedPartsOf(copy: PlaylistCopy): UnsavedPart[] {
  const { editedPlaylist, selectedVesks, playlistSettings, subject, is_quiz } = copy;
  if (!editedPlaylist?.id) {
    if (is_quiz) return subject ? ['quiz'] : [];
    return selectedVesks.length ? ['playlist'] : [];
  }
  const saved = (editedPlaylist.vesk_shares ?? []).map(({ vesk, playlist_section }) => ({
    id: vesk,
    playlist_section,
  }));
  const idsOf = (entries: typeof selectedVesks) =>
    introFirst(entries)
      .map(({ id }) => id)
      .join();
  const isOrderSaved =
    idsOf(selectedVesks) === idsOf(saved) &&
    playlistSettings.is_linear === (editedPlaylist.is_linear ?? playlistSettings.is_linear);
  // The name of a playlist is saved by itself.
  const isNameSaved = !is_quiz || subject === editedPlaylist.subject;
  return [
    ...(isOrderSaved ? [] : (['order'] as const)),
    ...(isNameSaved ? [] : (['name'] as const)),
  ];
}
