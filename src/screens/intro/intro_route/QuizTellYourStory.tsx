import { useIsFocused } from '@react-navigation/native';
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { trackEvent } from '@/core/activity/appActivitySlice';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { updatePlaylist } from '@/data/content/open_playlist/createPlaylistSlice';
import { openQuiz } from '@/flows/openers/openQuiz';
import type { RootState } from '@/root/store/rootReducer';
import { VideoUploadingOverlay } from '@/screens/intro/intro_overlays/VideoUploadingOverlay';
import { TellYourStory } from '@/screens/intro/intro_step/TellYourStory';
import { MediaViewer } from '@/shared/media/players/MediaViewer';
import type { MediaViewerProps } from '@/shared/media/players/mediaViewerProps';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { useVeskIntro } from './useVeskIntro';
import { withQuizVesk } from './withQuizVesk';

interface Props {
  navigation: VeskScreenNavigation;
  route: ScreenRoute<'QuizTellYourStory'>;
}

/** The intro step of a quiz. What is chosen becomes a vesk of its own, the first of the quiz. */
export const QuizTellYourStory = withQuizVesk(function QuizTellYourStory({
  navigation,
  route,
}: Props) {
  const { isEditMode = false, openImportMediaPanel } = route.params ?? {};
  const { t } = useTranslation();
  const { dispatch } = useStore<RootState>();
  const isFocused = useIsFocused();
  const { onVideoEditorResult: _, ...intro } = useVeskIntro({
    navigation,
    isEditMode,
    isQuiz: true,
  });

  // Nothing plays under another screen.
  const renderMediaViewer = useCallback(
    (viewer: MediaViewerProps) => (isFocused ? <MediaViewer {...viewer} /> : null),
    [isFocused],
  );
  const skip = () => {
    if (!navigation.isFocused()) return;
    dispatch(trackEvent({ event: 'skip_intro_creation', props: { type: 'quiz' } }));
    dispatch(updatePlaylist());
    openQuiz(navigation);
  };

  return (
    <View style={styles.screen}>
      <TellYourStory
        {...intro}
        navigation={navigation}
        title={t('tellYourStory.quizTitle')}
        from={Routes.CreateQuizStack.QuizTellYourStory}
        isEditMode={isEditMode}
        isQuiz
        onSkip={skip}
        openImportMediaPanel={openImportMediaPanel}
        renderMediaViewer={renderMediaViewer}
      />
      <VideoUploadingOverlay
        isVisible={intro.isVideoUploading}
        onContinue={() => openQuiz(navigation)}
      />
    </View>
  );
});

const styles = StyleSheet.create({ screen: { flex: 1 } });
