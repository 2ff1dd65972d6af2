import { all, call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { copyItem } from '@/data/content/item_tasks/copyItem';
import { followUp } from '@/data/content/item_tasks/followUp';
import { unchangedSince } from '@/data/content/item_tasks/unchangedSince';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { showFailure } from '@/data/content/saving/showFailure';
import * as actions from './playlistActions';
import type { clonePlaylist as clonePlaylistAction } from './playlistActions';
import { clonePlaylist, cloneQuiz, deletePlaylist, fetchPlaylist } from './playlistApi';
import { startPlaylistRun } from './playlistCoverSagas';
import { playlistsMapSelector } from './playlistSelectors';

/** Completes playlists that a page listed. All are stored at once, so that the cards draw once. */
export function* fetchFullPlaylistsSaga({
  payload: ids,
}: ReturnType<typeof actions.fetchFullPlaylists>) {
  const before = yield* select(playlistsMapSelector);
  const answers = yield* all(ids.map(id => call(fetchOne, id)));
  const playlists = answers.flatMap(answer => answer ?? []);
  const missing = ids.filter((_, index) => !answers[index]);
  if (missing.length) yield* put(actions.fetchFullPlaylistsFailure(missing));
  const now = yield* select(playlistsMapSelector);
  yield* put(actions.setPlaylists(unchangedSince(before, now, playlists)));
}

function* fetchOne(id: number): SagaGenerator<PlaylistRecord | undefined> {
  try {
    return (yield* call(() => followUp(() => fetchPlaylist(id)))).data;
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
    // Gone already: a second tap, or somebody else.
    if (describeError(error).status === 404) return;
    yield* put(actions.deletePlaylistFailure(id));
    yield* call(showFailure, 'deletePlaylistSaga', error);
    yield* put(loadNextPage({ reset: true }));
  }
}

/** Quizzes, too. */
export function* clonePlaylistRequestSaga({
  payload: { playlist, org },
}: ReturnType<typeof clonePlaylistAction>) {
  const { id, is_quiz } = playlist;
  yield* copyItem({
    workflow: 'clonePlaylistRequestSaga',
    item: playlist,
    org,
    startRun: startPlaylistRun,
    send: target =>
      is_quiz ? cloneQuiz({ ...target, quiz: id }) : clonePlaylist({ ...target, playlist: id }),
    idName: 'playlist_id',
  });
}
