import { all, call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import { type Failure, failureOf } from '@/core/errors/failureOf';
import { copyItem } from '@/data/content/copying/copyItem';
import { deleteItem } from '@/data/content/saving/deleteItem';
import { followUp } from '@/core/http/followUp';
import { unchangedSince } from '@/data/content/records/unchangedSince';
import { EObjectType } from '@/data/content/records/feedRecords';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import * as actions from './playlistActions';
import type { clonePlaylist as clonePlaylistAction } from './playlistActions';
import { clonePlaylist, cloneQuiz, deletePlaylist, fetchPlaylist } from './playlistApi';
import { playlistsMapSelector } from './playlistSelectors';

/** Completes playlists that a page listed. All are stored at once, so that the cards draw once. */
export function* fetchFullPlaylistsSaga({
  payload: ids,
}: ReturnType<typeof actions.fetchFullPlaylists>) {
  const before = yield* select(playlistsMapSelector);
  const answers = yield* all(ids.map(id => call(fetchOne, id)));
  const playlists = answers.flatMap(({ playlist }) => playlist ?? []);
  const failures = answers.flatMap(({ failure }, index) =>
    failure ? [[ids[index], failure]] : [],
  );
  if (failures.length) yield* put(actions.fetchFullPlaylistsFailure(Object.fromEntries(failures)));
  const now = yield* select(playlistsMapSelector);
  yield* put(actions.setPlaylists(unchangedSince(before, now, playlists)));
}

function* fetchOne(id: number): SagaGenerator<{ playlist?: PlaylistRecord; failure?: Failure }> {
  try {
    return { playlist: (yield* call(() => followUp(() => fetchPlaylist(id)))).data };
  } catch (error) {
    yield* put(logError({ event: 'fetchFullPlaylistsSaga: error', error }));
    return { failure: failureOf(error) };
  }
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
