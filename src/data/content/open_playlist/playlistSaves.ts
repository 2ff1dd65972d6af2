import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import { failureOf } from '@/core/errors/failureOf';
import { createPlaylistSelector, playlistCopySelector } from './createPlaylistSelectors';
import {
  playlistSaveBegun,
  playlistSaved,
  playlistSaveEnded,
  postAndUpdatePlaylistError,
  postAndUpdatePlaylistSuccess,
  type postPlaylist,
} from './createPlaylistSlice';
import type { PlaylistCopy } from './playlistCopies';
import { inTurn } from '@/data/content/saving/inTurn';
import { showFailure } from '@/data/content/saving/showFailure';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import * as playlistApi from '@/data/content/playlists/playlistApi';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { formatNewPlaylist, formatStoredPlaylist } from './playlistBody';

/** Keeps the working copy of a playlist while something is saved for it, also when it is left. */
export function* keepCopy(
  playlistNumber: number,
  workflow: () => SagaGenerator<unknown>,
): SagaGenerator<void> {
  const organization = yield* select(activeOrganizationSelector);
  yield* put(playlistSaveBegun({ playlistNumber, organization }));
  try {
    yield* workflow();
  } finally {
    yield* put(playlistSaveEnded(playlistNumber));
  }
}

/**
 * Saves a playlist or quiz as it is at the tap. A change that comes while a new one is being posted
 * waits for that answer and becomes a change of the same playlist.
 */
export function playlistSaves() {
  const saveInTurn = inTurn(savePlaylist);

  return function* savePlaylistSaga({ payload }: ReturnType<typeof postPlaylist>) {
    const playlistNumber = payload ?? (yield* select(createPlaylistSelector)).playlistNumber;
    yield* keepCopy(playlistNumber, function* () {
      const copy = yield* select(playlistCopySelector(playlistNumber));
      // A quiz begins without questions; a playlist without vesks is the rest of one that was left.
      if (!copy?.is_quiz && !copy?.editedPlaylist?.id && !copy?.selectedVesks.length) return;
      // A second tap on the same content is told by comparing.
      const content = { ...copy, isPosting: false, savesUnderWay: 0 };
      yield* call(saveInTurn, playlistNumber, { content });
    });
  };
}

/** Answers the playlist as the server has it, if it has it. */
function* savePlaylist(
  sent: PlaylistCopy,
  before?: Partial<PlaylistRecord>,
): SagaGenerator<Partial<PlaylistRecord>> {
  const stored = before?.id ? before : (sent.editedPlaylist ?? {});
  const isShown = function* isShown() {
    return (yield* select(createPlaylistSelector)).playlistNumber === sent.playlistNumber;
  };
  try {
    const { data: playlist } = stored.id
      ? yield* call(
          playlistApi.updatePlaylist,
          stored.id,
          formatStoredPlaylist(sent, stored.vesk_shares),
        )
      : yield* call(playlistApi.postOrUpdatePlaylist, formatNewPlaylist(sent));
    if (!stored.id) yield* call(trackNewPlaylist, playlist);
    if (yield* isShown()) yield* put(postAndUpdatePlaylistSuccess());
    yield* put(playlistSaved({ sent, playlist }));
    if ((yield* select(activeOrganizationSelector)).id === playlist.organization) {
      yield* put(setPlaylists([playlist]));
      if (!stored.id) yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
    }
    return playlist;
  } catch (error) {
    const isInFront = yield* isShown();
    if (isInFront) yield* put(postAndUpdatePlaylistError());
    // The end of a playlist's creation says itself that it isn't saved, and offers another try.
    const isSaid = isInFront && !stored.id && !sent.is_quiz && failureOf(error) === 'server';
    if (isSaid) yield* put(logError({ event: 'postPlaylistSaga: error', error }));
    else yield* call(showFailure, stored.id ? 'updatePlaylistSaga' : 'postPlaylistSaga', error);
    return stored;
  }
}

function* trackNewPlaylist({ id, is_quiz, vesk_shares }: PlaylistRecord) {
  yield* put(
    trackEvent(
      is_quiz
        ? { event: 'save_quiz', props: { quiz_id: id } }
        : {
            event: 'save_playlist',
            props: { playlist_id: id, vesks_id: vesk_shares.map(share => share.id) },
          },
    ),
  );
}
