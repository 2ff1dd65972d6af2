import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { setHomeActiveTab, Tabs } from '@/core/home_state/homeScreenSlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import {
  createPlaylistSelector,
  editedPlaylistSelector,
} from '@/data/content/open_playlist/createPlaylistSelectors';
import {
  resetCreatePlaylistState,
  updatePlaylist,
  type CreatePlaylistState,
} from '@/data/content/open_playlist/createPlaylistSlice';
import { triggerCreatedQuizTransactionalCommunication } from '@/data/content/playlists/playlistActions';
import type { PlaylistRecord } from '@/data/content/records/playlistRecords';
import { isWeb } from '@/platform/os';
import { useRenaming } from '@/shared/creation/useRenaming';
import { EShareItemType } from '@/shared/share/share_panel/sharePanelRecords';
import { ShareSection } from '@/shared/share/share_section/ShareSection';
import { GenericButton } from '@/ui/buttons/GenericButton';
import { HomeButton } from '@/ui/buttons/HomeButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { KeyboardAwareView } from '@/ui/form/KeyboardAwareView';
import { Header } from '@/ui/headers/Header';
import { calcHeight, calcWidth } from '@/ui/scaling/scaling';
import { Text } from '@/ui/text/Text';
import { colors, fontSizes, radii, tones } from '@/ui/theme/theme';
import { BgMagicIcon } from '@/ui/widgets/BgMagicIcon';
import { containsQuestions } from '../edit_quiz/quizEntries';
import { isQuizHaveQuestions } from './isQuizHaveQuestions';
import { QuizCover } from './QuizCover';
import { QuizNameInput } from './QuizNameInput';

/** The end of a creation: the quiz can be renamed, looked at and shared. */
export function QuizCreated() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const { editedPlaylist, subject, selectedVesks, savesUnderWay } =
    useSelector(createPlaylistSelector);
  const { rename } = useRenaming(undefined, 'rename_quiz');
  const quizId = editedPlaylist?.id;
  const hasQuestions = isQuizHaveQuestions(editedPlaylist);
  const isMissingQuestions = !hasQuestions && containsQuestions(selectedVesks);

  useEffect(() => {
    if (isFocused && quizId) dispatch(triggerCreatedQuizTransactionalCommunication({ quizId }));
  }, [dispatch, isFocused, quizId]);
  useResetOnLeaving(quizId);

  const backToFeed = () => {
    dispatch(trackEvent({ event: 'back_to_my_feed', props: { playlist_id: quizId } }));
    dispatch(setHomeActiveTab(Tabs.FEED));
    navigate(Routes.HomeStack.StackName, { screen: Routes.HomeStack.Home });
  };

  return (
    <View style={styles.screen}>
      <View aria-hidden style={styles.stars}>
        <BgMagicIcon width="100%" height="100%" />
      </View>
      <Header
        headerLeft={() => <HomeButton />}
        style={styles.header}
        title={t('quizCreated.title')}
      />
      <KeyboardAwareView contentContainerStyle={styles.content}>
        <QuizCover hasQuestions={hasQuestions} />
        <QuizNameInput name={subject} onRename={rename} />
        {quizId && (
          <ShareSection
            disabled={!hasQuestions}
            from="quiz_created"
            shareData={editedPlaylist as PlaylistRecord}
            shareItemType={EShareItemType.PLAYLIST}
            subject={subject}
          />
        )}
        {isMissingQuestions && savesUnderWay === 0 ? (
          <View accessibilityRole="alert" style={styles.failed}>
            <Text style={styles.note}>{t('editQuiz.notSaved')}</Text>
            <GenericButton
              content={t('feedList.tryAgain')}
              onPress={() => dispatch(updatePlaylist())}
              width={180}
            />
          </View>
        ) : (
          !hasQuestions &&
          !isMissingQuestions && (
            <Text style={styles.note}>
              {t('share.toShareAQuizItMustContainAtLeastOneQuestion')}
            </Text>
          )
        )}
        <Touchable onPress={backToFeed} style={styles.back}>
          <Text style={styles.backLabel}>{t('playlistCreated.backToMyFeed')}</Text>
        </Touchable>
      </KeyboardAwareView>
    </View>
  );
}

/** What was opened since then stays. */
function useResetOnLeaving(quizId?: number) {
  const store = useStore<{ createPlaylist: CreatePlaylistState }>();
  const reset = useEffectEvent(() => {
    const isOpen = editedPlaylistSelector(store.getState())?.id === quizId;
    if (isOpen) store.dispatch(resetCreatePlaylistState());
  });
  useEffect(() => () => reset(), []);
}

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
  failed: { alignItems: 'center', gap: 12 },
  note: {
    maxWidth: 320,
    marginTop: calcHeight(6),
    color: tones.secondaryText,
    fontSize: fontSizes.s14,
    lineHeight: 1.4 * fontSizes.s14,
    textAlign: 'center',
  },
  back: {
    marginTop: calcHeight(10),
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: radii.small,
  },
  backLabel: { color: tones.secondaryText, fontSize: fontSizes.s15, textAlign: 'center' },
});
