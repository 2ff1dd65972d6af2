import { all, call, put, select } from 'typed-redux-saga';
import { logError, trackEvent } from '@/app/core/activity/appActivitySlice';
import { showFailure } from '@/content/creation/showFailure';
import { followUp } from '@/content/item_tasks/followUp';
import * as actions from './playlistActions';
import { deletePlaylist, fetchPlaylist, updatePlaylist } from './playlistApi';
import { playlistItemSelector } from './playlistSelectors';

/** Completes playlists that a page listed. All are stored at once, so that the cards draw once. */
export function* fetchFullPlaylistsSaga({
  payload: ids,
}: ReturnType<typeof actions.fetchFullPlaylists>) {
  const fetched = yield* all(ids.map(id => call(fetchOne, id)));
  yield* put(actions.setPlaylists(fetched.flatMap(playlist => playlist ?? [])));
}

function* fetchOne(id: number) {
  try {
    const before = yield* select(playlistItemSelector(id));
    const { data } = yield* call(() => followUp(() => fetchPlaylist(id)));
    // What was changed since the request left is newer than its answer.
    return (yield* select(playlistItemSelector(id))) === before ? data : undefined;
  } catch (error) {
    yield* put(logError({ event: 'fetchFullPlaylistsSaga: error', error }));
    return undefined;
  }
}

/** The playlist has left the stores already; after a failure it returns with the next page. */
export function* deletePlaylistSaga({ payload: id }: ReturnType<typeof actions.deletePlaylist>) {
  try {
    yield* put(trackEvent({ event: 'delete_playlist_creation' }));
    yield* call(deletePlaylist, id);
  } catch (error) {
    yield* call(showFailure, 'deletePlaylistSaga', error);
  }
}

/** Playlist id to its newest patch: answers may come in another order than they were asked for. */
const newestPatch = new Map<number, object>();

export function* patchPlaylist({ payload }: ReturnType<typeof actions.patchPlaylist>) {
  const { playlistId, playlist } = payload;
  newestPatch.set(playlistId, payload);
  try {
    const { data } = yield* call(updatePlaylist, playlistId, playlist);
    if (newestPatch.get(playlistId) === payload) yield* put(actions.setPlaylists([data]));
  } catch (error) {
    yield* call(showFailure, 'patchPlaylist', error);
  }
}
