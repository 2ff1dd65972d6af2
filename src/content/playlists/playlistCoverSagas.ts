/*
 * Changes the cover of a playlist, either to an address from the action or to a picked image that
 * is uploaded first. Both sagas hand their requests to `changeCover`, which starts and ends the
 * run and writes the new address to the playlist records and, where it applies, to the playlist
 * being edited.
 */
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { updateEditedPlaylist } from '@/content/create_playlist/createPlaylistSlice';
import { editedPlaylistSelector } from '@/content/create_playlist/createPlaylistSelectors';
import { showFailure } from '@/content/creation/showFailure';
import type { ItemRun } from '@/content/item_tasks/itemRun';
import { uploadCover } from '@/content/item_tasks/uploadCover';
import { EInProgressTask } from '@/content/vesks/itemTasks';
import {
  setPlaylists,
  type updatePlaylistCover,
  type uploadPlaylistCoverImage,
} from './playlistActions';
import { updatePlaylist } from './playlistApi';
import { startPlaylistRun } from './startPlaylistRun';

/** The cover becomes a picture that is online already. */
export function* updatePlaylistCoverSaga({ payload }: ReturnType<typeof updatePlaylistCover>) {
  const { playlistId, uri } = payload;
  yield* call(changeCover, 'updatePlaylistCoverSaga', playlistId, function* () {
    yield* call(updatePlaylist, playlistId, { linked_cover_url: uri });
    return uri;
  });
}

export function* uploadPlaylistCoverImageSaga({
  payload: { playlistId, ...picked },
}: ReturnType<typeof uploadPlaylistCoverImage>) {
  yield* call(changeCover, 'uploadPlaylistCoverImageSaga', playlistId, function* (run: ItemRun) {
    const { id, image } = yield* call(uploadCover, picked);
    // Another cover was chosen during the upload.
    if (!(yield* run.isNewest())) return null;
    // The upload answers an image id and an address, and the patch needs both; only the address
    // goes back to `changeCover`.
    yield* call(updatePlaylist, playlistId, { cover: id, linked_cover_url: image });
    return image;
  });
}

/** `change` answers the address of the new cover, or null when it gave way to a newer one. */
function* changeCover(
  workflow: string,
  playlistId: number,
  change: (run: ItemRun) => SagaGenerator<string | null>,
): SagaGenerator<void> {
  const run = yield* call(startPlaylistRun, playlistId, EInProgressTask.COVER);
  try {
    const address = yield* change(run);
    // A null address skips `run.end` altogether, so the progress mark is left to the newer run.
    if (!address || !(yield* run.end('SUCCESS'))) return;
    const cover = { linked_cover_url: address, cover_url: address };
    // Only the id and the two cover fields are given; the other fields of the stored playlist
    // stay.
    yield* put(setPlaylists([{ id: playlistId, ...cover }]));
    const edited = yield* select(editedPlaylistSelector);
    // The playlist being edited is kept apart from the records, so it needs the cover as well.
    if (edited?.id === playlistId) yield* put(updateEditedPlaylist(cover));
  } catch (error) {
    yield* call(showFailure, workflow, error);
    yield* run.end('ERROR');
  }
}
