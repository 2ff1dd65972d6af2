import { useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { postPlaylist, updatePlaylist } from '@/data/content/open_playlist/createPlaylistSlice';
import {
  postOrUpdateQuizVeskRequest,
  setVeskIcon,
  setVeskIntroUploading,
  setVeskName,
} from '@/data/content/open_vesk/createVeskActions';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { setSkipQuestion } from '@/data/content/vesk_question/veskQuestionSlice';
import { setSummaryCards } from '@/data/content/vesk_summary/veskSummarySlice';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import type { SetLoading, TellYourStoryProps } from '@/screens/intro/intro_step/tellYourStoryProps';
import { useIsMounted } from '@/platform/lifecycle/useIsMounted';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { openQuiz } from '@/flows/openers/openQuiz';
import { quizVeskIcon } from '@/data/content/open_playlist/quizVeskIcon';
import type { RootState } from '@/root/store/rootReducer';

interface Step {
  navigation: VeskScreenNavigation;
  isEditMode: boolean;
  setIntroUpdated: (isUpdated: boolean) => void;
}

/** How the intro of a quiz is saved, whether the cover follows it, and the way on to the quiz. */
export function useQuizIntro({ navigation, isEditMode, setIntroUpdated }: Step) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const isMounted = useIsMounted();
  const [isVideoUploading, setIsVideoUploading] = useState(false);
  const [isTryingAgain, setIsTryingAgain] = useState(false);
  const [percent, setPercent] = useState(0);
  const cancelUpload = useRef<() => void>(undefined);
  const quiz = () => createPlaylistSelector(store.getState());

  const end = (setLoading: SetLoading) => {
    setLoading(false);
    setIsVideoUploading(false);
  };
  const goOn = (setLoading: SetLoading) => {
    end(setLoading);
    openQuiz(navigation);
  };

  const saveIntro = (setLoading: SetLoading, cover?: string | null) => {
    dispatch(setVeskIcon(quizVeskIcon));
    dispatch(setVeskName(`${quiz().subject}_intro`));
    dispatch(setSummaryCards([]));
    dispatch(setSkipQuestion(true));
    const callback = () => {
      setIntroUpdated(false);
      goOn(setLoading);
    };
    const onError = () => end(setLoading);
    const playlistSection = EPlaylistSection.INTRO;
    dispatch(postOrUpdateQuizVeskRequest({ playlistSection, cover, callback, onError }));
  };

  /** Whoever changes the intro of a quiz with a cover is asked whether that follows. */
  const askForCover = (setLoading: SetLoading, apply: (withCover: boolean) => void) => {
    if (!isEditMode || !quiz().editedPlaylist?.linked_cover_url) {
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

  const onMediaSelect: TellYourStoryProps['onMediaSelect'] = (setLoading, coverUrl) =>
    askForCover(setLoading, withCover => {
      // An image's step has ended its own waiting.
      setLoading(true);
      saveIntro(setLoading, withCover ? coverUrl : undefined);
    });

  const onUploadVideo: TellYourStoryProps['onUploadVideo'] = ({
    setLoading,
    uploadVideo,
    uploadThumbnail,
  }) =>
    askForCover(setLoading, async withCover => {
      const running = new AbortController();
      const { signal } = running;
      cancelUpload.current = () => {
        running.abort();
        end(setLoading);
      };
      setIsVideoUploading(true);
      setIsTryingAgain(false);
      setPercent(0);
      // The intro is worth saving without its picture, too.
      const cover = withCover ? await uploadThumbnail().catch(() => undefined) : undefined;
      if (signal.aborted || !isMounted.current) return;
      const upload = async () => {
        const uploaded = await uploadVideo({
          signal,
          onTryAgain: () => setIsTryingAgain(true),
          onProgress: ({ sent, total }) => setPercent(Math.floor((99 * sent) / (total || 1))),
        });
        return uploaded && { ...uploaded, mediaUri: uploaded.mediaUri ?? '' };
      };
      const onError = () => {
        if (signal.aborted || !isMounted.current) return;
        end(setLoading);
        dispatch(displayAppModal({ type: EAppModalStackItemType.UPLOAD_ERROR }));
      };
      const veskId = selectedVeskIdSelector(store.getState());
      dispatch(setVeskIntroUploading({ uploadVideo: upload, isEditMode, veskId, onError }));
      saveIntro(setLoading, cover?.image);
    });

  const onSkip = () => {
    if (!navigation.isFocused()) return;
    dispatch(trackEvent({ event: 'skip_intro_creation', props: { type: 'quiz' } }));
    dispatch(quiz().editedPlaylist?.id ? updatePlaylist() : postPlaylist());
    openQuiz(navigation);
  };

  return {
    isVideoUploading,
    isTryingAgain,
    percent,
    cancelUpload: () => cancelUpload.current?.(),
    onMediaSelect,
    onUploadVideo,
    onSkip,
    handleRedirectToNextScreen: goOn,
  };
}
