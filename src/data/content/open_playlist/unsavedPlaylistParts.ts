import type { UnsavedPart } from '@/core/unsaved_work/unsavedWork';
import type { PlaylistState } from '@/data/content/playlists/playlistSlice';
import { introFirst, type CreatePlaylistState } from './playlistCopies';

interface Root {
  createPlaylist: CreatePlaylistState;
  playlist: PlaylistState;
}

/** What would be lost of the playlist or quiz in work if it were left now. */
export function unsavedPlaylistPartsSelector({ createPlaylist, playlist }: Root): UnsavedPart[] {
  const { editedPlaylist, selectedVesks, playlistSettings, subject, is_quiz } = createPlaylist;
  if (createPlaylist.savesUnderWay > 0) return [];
  if (!editedPlaylist?.id) {
    if (is_quiz) return subject ? ['quiz'] : [];
    return selectedVesks.length ? ['playlist'] : [];
  }
  if (playlist.deletedPlaylists[editedPlaylist.id]) return [];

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
