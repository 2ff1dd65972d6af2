import { StackActions, useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { setHomeActiveTab, Tabs } from '@/core/home_state/homeScreenSlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { setPlaylistToEdit } from '@/data/content/open_playlist/createPlaylistSlice';
import { triggerCreatedPlaylistTransactionalCommunication } from '@/data/content/playlists/playlistActions';
import { playlistItemSelector } from '@/data/content/playlists/playlistSelectors';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { isWeb } from '@/platform/os';
import { HomeButton } from '@/ui/buttons/HomeButton';
import { SettingsButton } from '@/ui/buttons/SettingsButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { EditVeskNameInput } from '@/ui/form/EditVeskNameInput';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import { Header } from '@/ui/headers/Header';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';
import { BgMagicIcon } from '@/ui/widgets/BgMagicIcon';
import { useRenaming } from '@/shared/creation/useRenaming';
import { SharePlaylist } from '../SharePlaylist';
import { VesksContainerWrapper } from '../VesksContainerWrapper';
import { PlaylistSettingsModal } from '../PlaylistSettingsModal';
import { PlaylistNameInput } from './PlaylistNameInput';
import { PostFailed, Posting } from './WhilePosting';

/** The end of a creation: the playlist gets its name, cover and learners. */
export function PlaylistCreated({ navigation }: { navigation: VeskScreenNavigation }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const { editedPlaylist, isPosting, subject } = useSelector(createPlaylistSelector);
  const playlistId = editedPlaylist?.id;
  const stored = useSelector(playlistItemSelector(playlistId));
  const { rename, sendNow } = useRenaming();
  const [areSettingsShown, setAreSettingsShown] = useState(false);
  const closeSettings = () => setAreSettingsShown(false);

  useEffect(() => {
    if (!isFocused || isPosting || !playlistId) return;
    dispatch(triggerCreatedPlaylistTransactionalCommunication({ playlistId }));
  }, [dispatch, isFocused, isPosting, playlistId]);

  const backToFeed = () => {
    dispatch(trackEvent({ event: 'back_to_my_feed', props: { playlist_id: playlistId } }));
    dispatch(setHomeActiveTab(Tabs.FEED));
    navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
  };
  const edit = () => {
    dispatch(trackEvent({ event: 'edit_playlist_btn', props: { playlist_id: playlistId } }));
    sendNow();
    closeSettings();
    // The stores may lack the newest name until the server has answered.
    const playlist = { ...((stored ?? editedPlaylist) as PlaylistRecord), subject };
    dispatch(setPlaylistToEdit({ playlist }));
    // The creation is over: no way leads back to it.
    navigation.getParent()?.dispatch(StackActions.replace(Routes.EditPlaylistStack.StackName));
  };
  const backLink = (
    <Touchable onPress={backToFeed} style={styles.back}>
      <Text style={styles.backLabel}>{t('playlistCreated.backToMyFeed')}</Text>
    </Touchable>
  );

  if (isPosting) return <Posting />;
  if (!playlistId) return <PostFailed>{backLink}</PostFailed>;
  return (
    <View style={styles.screen}>
      <View aria-hidden style={styles.stars}>
        <BgMagicIcon width="100%" height="100%" />
      </View>
      <Header
        headerLeft={() => <HomeButton />}
        headerRight={() => (
          <EditVeskNameInput dataSet={settingsDataSet} onPress={() => setAreSettingsShown(true)} />
        )}
        style={styles.header}
        title={t('playlistCreated.title')}
      />
      <KeyboardAwareView contentContainerStyle={styles.content}>
        <VesksContainerWrapper />
        <PlaylistNameInput onRename={rename} />
        <SharePlaylist from="playlist_created" />
        {backLink}
      </KeyboardAwareView>
      <PlaylistSettingsModal
        isVisible={areSettingsShown}
        onClose={closeSettings}
        left={<SettingsButton label={t('playlistCreated.settings.edit')} onPress={edit} />}
      />
    </View>
  );
}

const settingsDataSet = { cy: 'playlist-settings' };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  header: { backgroundColor: 'transparent' },
  stars: {
    ...StyleSheet.absoluteFill,
    bottom: undefined,
    height: calcHeight(isWeb ? 846 : 445),
    opacity: 0.13,
    pointerEvents: 'none',
  },
  content: {
    alignItems: 'center',
    paddingTop: calcHeight(16),
    paddingHorizontal: calcWidth(16),
    paddingBottom: calcHeight(32),
  },
  back: {
    marginTop: calcHeight(10),
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: radii.small,
  },
  backLabel: { color: tones.secondaryText, fontSize: fontSizes.s15, textAlign: 'center' },
});
