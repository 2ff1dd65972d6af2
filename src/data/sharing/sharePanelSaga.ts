import {
  call,
  cancel,
  fork,
  put,
  select,
  takeEvery,
  type FixedTask,
  type SagaGenerator,
} from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { reported } from '@/core/workflows/reported';
import { updateEditedPlaylistShareMode } from '@/data/content/open_playlist/createPlaylistSlice';
import { showFailure } from '@/data/content/saving/showFailure';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { fetchPlaylist, updatePlaylist } from '@/data/content/playlists/playlistApi';
import { EShareMode } from '@/data/content/records/shareMode';
import { indexVesks, updateFeedVesk, updateSelectedVesk } from '@/data/content/vesks/veskActions';
import { fetchVesk, updateVeskData } from '@/data/content/vesks/veskApi';
import { isSelectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import {
  EShareItemType,
  ESharePanelCallbackType,
  isPlaylist,
  type ShareItem,
  type ShareModeChange,
} from './sharePanelRecords';
import {
  changePlaylistShareMode,
  changeVeskShareMode,
  shareDataSelector,
  shareModeChangeFail,
  shareModeChangeSuccess,
  sharePanelFromSelector,
} from './sharePanelSlice';

export function* sharePanelSaga() {
  yield* takeEvery(
    changeVeskShareMode,
    latestOfItem(untilSignOut(reported('changeVeskShareModeSaga', changeVeskShareModeSaga))),
  );
  yield* takeEvery(
    changePlaylistShareMode,
    latestOfItem(
      untilSignOut(reported('changePlaylistShareModeSaga', changePlaylistShareModeSaga)),
    ),
  );
}

type Change = { payload: ShareModeChange };

/** A newer change of one item ends the one before; those of others go on to their own end. */
function latestOfItem(work: (change: Change) => SagaGenerator<void>) {
  const running = new Map<number, FixedTask<void>>();
  return function* replace(change: Change) {
    const { itemId } = change.payload;
    const before = running.get(itemId);
    if (before) yield* cancel(before);
    running.set(itemId, yield* fork(work, change));
  };
}

function* changeVeskShareModeSaga({ payload: { itemId, callbackType, body } }: Change) {
  const oldMode = (yield* select(shareDataSelector))?.sharing_mode;
  try {
    const { data: vesk } = yield* call(updateVeskData, itemId, body);
    const props = { vesk_id: vesk.id, ...body };
    yield* put(trackEvent({ event: 'vesk_change_sharing_mode', props }));
    yield* call(refreshOthers, vesk, callbackType);
    // What nobody may open is not to be found by the knowledge service either.
    const modes: Array<EShareMode | undefined> = [oldMode, body.sharing_mode];
    if (oldMode !== body.sharing_mode && modes.includes(EShareMode.NO_ONE)) {
      yield* put(indexVesks({ veskIds: [itemId] }));
    }
    yield* put(shareModeChangeSuccess(vesk));
  } catch (error) {
    yield* put(shareModeChangeFail({ itemId, itemType: EShareItemType.VESK }));
    yield* call(showFailure, 'changeVeskShareModeSaga', error);
    yield* call(readAgain, () => fetchVesk(itemId), callbackType);
  }
}

function* changePlaylistShareModeSaga({ payload: { itemId, callbackType, body } }: Change) {
  const from = yield* select(sharePanelFromSelector);
  try {
    const { data: playlist } = yield* call(updatePlaylist, itemId, body);
    const props = { playlist_id: playlist.id, ...body, from };
    yield* put(trackEvent({ event: 'playlist_change_sharing_mode', props }));
    yield* call(refreshOthers, playlist, callbackType);
    yield* put(shareModeChangeSuccess(playlist));
  } catch (error) {
    yield* put(shareModeChangeFail({ itemId, itemType: EShareItemType.PLAYLIST }));
    yield* call(showFailure, 'changePlaylistShareModeSaga', error);
    yield* call(readAgain, () => fetchPlaylist(itemId), callbackType);
  }
}

/**
 * A change that this one replaced may have reached the server all the same: nobody should take an
 * open item for a closed one.
 */
function* readAgain(
  fetch: () => Promise<{ data: ShareItem }>,
  callbackType: ESharePanelCallbackType | null,
) {
  try {
    const { data } = yield* call(fetch);
    yield* call(refreshOthers, data, callbackType);
    yield* put(shareModeChangeSuccess(data));
  } catch {
    // The user has been told already that the server can't be reached.
  }
}

/** The sections of a vesk may be in the middle of a change there: only the mode goes on. */
function* refreshOthers(item: ShareItem, callbackType: ESharePanelCallbackType | null) {
  const { id, sharing_mode } = item;
  if (!callbackType) return;
  if (isPlaylist(item)) {
    if (callbackType === ESharePanelCallbackType.NEW_PLAYLIST) {
      yield* put(updateEditedPlaylistShareMode(sharing_mode));
    }
    yield* put(setPlaylists([item]));
    return;
  }
  const isInEditor = yield* select(isSelectedVeskSelector(id));
  if (isInEditor) yield* put(updateSelectedVesk({ sharing_mode }));
  yield* put(updateFeedVesk({ veskId: id, vesk: { sharing_mode } }));
}
