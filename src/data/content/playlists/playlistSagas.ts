import { all, call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import { describeError } from '@/core/errors/describeError';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { copyItem } from '@/data/content/item_tasks/copyItem';
import { followUp } from '@/data/content/item_tasks/followUp';
import { itemRunStarter } from '@/data/content/item_tasks/itemRun';
import { unchangedSince } from '@/data/content/item_tasks/unchangedSince';
import { EObjectType } from '@/data/content/records/feedRecords';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { tellRefusal } from '@/data/content/saving/inTurn';
import { saveBegun, saveEnded, thingOf } from '@/data/content/saving/keptSaves';
import * as actions from './playlistActions';
import type { clonePlaylist as clonePlaylistAction } from './playlistActions';
import { clonePlaylist, cloneQuiz, deletePlaylist, fetchPlaylist } from './playlistApi';
import { playlistInProgressSelector, playlistsMapSelector } from './playlistSelectors';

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
export function* deletePlaylistSaga(again: ReturnType<typeof actions.deletePlaylist>) {
  const { payload: id, meta: name } = again;
  const kept = {
    id: `deletion of ${thingOf('playlist', id)}`,
    parts: [],
    name,
    typed: {},
    again,
    isDeletion: true,
  };
  yield* put(saveBegun(kept));
  try {
    yield* put(trackEvent({ event: 'delete_playlist_creation' }));
    yield* call(deletePlaylist, id);
  } catch (error) {
    // Gone already: a second tap, or somebody else.
    if (describeError(error).status !== 404) {
      yield* put(actions.deletePlaylistFailure(id));
      yield* call(tellRefusal, { workflow: 'deletePlaylistSaga', kept }, error);
      yield* put(loadNextPage({ reset: true }));
      return;
    }
  }
  yield* put(saveEnded(kept));
}

const startPlaylistRun = itemRunStarter({
  selector: playlistInProgressSelector,
  setInProgress: actions.setPlaylistInProgress,
});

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
    type: is_quiz ? EObjectType.quiz : EObjectType.playlist,
    known: yield* select(playlistsMapSelector),
  });
}
