import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { deletePlaylist } from '@/data/content/playlists/playlistActions';
import { leaveForHome } from '@/core/unsaved_work/leaveForHome';
import { HomeButton } from '@/ui/buttons/HomeButton';
import { LinkButton } from '@/ui/buttons/LinkButton';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { EditNameInput } from '@/ui/form/EditNameInput';
import { EditVeskNameInput } from '@/ui/form/EditVeskNameInput';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import { Header } from '@/ui/headers/Header';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { useRenaming } from '@/shared/creation/useRenaming';
import { useResetOnLeaving } from '@/shared/creation/useResetOnLeaving';
import { SharePlaylist } from '../SharePlaylist';
import { VesksContainerWrapper } from '../VesksContainerWrapper';
import { PlaylistSettingsModal } from '../PlaylistSettingsModal';
import { EPlaylistSectionType, PlaylistSectionItem } from './PlaylistSectionItem';

const settingsDataSet = { cy: 'playlist-settings' };
const keepName = () => {};

/** The hub of a saved playlist: everything of it is changed from here. */
export function EditPlaylist() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { editedPlaylist, subject } = useSelector(createPlaylistSelector);
  const rename = useRenaming('edit_playlist');
  const [dialog, setDialog] = useState<'settings' | 'delete'>();
  const closeDialog = () => setDialog(undefined);
  const id = editedPlaylist?.id;
  useResetOnLeaving();

  const remove = () => {
    if (!id) return;
    const props = editedPlaylist.is_quiz ? { quiz_id: id } : { playlist_id: id };
    dispatch(trackEvent({ event: 'delete', props }));
    closeDialog();
    leaveForHome();
    dispatch(deletePlaylist(id, subject));
  };

  return (
    <View style={styles.screen}>
      <Header
        headerLeft={() => <HomeButton />}
        headerRight={() => (
          <EditVeskNameInput dataSet={settingsDataSet} onPress={() => setDialog('settings')} />
        )}
        title={t('editPlaylist.title')}
      />
      <KeyboardAwareView contentContainerStyle={styles.content}>
        <VesksContainerWrapper />
        {/* The field calls twice with one name. */}
        <EditNameInput
          onAccept={rename}
          onChangeText={keepName}
          placeholder={t('playlistCreated.name')}
          value={subject}
        />
        <View style={styles.sections}>
          <PlaylistSectionItem type={EPlaylistSectionType.EDIT} />
        </View>
        <SharePlaylist isEdit from="edit_playlist" />
      </KeyboardAwareView>
      <PlaylistSettingsModal
        isVisible={dialog === 'settings'}
        onClose={closeDialog}
        left={
          <LinkButton
            isDangerous
            label={t('playlistCreated.settings.delete')}
            onPress={() => setDialog('delete')}
          />
        }
      />
      <BlueAndRedButtonsModal
        description={t('deletePlaylistModal.description')}
        isVisible={dialog === 'delete'}
        leftButtonLabel={t('deletePlaylistModal.cancel')}
        onClose={closeDialog}
        onRightButtonClick={remove}
        rightButtonLabel={t('deletePlaylistModal.delete')}
        title={t('deletePlaylistModal.title')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: {
    alignItems: 'center',
    paddingTop: calcHeight(16),
    paddingHorizontal: calcWidth(16),
    paddingBottom: calcHeight(32),
  },
  sections: {
    flexDirection: 'row',
    justifyContent: 'center',
    marginVertical: calcHeight(8),
    marginBottom: calcHeight(24),
  },
});
