import isEqual from 'fast-deep-equal';
import {
  call,
  fork,
  join,
  put,
  select,
  type FixedTask,
  type SagaGenerator,
} from 'typed-redux-saga';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { activeOrganizationSelector } from '@/data/accounts/auth/authSelectors';
import type { AuthState } from '@/data/accounts/auth/authSlice';
import type { OrganizationRecord } from '@/data/accounts/userRecords';
import { loadNextPage } from '@/data/content/feed/feedSlice';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { postOrUpdatePlaylist } from '@/data/content/playlists/playlistApi';
import type { PlaylistState } from '@/data/content/playlists/playlistSlice';
import { EObjectType } from '@/data/content/records/feedRecords';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { createOnce, type Origin, originSelector } from '@/data/content/saving/createOnce';
import { thingOf } from '@/data/content/saving/keptSaves';
import { untilSaved } from '@/data/content/saving/untilSaved';
import { playlistPosted, postPlaylist } from './createPlaylistSlice';
import { formatNewPlaylist } from './playlistBody';
import type { CreatePlaylistState, PlaylistCopy } from './playlistCopy';

/** A playlist or quiz that the server hasn't got, as it was at the tap. */
export interface NewPlaylist extends PlaylistCopy {
  playlistNumber: number;
  organization: Partial<OrganizationRecord>;
  origin: Origin;
  /** An earlier try has failed. */
  isAgain?: boolean;
}

interface Root {
  auth: AuthState;
  playlist: PlaylistState;
  createPlaylist: CreatePlaylistState;
}

export const newPlaylistSelector = (state: Root): NewPlaylist => {
  const { subject, description, selectedVesks, is_quiz, ...copy } = state.createPlaylist;
  const { playlistSettings, linkedCoverUrl, playlistNumber } = copy;
  return {
    subject,
    description,
    selectedVesks,
    is_quiz,
    playlistSettings,
    linkedCoverUrl,
    playlistNumber,
    organization: activeOrganizationSelector(state),
    origin: originSelector(state.playlist.playlistsMap)(state),
  };
};

export const keptPost = (playlist: NewPlaylist) => ({
  id: `${thingOf('playlist', null, playlist.playlistNumber)}: all`,
  parts: [playlist.is_quiz ? ('quiz' as const) : ('playlist' as const)],
  name: playlist.subject,
  typed: {},
  again: postPlaylist({ ...playlist, isAgain: true }),
});

/** Posts each new playlist once, whoever needs it meanwhile. Answers nothing when it has failed. */
export function playlistPosts() {
  const posts = new Map<number, FixedTask<PlaylistRecord | undefined>>();

  return function* post(playlist: NewPlaylist): SagaGenerator<PlaylistRecord | undefined> {
    const { playlistNumber } = playlist;
    const before = posts.get(playlistNumber);
    const task =
      before && (before.isRunning() || before.result())
        ? before
        : yield* fork(postOnce, before ? { ...playlist, isAgain: true } : playlist);
    posts.set(playlistNumber, task);
    return yield* join(task);
  };
}

function* postOnce(sent: NewPlaylist): SagaGenerator<PlaylistRecord | undefined> {
  const { playlistNumber } = sent;
  const end = yield* untilSaved('postPlaylistSaga', keptPost(sent), function* save() {
    const playlist = yield* call(createPlaylist, sent);
    yield* call(trackNewPlaylist, playlist);
    yield* put(playlistPosted({ playlistNumber, playlist }));
    return playlist;
  });
  if (!end?.saved) {
    yield* put(playlistPosted({ playlistNumber }));
    return undefined;
  }
  const playlist = end.saved;
  if ((yield* select(activeOrganizationSelector)).id === playlist.organization) {
    yield* put(setPlaylists([playlist]));
    yield* put(loadNextPage({ withBaseFiltersAndSorting: true }));
  }
  return playlist;
}

function createPlaylist(sent: NewPlaylist) {
  const { isAgain = false, origin, is_quiz, subject, selectedVesks, organization } = sent;
  const vesks = selectedVesks.map(({ id }) => id).sort();
  return createOnce({
    isAgain,
    origin,
    type: is_quiz ? EObjectType.quiz : EObjectType.playlist,
    isIt: (playlist: PlaylistRecord) =>
      playlist.subject === subject &&
      isEqual(playlist.vesk_shares.map(({ vesk }) => vesk).sort(), vesks),
    create: () => postOrUpdatePlaylist(formatNewPlaylist(sent, organization)),
  });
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
