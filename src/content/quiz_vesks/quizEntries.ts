/*
 * Adds a saved vesk to its quiz in one of three ways. A quiz open in the editor gets the entry in
 * its selection and is saved by an action. One that was left and has an id is patched on the
 * server, and one that was left without an id is saved from its snapshot. An entry that is already
 * listed is not added again.
 */
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { createPlaylistSelector } from '@/content/create_playlist/createPlaylistSelectors';
import {
  postPlaylist,
  type SelectedVeskEntry,
  updatePlaylist,
  updateSelectedVesks,
} from '@/content/create_playlist/createPlaylistSlice';
import { showFailure } from '@/content/creation/showFailure';
import { fetchPlaylist, updatePlaylist as patchPlaylist } from '@/content/playlists/playlistApi';
import { formatUpdatedPlaylistVeskShares, introFirst } from './playlistBody';
import type { PlaylistInWork, playlistSaves } from './playlistSaves';

/** Puts saved vesks into the quiz that they were written for, also when it was left since. */
export const quizEntries = ({ save, idOf }: ReturnType<typeof playlistSaves>) =>
  function* addToQuiz(quiz: PlaylistInWork, entry: SelectedVeskEntry): SagaGenerator<void> {
    const shown = yield* select(createPlaylistSelector);
    const quizId = idOf(quiz.playlist);
    // A quiz that was opened again may have another number, so the id is compared as well.
    const isShown =
      shown.playlistNumber === quiz.playlist.playlistNumber ||
      (quizId !== undefined && shown.editedPlaylist?.id === quizId);
    if (!isShown && quizId !== undefined) {
      yield* call(addToStoredQuiz, quizId, entry);
      return;
    }
    const playlist = isShown ? shown : quiz.playlist;
    if (playlist.selectedVesks.some(({ id }) => id === entry.id)) return;
    const selectedVesks = introFirst([...playlist.selectedVesks, entry]);
    if (isShown) {
      // Must come before the save action, which carries no payload and so relies on the selection
      // in the state.
      yield* put(updateSelectedVesks(selectedVesks));
      yield* put(quizId === undefined ? postPlaylist() : updatePlaylist());
    } else {
      yield* call(save, { ...quiz, playlist: { ...playlist, selectedVesks } });
    }
  };

/** Its list may have changed since it was left. */
function* addToStoredQuiz(quizId: number, entry: SelectedVeskEntry) {
  try {
    const { data } = yield* call(fetchPlaylist, quizId);
    // Entries go by the id of the vesk, not of the share: share 70 of vesk 7 becomes an entry with
    // id 7.
    const entries = data.vesk_shares.map(share => ({ ...share, id: share.vesk }));
    if (entries.some(({ id }) => id === entry.id)) return;
    const vesk_shares = formatUpdatedPlaylistVeskShares([...entries, entry], data.vesk_shares);
    yield* call(patchPlaylist, quizId, { vesk_shares });
  } catch (error) {
    yield* call(showFailure, 'updatePlaylistSaga', error);
  }
}
