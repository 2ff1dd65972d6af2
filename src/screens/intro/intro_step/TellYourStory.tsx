import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { setCurrentFlow, trackEvent } from '@/core/activity/appActivitySlice';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { giveUpWork } from '@/core/unsaved_work/unsavedWork';
import { useUnsavedPart, useUnsavedStep } from '@/core/unsaved_work/useUnsavedWork';
import {
  clearIntroResults,
  clearVeskCover,
  clearVeskMedia,
  deleteVeskIntro,
  resetQuestionSuggestion,
  resetSummarySuggestionCards,
} from '@/data/content/open_vesk/createVeskActions';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isWeb } from '@/platform/os';
import { useIntroEditor, type IntroEditor } from '@/screens/intro/intro_editor/useIntroEditor';
import { LoadingOverlay } from '@/screens/intro/intro_overlays/LoadingOverlay';
import { CreateIntroButtons } from '@/screens/intro/intro_sources/CreateIntroButtons';
import { YoutubeUploadModal } from '@/shared/media/youtube_import/YoutubeUploadModal';
import { EFileType } from '@/data/content/records/veskRecords';
import { youtubeStillAddress } from '@/shared/media/media_controller/uploadMedia';
import { IntroDialogs } from './IntroDialogs';
import type { IntroStep } from './introStep';
import { MediaLayout } from './MediaLayout';
import { SourceLayout } from './SourceLayout';
import type { TellYourStoryProps } from './tellYourStoryProps';
import { useIntroDialogs } from './useIntroDialogs';
import { useIntroHeader } from './useIntroHeader';
import { useIntroImports, type IntroImports } from './useIntroImports';
import { useIntroPick, type IntroPick } from './useIntroPick';
import { useIntroPlayer } from './useIntroPlayer';

const { HomeStack } = Routes;

/** The intro of a vesk or quiz: choose it, look at it, replace or delete it, go on. */
export function TellYourStory(props: TellYourStoryProps) {
  const { isEditMode = false, isIntroUpdated, isReplacing = false } = props;
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const veskId = useSelector(selectedVeskIdSelector);
  const pick = useIntroPick(props);
  const dialogs = useIntroDialogs();
  const player = useIntroPlayer(pick, isFocused);
  const save = useIntroSave(props, pick);
  useUnsavedPart('story', isIntroUpdated && !props.isKept);
  useUnsavedStep('story');

  const openReplaceDialog = () => {
    dispatch(trackEvent({ event: 'replace_intro' }));
    player.pause();
    dialogs.hide('delete');
    dialogs.show('replace');
  };
  const replaceAtOnce = useEffectEvent(() => {
    // Once: the next visit of the step is another matter.
    props.navigation.setParams({ isReplacing: false });
    if (pick.hasMedia) openReplaceDialog();
  });
  useEffect(() => {
    if (isFocused && isReplacing) replaceAtOnce();
  }, [isFocused, isReplacing]);
  const step: IntroStep = {
    props,
    pick,
    dialogs,
    pausePlayer: player.pause,
    openReplaceDialog,
  };
  const imports = useIntroImports(step, isFocused);
  const editor = useIntroEditor(step, imports);
  const { isCovered, cancelDownload } = editor;
  useIntroHeader(step, { isFocused, isCovered, cancelDownload });

  const deleteIntro = () => {
    dialogs.closeAll();
    pick.clear();
    dispatch(clearVeskCover());
    dispatch(clearVeskMedia());
    dispatch(clearIntroResults());
    dispatch(setCurrentFlow({ hasIntroVideo: false, videoUploadedToS3: false }));
    if (veskId) dispatch(deleteVeskIntro({ veskId }));
  };
  const skip = () => {
    cancelDownload();
    props.onSkip();
  };
  const goOn = () => {
    cancelDownload();
    save();
  };

  const sources = <IntroSources step={step} editor={editor} imports={imports} />;
  return (
    <View style={styles.step}>
      {pick.hasMedia ? (
        <MediaLayout step={step} player={player} editor={editor} onContinue={goOn} />
      ) : (
        <SourceLayout
          sources={sources}
          isQuiz={props.isQuiz}
          withTemplates={!props.isQuiz && !isEditMode}
          onSkip={isEditMode ? undefined : skip}
        />
      )}
      <LoadingOverlay isVisible={isCovered} />
      <IntroDialogs
        step={step}
        editor={editor}
        imports={imports}
        sources={sources}
        onDelete={deleteIntro}
        onLeave={() => {
          dialogs.closeAll();
          // Whatever lies under the step led into the vesk that is left.
          giveUpWork(() => navigate(HomeStack.StackName, { screen: HomeStack.Home }));
        }}
      />
      <YoutubeUploadModal
        ref={imports.youtubeModal}
        mediaControls={pick.controls}
        from={props.from}
        onClose={imports.onYoutubeLeft}
      />
      {pick.controls.dropZoneUploadingForWeb}
    </View>
  );
}

interface Props {
  step: IntroStep;
  editor: IntroEditor;
  imports: IntroImports;
}

/** The same cards where nothing is chosen yet, and in the dialog that replaces what is. */
function IntroSources({ step: { props, pick, dialogs }, editor, imports }: Props) {
  const { t } = useTranslation();
  const hasEditor = !isWeb || props.onWebVideoEditorContinue !== undefined;
  const upload = () => {
    void pick.controls.launchImageLibrary();
    dialogs.closeAll();
  };
  return (
    <CreateIntroButtons
      createMediaTitle={t('tellYourStory.create')}
      createMediaDescription={t(
        isWeb ? 'tellYourStory.composeDescription' : 'tellYourStory.createDescription',
      )}
      onCreateMediaPress={hasEditor ? editor.create : undefined}
      onUploadPress={upload}
      onOpenFromGalleryPress={editor.openGallery}
      onImportMediaPress={imports.openMenu}
      onDraftPress={() => void editor.openDrafts()}
      isCreateMediaDisabled={editor.isEditorOpen}
      isDraftDisabled={editor.isCovered || editor.isEditorOpen}
    />
  );
}

const { YOUTUBE, GOOGLE_SLIDES, IMAGE } = EFileType;
const savedAtOnce: readonly unknown[] = [YOUTUBE, GOOGLE_SLIDES, IMAGE];

/** Continue: what was picked goes to the screen around the step, which saves it. */
function useIntroSave(props: TellYourStoryProps, { controls, thumbnail }: IntroPick) {
  const { isIntroUpdated, onMediaSelect, onUploadVideo, handleRedirectToNextScreen } = props;
  const dispatch = useDispatch();

  const { media, mediaURI, mediaType, mimeType, youtubeMedia, mediaFileForWeb } = controls;
  // One record for one pick: saved a second time, it isn't uploaded again.
  const picked = useMemo(
    () => ({ media, mediaURI, mediaType, mimeType, youtubeMedia, mediaFileForWeb }),
    [media, mediaURI, mediaType, mimeType, youtubeMedia, mediaFileForWeb],
  );

  return () => {
    if (!isIntroUpdated) {
      handleRedirectToNextScreen();
      return;
    }
    dispatch(resetSummarySuggestionCards());
    dispatch(resetQuestionSuggestion());
    if (savedAtOnce.includes(mediaType)) {
      onMediaSelect(picked, youtubeMedia ? youtubeStillAddress(youtubeMedia.url) : undefined);
      return;
    }
    const { videoMeta } = controls;
    onUploadVideo({ file: mediaFileForWeb, videoUri: mediaURI, videoMeta, thumbnail });
  };
}

const styles = StyleSheet.create({ step: { flex: 1 } });
