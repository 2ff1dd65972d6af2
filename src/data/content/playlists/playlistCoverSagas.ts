import { call, put, select } from 'typed-redux-saga';
import { updateEditedPlaylist } from '@/data/content/open_playlist/createPlaylistSlice';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { coverChanger } from '@/data/content/item_tasks/coverChanger';
import { itemRunStarter } from '@/data/content/item_tasks/itemRun';
import { uploadCover } from '@/data/content/item_tasks/uploadCover';
import {
  setPlaylistInProgress,
  setPlaylists,
  type updatePlaylistCover,
  type uploadPlaylistCoverImage,
} from './playlistActions';
import { updatePlaylist } from './playlistApi';
import { playlistInProgressSelector } from './playlistSelectors';

export const startPlaylistRun = itemRunStarter({
  selector: playlistInProgressSelector,
  setInProgress: setPlaylistInProgress,
});

const changeCover = coverChanger({
  startRun: startPlaylistRun,
  change: updatePlaylist,
  *store(id, covers) {
    yield* put(setPlaylists([{ id, ...covers }]));
    const edited = yield* select(editedPlaylistSelector);
    if (edited?.id === id) yield* put(updateEditedPlaylist(covers));
  },
});

/** The cover becomes a picture that is online already. */
export function* updatePlaylistCoverSaga({ payload }: ReturnType<typeof updatePlaylistCover>) {
  const cover = { linked_cover_url: payload.uri };
  yield* call(changeCover, 'updatePlaylistCoverSaga', payload.playlistId, async () => cover);
}

export function* uploadPlaylistCoverImageSaga({
  payload: { playlistId, ...picture },
}: ReturnType<typeof uploadPlaylistCoverImage>) {
  yield* call(changeCover, 'uploadPlaylistCoverImageSaga', playlistId, () => uploadCover(picture));
}
