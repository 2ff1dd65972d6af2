import { call, put, select, type SagaGenerator } from 'typed-redux-saga';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { createPlaylistSelector, playlistCopySelector } from './createPlaylistSelectors';
import {
  playlistSaveBegun,
  playlistSaved,
  playlistSaveEnded,
  postPlaylist,
  updatePlaylist,
} from './createPlaylistSlice';
import type { CreatePlaylistState, PlaylistCopy } from './playlistCopies';
import { inTurn } from '@/data/content/saving/inTurn';
import { thingOf } from '@/data/content/saving/keptSaves';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import * as playlistApi from '@/data/content/playlists/playlistApi';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { formatNewPlaylist, formatStoredPlaylist } from './playlistBody';
import { unsavedPartsOf } from './unsavedPlaylistParts';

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
      const state = yield* select(playlistCopySelector(playlistNumber));
      const { leftCopies: _, newestNumber: __, ...copy } = state as CreatePlaylistState;
      // A quiz begins without questions; a playlist without vesks is the rest of one that was left.
      if (!copy.is_quiz && !copy.editedPlaylist?.id && !copy.selectedVesks?.length) return;
      // A second tap on the same content is told by comparing.
      const content = { ...copy, isPosting: false, savesUnderWay: 0 };
      const id = copy.editedPlaylist?.id;
      const [save, workflow] = id
        ? [updatePlaylist, 'updatePlaylistSaga']
        : [postPlaylist, 'postPlaylistSaga'];
      const parts = unsavedPartsOf(content);
      const kept = parts.length > 0 && {
        id: `${thingOf('playlist', id, playlistNumber)}: content`,
        parts,
        name: copy.subject,
        typed: content,
        again: save(playlistNumber, content),
      };
      yield* call(saveInTurn, playlistNumber, { workflow, content, kept: kept || undefined });
    });
  };
}

/** Answers the playlist as the server has it. */
function* savePlaylist(sent: PlaylistCopy, before?: PlaylistRecord): SagaGenerator<PlaylistRecord> {
  const stored = before ?? sent.editedPlaylist ?? {};
  const { data: playlist } = stored.id
    ? yield* call(
        playlistApi.updatePlaylist,
        stored.id,
        formatStoredPlaylist(sent, stored.vesk_shares),
      )
    : yield* call(playlistApi.postOrUpdatePlaylist, formatNewPlaylist(sent));
  if (!stored.id) yield* call(trackNewPlaylist, playlist);
  yield* put(playlistSaved({ sent, playlist }));
  if ((yield* select(activeOrganizationSelector)).id === playlist.organization) {
    yield* put(setPlaylists([playlist]));
    if (!stored.id) yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
  }
  return playlist;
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
