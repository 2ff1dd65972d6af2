import { put, select } from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { copyItem } from '@/data/content/copying/copyItem';
import { deleteItem } from '@/data/content/saving/deleteItem';
import { fetchListed } from '@/data/content/records/fetchListed';
import { EObjectType } from '@/data/content/records/feedRecords';
import * as actions from './playlistActions';
import type { clonePlaylist as clonePlaylistAction } from './playlistActions';
import { clonePlaylist, cloneQuiz, deletePlaylist, fetchPlaylist } from './playlistApi';
import { playlistsMapSelector } from './playlistSelectors';

/** Completes playlists that a page listed. */
export function* fetchFullPlaylistsSaga({
  payload: ids,
}: ReturnType<typeof actions.fetchFullPlaylists>) {
  const name = 'fetchFullPlaylistsSaga';
  const answer = yield* fetchListed(name, ids, fetchPlaylist, playlistsMapSelector);
  yield* put(actions.fetchFullPlaylistsFailure(answer.failures));
  yield* put(actions.setPlaylists(answer.toStore));
}

export function* deletePlaylistSaga(again: ReturnType<typeof actions.deletePlaylist>) {
  yield* put(trackEvent({ event: 'delete_playlist_creation' }));
  yield* deleteItem({
    workflow: 'deletePlaylistSaga',
    kind: 'playlist',
    again,
    send: deletePlaylist,
    success: actions.deletePlaylistSuccess,
    failure: actions.deletePlaylistFailure,
  });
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
    send: target =>
      is_quiz ? cloneQuiz({ ...target, quiz: id }) : clonePlaylist({ ...target, playlist: id }),
    type: is_quiz ? EObjectType.quiz : EObjectType.playlist,
    known: yield* select(playlistsMapSelector),
  });
}
