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
  const { dispatch } = useStore<RootState>();
  const intro = useVeskIntro({ navigation, isEditMode, isQuiz: true });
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
        from={Routes.CreateQuizStack.QuizTellYourStory}
        isEditMode={isEditMode}
        isQuiz
        onSkip={skip}
        openImportMediaPanel={openImportMediaPanel}
      />
      <VideoUploadingOverlay
        isVisible={intro.isVideoUploading}
        onContinue={() => openQuiz(navigation)}
      />
    </View>
  );
});

const styles = StyleSheet.create({ screen: { flex: 1 } });
