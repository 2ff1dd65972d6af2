import { all, call, put, select } from 'typed-redux-saga';
import { logError, trackEvent } from '@/app/core/activity/appActivitySlice';
import { showFailure } from '@/content/creation/showFailure';
import { loadNextPage } from '@/content/feed/feedSlice';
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
    const request = () => fetchPlaylist(id);
    const first = yield* call(() => followUp(request));
    const isCurrent = (yield* select(playlistItemSelector(id))) === before;
    // What was saved since the request left may be missing in its answer.
    return (isCurrent ? first : yield* call(() => followUp(request))).data;
  } catch (error) {
    yield* put(logError({ event: 'fetchFullPlaylistsSaga: error', error }));
    return undefined;
  }
}

/** The playlist has left the stores already; after a failure the feed brings it back. */
export function* deletePlaylistSaga({ payload: id }: ReturnType<typeof actions.deletePlaylist>) {
  try {
    yield* put(trackEvent({ event: 'delete_playlist_creation' }));
    yield* call(deletePlaylist, id);
  } catch (error) {
    yield* call(showFailure, 'deletePlaylistSaga', error);
    yield* put(loadNextPage({ reset: true }));
  }
}

export function* patchPlaylist({ payload }: ReturnType<typeof actions.patchPlaylist>) {
  const { playlistId, playlist } = payload;
  try {
    const { data } = yield* call(updatePlaylist, playlistId, playlist);
    yield* put(actions.setPlaylists([data]));
  } catch (error) {
    yield* call(showFailure, 'patchPlaylist', error);
  }
}
