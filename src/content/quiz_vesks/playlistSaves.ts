/*
 * Saves the playlist or quiz in work. `readPlaylistInWork` takes a snapshot, `save` lines it up by
 * playlist number, and `savePlaylist` posts it or patches the stored playlist, depending on
 * whether an id is known when its turn comes. The answer goes to the playlist records, and back to
 * the editor if the same playlist is still open there. Each call of `playlistSaves` has its own
 * queue and its own list of ids.
 */
import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/accounts/auth/authSelectors';
import type { OrganizationRecord } from '@/accounts/records/userRecords';
import { trackEvent } from '@/app/core/activity/appActivitySlice';
import { createPlaylistSelector } from '@/content/create_playlist/createPlaylistSelectors';
import {
  type CreatePlaylistState,
  postAndUpdatePlaylistError,
  postAndUpdatePlaylistSuccess,
  setPlaylistToEdit,
  updateEditedPlaylist,
} from '@/content/create_playlist/createPlaylistSlice';
import { inTurn } from '@/content/creation/inTurn';
import { showFailure } from '@/content/creation/showFailure';
import { loadNextPage } from '@/content/feed/feedSlice';
import { setPlaylists } from '@/content/playlists/playlistActions';
import * as playlistApi from '@/content/playlists/playlistApi';
import type { PlaylistRecord } from '@/content/records/playlistRecords';
import { formatNewPlaylist, formatStoredPlaylist } from './playlistBody';

/** A playlist or quiz as it is at a tap. */
export interface PlaylistInWork {
  playlist: CreatePlaylistState;
  /**
   * Part of the snapshot, so that a new playlist is formatted for the organization of the tap even
   * if another one is active by the time it is sent.
   */
  organization: Partial<OrganizationRecord>;
}

export function* readPlaylistInWork(): SagaGenerator<PlaylistInWork> {
  return {
    playlist: yield* select(createPlaylistSelector),
    organization: yield* select(activeOrganizationSelector),
  };
}

/**
 * A change that comes while a new playlist is being posted waits for that answer and becomes a change
 * of the same playlist.
 */
export function playlistSaves() {
  const saveInTurn = inTurn(savePlaylist);
  const ids = new Map<number, number>();

  return {
    *save(content: PlaylistInWork): SagaGenerator<void> {
      const { playlistNumber } = content.playlist;
      // A first post that failed answers an empty object, so a number gets an id only after the
      // server has given one.
      const end = yield* call(saveInTurn, playlistNumber, { content });
      if (end?.outcome.id) ids.set(playlistNumber, end.outcome.id);
    },

    /** Known here also when the playlist was left before it was posted. */
    idOf: ({ editedPlaylist, playlistNumber }: CreatePlaylistState) =>
      editedPlaylist?.id ?? ids.get(playlistNumber),
  };
}

/** Answers the playlist as the server has it, if it has it. */
function* savePlaylist(
  { playlist: sent, organization }: PlaylistInWork,
  before?: Partial<PlaylistRecord>,
): SagaGenerator<Partial<PlaylistRecord>> {
  // The save before this one wins over the snapshot, which may date from before the post. If that
  // save answered id 60, this one patches 60 instead of posting a second playlist; if it answered
  // no id, the snapshot decides.
  const stored = before?.id ? before : (sent.editedPlaylist ?? {});
  const isCurrent = function* isCurrent() {
    return (yield* select(createPlaylistSelector)).playlistNumber === sent.playlistNumber;
  };
  try {
    const { data: playlist } = stored.id
      ? yield* call(
          playlistApi.updatePlaylist,
          stored.id,
          formatStoredPlaylist(sent, stored.vesk_shares),
        )
      : yield* call(playlistApi.postOrUpdatePlaylist, formatNewPlaylist(sent, organization));
    if (!stored.id) yield* call(trackNewPlaylist, playlist);
    // After a switch of organization the records and the feed belong to another one, so the answer
    // is not put there.
    if ((yield* select(activeOrganizationSelector)).id === organization.id) {
      yield* put(setPlaylists([playlist]));
      if (!stored.id) yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
    }
    if (yield* isCurrent()) yield* call(takeOver, playlist, sent);
    return playlist;
  } catch (error) {
    if (yield* isCurrent()) yield* put(postAndUpdatePlaylistError());
    yield* call(showFailure, stored.id ? 'updatePlaylistSaga' : 'postPlaylistSaga', error);
    // Returned rather than thrown, so that the next save in the queue still learns an id that was
    // known.
    return stored;
  }
}

const typedFields = [
  'subject',
  'description',
  'selectedVesks',
  'playlistSettings',
  'linkedCoverUrl',
] as const;

/** What was changed since the request stays, and goes out with the next one. */
function* takeOver(playlist: PlaylistRecord, sent: CreatePlaylistState) {
  yield* put(postAndUpdatePlaylistSuccess());
  // Comes before the comparison below, so the edited playlist has its server id even when newer
  // input is kept.
  yield* put(updateEditedPlaylist(playlist));
  const shown = yield* select(createPlaylistSelector);
  // Compared by identity with the snapshot: if "First we" was sent and the editor shows "First
  // weeks" by now, the editor is not reset. An array rebuilt with equal contents counts as changed
  // too.
  if (typedFields.some(field => shown[field] !== sent[field])) return;
  const editMode = Boolean(sent.editedPlaylist?.id) && sent.editMode;
  yield* put(setPlaylistToEdit({ playlist, editMode }));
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
