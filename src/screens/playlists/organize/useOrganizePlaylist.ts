import { useNavigationState } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { dayjs } from '@/core/texts/dates';
import { giveUpWork } from '@/core/unsaved_work/unsavedWork';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import {
  cleanSelectedToRemoveVesks,
  postPlaylist,
  removeSelectedVesks,
  setPlaylistSubject,
  updatePlaylist,
  updatePlaylistSettings,
  updateSelectedVesks,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { deletePlaylist } from '@/data/content/playlists/playlistActions';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { showAlert } from '@/platform/alert/showAlert';
import { isWeb } from '@/platform/os';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { moved } from '@/ui/sorting/moved';

/** What can be done with the vesks of the playlist in work. */
export function useOrganizePlaylist(navigation: VeskScreenNavigation) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { subject, selectedVesks, selectedVeskIdsToRemoveMap, editMode, editedPlaylist, ...copy } =
    useSelector(createPlaylistSelector);
  const [isRemoving, setIsRemoving] = useState(false);
  const isLeaving = useRef(false);
  const playlist_id = editedPlaylist?.id;
  const markedCount = Object.keys(selectedVeskIdsToRemoveMap).length;
  const areAllMarked = markedCount === selectedVesks.length;

  const track = useCallback(
    (event: string, props?: object) =>
      dispatch(trackEvent({ event, props: { playlist_id, ...props } })),
    [dispatch, playlist_id],
  );

  // All vesks were given up on the screen above.
  const isCurrentScreen = useIsCurrentScreen();
  const isEmpty = selectedVesks.length === 0;
  useEffect(() => {
    if (isCurrentScreen && isEmpty && !isLeaving.current) navigation.goBack();
  }, [isCurrentScreen, isEmpty, navigation]);

  const deleteAll = (id: number) => {
    leaveForHome();
    dispatch(deletePlaylist(id, subject));
    track('delete');
  };
  /** Nothing of a new playlist is left: back to where it was begun. */
  const leaveCreation = () => {
    isLeaving.current = true;
    if (isWeb) leaveForHome();
    else giveUpWork(() => navigation.getParent()?.goBack());
  };

  return {
    selectedVesks,
    editMode,
    isLinear: copy.playlistSettings.is_linear,
    isRemoving,
    markedCount,
    areAllMarked,
    move(from: number, to: number) {
      track('playlist_change_order');
      dispatch(updateSelectedVesks(moved(selectedVesks, selectedVesks[from].id, to - from)));
    },
    toggleLinear() {
      const is_on = !copy.playlistSettings.is_linear;
      track('playlist_change_toggle', { toggle_type: 'is_linear', is_on });
      dispatch(updatePlaylistSettings('is_linear'));
    },
    toggleRemoving: useCallback(() => {
      track('remove_vesks_trash_btn');
      setIsRemoving(isOn => !isOn);
      dispatch(cleanSelectedToRemoveVesks());
    }, [dispatch, track]),
    removeMarked() {
      if (areAllMarked && editMode && playlist_id) {
        showAlert({
          title: t('common.areYouSure'),
          message: t('deletePlaylistModal.description'),
          buttons: [
            { text: t('common.cancel') },
            { text: t('common.yes'), isDangerous: true, onPress: () => deleteAll(playlist_id) },
          ],
        });
        return;
      }
      track('remove_vesks_from_playlist', { number_of_vesks: markedCount });
      setIsRemoving(false);
      if (areAllMarked) leaveCreation();
      dispatch(removeSelectedVesks());
    },
    /** Saves a playlist that there is already, or posts the new one. */
    finish() {
      if (!navigation.isFocused()) return;
      if (editMode) {
        dispatch(updatePlaylist());
        navigation.goBack();
        track('save_playlist_order_btn');
        return;
      }
      // The feed tells it from others, should nobody give it a better name.
      const now = dayjs();
      const day = { day: now.date(), month: now.format('MMMM') };
      dispatch(setPlaylistSubject(t('playlistCreated.proposedName', day)));
      dispatch(postPlaylist());
      // No way leads back into the steps of a playlist that is made.
      const created = { name: Routes.CreatePlaylistStack.PlaylistCreated };
      navigation.reset({ index: 0, routes: [created] });
      track('continue_playlist_order_btn');
    },
  };
}

/** Whether the caller's screen is the uppermost of its own stack. */
function useIsCurrentScreen() {
  const lastIndex = useNavigationState(state => state.routes.length - 1);
  const [ownIndex] = useState(lastIndex);
  return lastIndex === ownIndex;
}
