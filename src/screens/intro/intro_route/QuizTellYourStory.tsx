import { useIsFocused } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenRoute } from '@/core/routes/routeParams';
import { Routes } from '@/core/routes/Routes';
import { VideoUploadingOverlay } from '@/screens/intro/intro_overlays/VideoUploadingOverlay';
import { TellYourStory } from '@/screens/intro/intro_step/TellYourStory';
import { MediaViewer } from '@/shared/media/players/MediaViewer';
import type { MediaViewerProps } from '@/shared/media/players/mediaViewerProps';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { useQuizIntro } from './useQuizIntro';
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
  const isFocused = useIsFocused();
  const { cancelUpload, isTryingAgain, percent, ...intro } = useQuizIntro({
    navigation,
    isEditMode,
  });

  // Nothing plays under another screen.
  const renderMediaViewer = useCallback(
    (viewer: MediaViewerProps) => (isFocused ? <MediaViewer {...viewer} /> : null),
    [isFocused],
  );

  return (
    <View style={styles.screen}>
      <TellYourStory
        {...intro}
        navigation={navigation}
        from={Routes.CreateQuizStack.QuizTellYourStory}
        isControlsDisabledOnLoading
        isEditMode={isEditMode}
        openImportMediaPanel={openImportMediaPanel}
        renderMediaViewer={renderMediaViewer}
        withDelete={false}
      />
      <VideoUploadingOverlay
        isTryingAgain={isTryingAgain}
        isVisible={intro.isVideoUploading}
        onCancel={cancelUpload}
        percent={percent}
      />
    </View>
  );
});

const styles = StyleSheet.create({ screen: { flex: 1 } });
