import { call, delay, put, select, type SagaGenerator } from 'typed-redux-saga';
import { unchangedSince } from '@/data/content/item_tasks/unchangedSince';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { updateEditedPlaylist } from '@/data/content/open_playlist/createPlaylistSlice';
import { inTurn } from '@/data/content/saving/inTurn';
import {
  type KeptSave,
  keptSavesSelector,
  saveBegun,
  thingOf,
} from '@/data/content/saving/keptSaves';
import * as actions from './playlistActions';
import { updatePlaylist } from './playlistApi';
import { playlistItemSelector, playlistsMapSelector } from './playlistSelectors';

/** From the last letter of a name on, in ms, until it goes to the server. */
const PAUSE = 300;

/** Changes fields of a playlist. They show at once, wherever it stands. */
export function playlistPatches() {
  const saveInTurn = inTurn(sendPatch);

  return function* patchPlaylist(again: ReturnType<typeof actions.patchPlaylist>) {
    const { playlistId, playlist: typed } = again.payload;
    const shown = yield* select(playlistItemSelector(playlistId));
    if (shown) yield* put(actions.setPlaylists([{ id: playlistId, ...typed }]));
    const id = `${thingOf('playlist', playlistId)}: name`;
    const name = typed.subject ?? shown?.subject;
    const kept: KeptSave = { id, parts: ['name'], name, typed, again };
    yield* put(saveBegun(kept));
    yield* delay(PAUSE);
    const isNewest = (yield* select(keptSavesSelector))[id] === kept;
    const job = { workflow: 'patchPlaylist', content: again.payload, kept };
    if (isNewest) yield* call(saveInTurn, playlistId, job);
  };
}

function* sendPatch({ playlistId, playlist }: actions.PlaylistPatch): SagaGenerator<void> {
  const shown = yield* select(playlistsMapSelector);
  const { data } = yield* call(updatePlaylist, playlistId, playlist);
  const edited = yield* select(editedPlaylistSelector);
  if (edited?.id === playlistId) yield* put(updateEditedPlaylist(playlist));
  // The stores may hold another organization by now, or a newer change.
  const now = yield* select(playlistsMapSelector);
  if (now[playlistId]) yield* put(actions.setPlaylists(unchangedSince(shown, now, [data])));
}
