import { useDispatch, useStore } from 'react-redux';
import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { log, setCurrentFlow, trackEvent } from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { giveUpWork } from '@/core/unsaved_work/unsavedWork';
import {
  editVeskIntroMediaData,
  editVeskIntroVideo,
} from '@/data/content/open_vesk/createVeskActions';
import { introMediaProcessingStatusSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { isVeskQuestionCreatedSelector } from '@/data/content/vesk_question/veskQuestionSelectors';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { retryIntroVideo } from '@/data/intro_pipeline/pipeline/introVideoActions';
import type { EditedVideo } from '@/shared/media/media_controller/mediaControls';
import type { SetLoading, TellYourStoryProps } from '../intro_step/tellYourStoryProps';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import type { RootState } from '@/root/store/rootReducer';

const { AIExpectationFirst, VeskEditQuestion, AddQuestion } = Routes.CreateVeskStack;

interface Step {
  navigation: VeskScreenNavigation;
  isEditMode: boolean;
  isPrefilled?: boolean;
  setIntroUpdated: (isUpdated: boolean) => void;
}

/** How the intro of a vesk is saved, whether the cover follows it, and where the flow goes next. */
export function useVeskIntro({ navigation, isEditMode, isPrefilled, setIntroUpdated }: Step) {
  const dispatch = useDispatch();
  // Read when they are needed: saves take their time.
  const store = useStore<RootState>();
  const hasQuestion = () => isVeskQuestionCreatedSelector(store.getState());

  const endStep = (setLoading: SetLoading, openNext: () => void) => {
    setLoading(false);
    setIntroUpdated(false);
    // The creator may have left while it was saved.
    if (!navigation.isFocused()) return;
    // The step itself learns only with its next render that all is saved.
    giveUpWork(isEditMode ? navigation.goBack : openNext);
  };
  const openQuestion = () => {
    if (hasQuestion()) navigation.navigate(VeskEditQuestion, { isPrefilled });
    else navigation.navigate(AddQuestion);
  };

  /** Whoever has a cover is asked whether the new intro's picture takes its place. */
  const askForCover = (setLoading: SetLoading, apply: (withCover: boolean) => void) => {
    const hasCover = Boolean(selectedVeskSelector(store.getState())?.linked_cover_url);
    if (!isEditMode || !hasCover) {
      apply(true);
      return;
    }
    let isAnswered = false;
    const answer = (withCover: boolean) => () => {
      isAnswered = true;
      apply(withCover);
    };
    const data = {
      onAccept: answer(true),
      onReject: answer(false),
      // Closed without an answer.
      onModalHide: () => isAnswered || setLoading(false),
    };
    dispatch(displayAppModal({ type: EAppModalStackItemType.ACCEPT_COVER_CHANGE, data }));
  };

  const onMediaSelect: TellYourStoryProps['onMediaSelect'] = (setLoading, coverUrl, media) =>
    askForCover(setLoading, withCover => {
      const vesk = withCover && coverUrl ? { linked_cover_url: coverUrl } : null;
      const veskId = selectedVeskSelector(store.getState())?.id;
      const callback = () => endStep(setLoading, openQuestion);
      const onError = () => setLoading(false);
      dispatch(editVeskIntroMediaData({ veskId, vesk, media, callback, onError }));
    });

  const openWaitingScreen = () => navigation.navigate(AIExpectationFirst, { isPrefilled });

  const onUploadVideo: TellYourStoryProps['onUploadVideo'] = ({ setLoading, ...video }) =>
    askForCover(setLoading, withThumbnailUpdate => {
      const { file, videoUri, videoMeta, thumbnail } = video;
      dispatch(
        editVeskIntroVideo({
          file: file ?? undefined,
          videoUri: videoUri ?? undefined,
          videoMeta: videoMeta ?? undefined,
          ...(withThumbnailUpdate && { thumbnail, withThumbnailUpdate }),
        }),
      );
      endStep(setLoading, openWaitingScreen);
    });

  /** The pipeline fetches from the editor what that has not exported yet. */
  const onVideoEditorResult = ({ audioUri, videoUri, videoMeta }: EditedVideo) => {
    dispatch(setCurrentFlow({ hasIntroVideo: true, videoUploadedToS3: false }));
    const event = 'handleVideoEditorResult: Navigating to AIExpectationFirst screen';
    dispatch(log({ event, data: { isPrefilled, audioUri, videoUri } }));
    openWaitingScreen();
    dispatch(
      editVeskIntroVideo({
        audioUri: audioUri ?? undefined,
        videoUri: videoUri ?? undefined,
        videoMeta: videoMeta ?? undefined,
        withThumbnailUpdate: true,
      }),
    );
  };

  const onSkip = () => {
    dispatch(trackEvent({ event: 'skip_intro_creation', props: { type: 'vesk' } }));
    if (isPrefilled) navigation.navigate(VeskEditQuestion, { isPrefilled });
    else openQuestion();
  };

  /** Nothing new was chosen. A video that has not arrived sets out once more. */
  const goOn = (setLoading: SetLoading) => {
    const { s3 } = introMediaProcessingStatusSelector(store.getState());
    const isVideoMissing = s3 === EIntroMediaProcessingStatus.ERROR;
    if (isVideoMissing) dispatch(retryIntroVideo());
    endStep(setLoading, isVideoMissing ? openWaitingScreen : openQuestion);
  };

  return {
    onMediaSelect,
    onUploadVideo,
    onVideoEditorResult,
    onSkip,
    handleRedirectToNextScreen: goOn,
  };
}
