import { StackActions, useIsFocused } from '@react-navigation/native';
import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { setPlaylistToEdit } from '@/data/content/open_playlist/createPlaylistSlice';
import { triggerCreatedPlaylistTransactionalCommunication } from '@/data/content/playlists/playlistActions';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { BackToFeed, type BackToFeedProps } from '@/shared/creation/BackToFeed';
import { CreatedScreen } from '@/shared/creation/CreatedScreen';
import { NameField } from '@/shared/creation/NameField';
import { PostAgain } from '@/shared/creation/PostAgain';
import { useRenaming } from '@/shared/creation/useRenaming';
import { WaitingAnimation } from '@/shared/creation/WaitingAnimation';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { MessagePage } from '@/ui/page/MessagePage';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';
import { PlaylistSettingsModal } from '../PlaylistSettingsModal';
import { SharePlaylist } from '../SharePlaylist';
import { VesksContainerWrapper } from '../VesksContainerWrapper';

/** The end of a creation: the playlist gets its name, cover and learners. */
export function PlaylistCreated({ navigation }: { navigation: VeskScreenNavigation }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const { editedPlaylist, isPosting, subject } = useSelector(createPlaylistSelector);
  const playlistId = editedPlaylist?.id;
  const stored = useSelector(playlistItemSelector(playlistId));
  const rename = useRenaming();
  const [areSettingsShown, setAreSettingsShown] = useState(false);
  const closeSettings = () => setAreSettingsShown(false);

  useEffect(() => {
    if (!isFocused || isPosting || !playlistId) return;
    dispatch(triggerCreatedPlaylistTransactionalCommunication({ playlistId }));
  }, [dispatch, isFocused, isPosting, playlistId]);

  const backToFeed = { tracked: { playlist_id: playlistId } };
  const edit = () => {
    dispatch(trackEvent({ event: 'edit_playlist_btn', props: { playlist_id: playlistId } }));
    closeSettings();
    dispatch(setPlaylistToEdit({ playlist: stored ?? (editedPlaylist as PlaylistRecord) }));
    // The creation is over: no way leads back to it.
    navigation.getParent()?.dispatch(StackActions.replace(Routes.EditPlaylistStack.StackName));
  };

  if (isPosting) return <Posting />;
  if (!playlistId) return <PostFailed backToFeed={backToFeed} />;
  return (
    <>
      <CreatedScreen
        title={t('playlistCreated.title')}
        settings={{ dataSet: settingsDataSet, onPress: () => setAreSettingsShown(true) }}
        edit={{ label: t('playlistCreated.settings.edit'), onPress: edit }}
        backToFeed={backToFeed}
      >
        <VesksContainerWrapper />
        <NameField
          isEmptiedOnFocus
          label={t('playlistCreated.name')}
          longest={LONGEST_NAME}
          onRename={rename}
          testID="playlist-input-name"
          value={subject}
        />
        <SharePlaylist from="playlist_created" />
      </CreatedScreen>
      <PlaylistSettingsModal isVisible={areSettingsShown} onClose={closeSettings} />
    </>
  );
}

const settingsDataSet = { cy: 'playlist-settings' };
const LONGEST_NAME = 40;

/** The playlist is on its way, also when the screen is left. */
function Posting() {
  const { t } = useTranslation();
  return (
    <MessagePage picture={<WaitingAnimation />} title={t('playlistCreated.animationScreenText')} />
  );
}

/** The server has no playlist yet. What was chosen is still there. */
function PostFailed({ backToFeed }: { backToFeed: BackToFeedProps }) {
  const { t } = useTranslation();
  return (
    <MessagePage
      picture={
        <CloudAlert color={colors.lightPrimaryBlue} size={calcWidth(56)} strokeWidth={1.25} />
      }
      title={t('playlistCreated.failed.title')}
      text={t('playlistCreated.failed.description')}
    >
      <PostAgain />
      <BackToFeed {...backToFeed} />
    </MessagePage>
  );
}
