import { call, cancel, fork, put, select, takeEvery, type FixedTask } from 'typed-redux-saga';
import { untilSignOut } from '@/data/accounts/session/signInAttempt';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { updateEditedPlaylistShareMode } from '@/data/content/open_playlist/createPlaylistSlice';
import { showFailure } from '@/data/content/saving/showFailure';
import { tellOverwritten } from '@/data/content/saving/tellOverwritten';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { fetchPlaylist, updatePlaylist } from '@/data/content/playlists/playlistApi';
import { EShareMode } from '@/data/content/records/shareMode';
import { indexVesks, updateFeedVesk } from '@/data/content/vesks/veskActions';
import { fetchVesk, updateVeskData } from '@/data/content/vesks/veskApi';
import {
  EShareItemType,
  ESharePanelCallbackType,
  isPlaylist,
  type ShareItem,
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
  yield* takeEvery(changeVeskShareMode, latestOfItem('changeVeskShareModeSaga'));
  yield* takeEvery(changePlaylistShareMode, latestOfItem('changePlaylistShareModeSaga'));
}

type Change = ReturnType<typeof changeVeskShareMode | typeof changePlaylistShareMode>;

/** A newer change of one item ends the one before; those of others go on to their own end. */
function latestOfItem(workflow: string) {
  const work = untilSignOut(workflow, changeShareMode);
  const running = new Map<number, { task: FixedTask<void>; asked: EShareMode[] }>();
  return function* replace(change: Change) {
    const { itemId, body } = change.payload;
    const before = running.get(itemId);
    const asked = [...(before?.task.isRunning() ? before.asked : []), body.sharing_mode];
    if (before) yield* cancel(before.task);
    running.set(itemId, { task: yield* fork(work, workflow, change, asked), asked });
  };
}

/** `asked`: whatever the server may have got from here since it has last answered. */
function* changeShareMode(workflow: string, change: Change, asked: EShareMode[]) {
  const { itemId, callbackType, body } = change.payload;
  const isVesk = changeVeskShareMode.match(change);
  const fetch = () => (isVesk ? fetchVesk(itemId) : fetchPlaylist(itemId));
  const send = () => (isVesk ? updateVeskData(itemId, body) : updatePlaylist(itemId, body));
  const shown = (yield* select(shareDataSelector))?.sharing_mode;
  const from = yield* select(sharePanelFromSelector);
  try {
    const { sharing_mode: before } = (yield* call(fetch)).data;
    const { data: item } = yield* call(send);
    yield* put(
      isVesk
        ? trackEvent({ event: 'vesk_change_sharing_mode', props: { vesk_id: item.id, ...body } })
        : trackEvent({
            event: 'playlist_change_sharing_mode',
            props: { playlist_id: item.id, ...body, from },
          }),
    );
    yield* call(refreshOthers, item, callbackType);
    // What nobody may open is not to be found by the knowledge service either.
    const isClosed = (mode?: EShareMode) => mode === EShareMode.NO_ONE;
    const isOther = (mode?: EShareMode) => isClosed(mode) !== isClosed(body.sharing_mode);
    if (isVesk && [shown, before].some(isOther)) yield* put(indexVesks({ veskIds: [itemId] }));
    yield* put(shareModeChangeSuccess(item));
    if (![shown, ...asked].includes(before)) tellOverwritten(item.subject, ['viewers']);
  } catch (error) {
    const itemType = isVesk ? EShareItemType.VESK : EShareItemType.PLAYLIST;
    yield* put(shareModeChangeFail({ itemId, itemType }));
    yield* call(showFailure, workflow, error);
    yield* call(readAgain, fetch, callbackType);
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
  yield* put(updateFeedVesk({ veskId: id, vesk: { sharing_mode } }));
}
