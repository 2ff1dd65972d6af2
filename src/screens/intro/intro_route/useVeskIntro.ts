import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import {
  log,
  setCurrentFlow,
  setSlowConnection,
  trackEvent,
} from '@/core/activity/appActivitySlice';
import { Routes } from '@/core/routes/Routes';
import { giveUpWork } from '@/core/unsaved_work/unsavedWork';
import { editedPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { inQuizSelector } from '@/data/content/open_playlist/inQuiz';
import {
  editVeskIntroMediaData,
  editVeskIntroVideo,
} from '@/data/content/open_vesk/createVeskActions';
import { introMediaProcessingStatusSelector } from '@/data/content/open_vesk/createVeskSelectors';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { isVeskQuestionCreatedSelector } from '@/data/content/question/veskQuestionSelectors';
import { selectedVeskSelector } from '@/data/content/vesks/veskSelectors';
import { retryIntroVideo } from '@/data/intro_pipeline/pipeline/introVideoActions';
import type { EditedVideo } from '@/shared/media/media_controller/mediaControls';
import { useEffectEvent } from '@/platform/lifecycle/useEffectEvent';
import { isWeb } from '@/platform/os';
import { useSave } from '@/data/content/saving/useSave';
import { nameOfIntro } from '@/data/content/intro/nameOfIntro';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { EFileType } from '@/data/content/records/veskRecords';
import { useLostVideo } from '@/data/intro_pipeline/uploads/lostUploads';
import { openQuiz } from '@/flows/openers/openQuiz';
import type { TellYourStoryProps } from '../intro_step/tellYourStoryProps';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import type { RootState } from '@/root/store/rootReducer';
import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { coreHost } from '@/core/host/host';

const { AIExpectationFirst, VeskEditQuestion, AddQuestion } = Routes.CreateVeskStack;

interface Step {
  navigation: VeskScreenNavigation;
  isEditMode: boolean;
  isPrefilled?: boolean;
  /** The vesk is the intro of the quiz in work. */
  isQuiz?: boolean;
}

/** How the intro of a vesk is saved, whether the cover follows it, and where the flow goes next. */
export function useVeskIntro({ navigation, isEditMode, isPrefilled, isQuiz }: Step) {
  const dispatch = useDispatch();
  // Read when they are needed: saves take their time.
  const store = useStore<RootState>();
  const lostVideo = useLostVideo();
  const { isSaving, save } = useSave();
  const [isIntroUpdated, setIsIntroUpdated] = useState(false);
  const [isKept, setIsKept] = useState(false);
  const [isFilmAwaited, setIsFilmAwaited] = useState(false);
  const { s3: upload } = useSelector(introMediaProcessingStatusSelector);
  /** Counts them: another try of a refused save may end after a newer one, which is still to be saved. */
  const choice = useRef(0);
  const setIntroUpdated = (isUpdated: boolean) => {
    choice.current += 1;
    setIsIntroUpdated(isUpdated);
    setIsKept(false);
  };
  const inQuiz = (withCover: boolean) =>
    isQuiz ? inQuizSelector(EPlaylistSection.INTRO, withCover)(store.getState()) : undefined;
  const hasQuestion = () => isVeskQuestionCreatedSelector(store.getState());

  const endStep = (openNext: () => void) => {
    setIntroUpdated(false);
    if (isQuiz) openNext();
    // The step itself learns only with its next render that all is saved.
    else giveUpWork(isEditMode ? navigation.goBack : openNext);
  };
  const openQuestion = () => {
    if (isQuiz) openQuiz(navigation);
    else if (hasQuestion()) navigation.navigate(VeskEditQuestion, { isPrefilled });
    else navigation.navigate(AddQuestion);
  };

  /** Whoever has a cover decides whether the new intro's picture takes its place. */
  const decideOnCover = async () => {
    const state = store.getState();
    const covered = isQuiz ? editedPlaylistSelector(state) : selectedVeskSelector(state);
    const cover = covered?.linked_cover_url;
    return !isEditMode || !cover || cover === lostVideo?.coverUrl || askForCover();
  };

  const onMediaSelect: TellYourStoryProps['onMediaSelect'] = async (media, coverUrl) => {
    // Slides have no picture to offer.
    const withCover = media.mediaType !== EFileType.GOOGLE_SLIDES && (await decideOnCover());
    if (withCover === undefined) return;
    const veskId = selectedVeskSelector(store.getState())?.id;
    const isPicture = media.mediaType === EFileType.IMAGE;
    const vesk = withCover && coverUrl ? { linked_cover_url: coverUrl } : null;
    const intro = { media, vesk, isCover: withCover && isPicture, inQuiz: inQuiz(withCover) };
    setIsKept(true);
    const saved = choice.current;
    save(
      editVeskIntroMediaData({ veskId, ...intro }),
      () => saved === choice.current && endStep(openQuestion),
    );
  };

  /** A quiz waits for the film on the step itself. */
  const openWaitingScreen = () => {
    if (isQuiz) setIsFilmAwaited(true);
    else navigation.navigate(AIExpectationFirst, { isPrefilled });
  };
  const isArrived = isFilmAwaited && upload === EIntroMediaProcessingStatus.SUCCESS;
  const leadOn = useEffectEvent(openQuestion);
  useEffect(() => {
    if (isArrived) leadOn();
  }, [isArrived]);

  /** It sets out at once. Who closes the question keeps what there was. */
  const onUploadVideo: TellYourStoryProps['onUploadVideo'] = async video => {
    const { file, videoUri, videoMeta, thumbnail } = video;
    const decision = decideOnCover();
    dispatch(
      editVeskIntroVideo({
        file: file ?? undefined,
        videoUri: videoUri ?? undefined,
        videoMeta: videoMeta ?? undefined,
        thumbnail,
        withThumbnailUpdate: isEditMode ? decision.then(Boolean) : true,
        inQuiz: inQuiz(true),
      }),
    );
    if ((await decision) === undefined) dispatch(editVeskIntroVideo({ isCancel: true }));
    else endStep(openWaitingScreen);
  };

  /** The pipeline fetches from the editor what that has not exported yet. */
  const onVideoEditorResult = ({ audioUri, videoUri, videoMeta }: EditedVideo) => {
    dispatch(setCurrentFlow({ hasIntroVideo: true, videoUploadedToS3: false }));
    dispatch(setSlowConnection({ isSlowConnection: false, isDismissed: false }));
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

  /** Nothing new was chosen. A first video that has not arrived sets out once more. */
  const goOn = () => {
    const { s3 } = introMediaProcessingStatusSelector(store.getState());
    const hasIntro = nameOfIntro(selectedVeskSelector(store.getState())) !== '';
    const isVideoMissing = s3 === EIntroMediaProcessingStatus.ERROR && !hasIntro;
    if (isVideoMissing) dispatch(retryIntroVideo());
    endStep(isVideoMissing ? openWaitingScreen : openQuestion);
  };

  return {
    isSaving,
    isIntroUpdated,
    setIntroUpdated,
    isKept,
    isVideoUploading: isFilmAwaited && upload === EIntroMediaProcessingStatus.PROCESSING,
    onMediaSelect,
    onUploadVideo,
    // Whoever edits a vesk, or makes a quiz, looks at the video first.
    onVideoEditorResult: isWeb || isEditMode || isQuiz ? undefined : onVideoEditorResult,
    onSkip,
    handleRedirectToNextScreen: goOn,
  };
}

/** Whether the picture of a new intro becomes the cover, too. Nothing when there was no answer. */
const askForCover = () =>
  new Promise<boolean | undefined>(resolve => {
    const data = {
      onAccept: () => resolve(true),
      onReject: () => resolve(false),
      // Closed, or pushed aside by another dialog. After an answer it changes nothing.
      onModalHide: () => resolve(undefined),
    };
    coreHost().dispatch(
      displayAppModal({ type: EAppModalStackItemType.ACCEPT_COVER_CHANGE, data }),
    );
  });
