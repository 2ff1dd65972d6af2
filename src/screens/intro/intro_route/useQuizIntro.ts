import { useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import {
  postPlaylist,
  setLinkedCoverURL,
  updateEditedPlaylist,
  updatePlaylist,
  type CreatePlaylistState,
} from '@/data/content/open_playlist/createPlaylistSlice';
import {
  postOrUpdateQuizVeskRequest,
  setVeskIcon,
  setVeskIntroUploading,
  setVeskName,
} from '@/data/content/open_vesk/createVeskActions';
import { setPlaylists } from '@/data/content/playlists/playlistActions';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { setSkipQuestion } from '@/data/content/vesk_question/veskQuestionSlice';
import { setSummaryCards } from '@/data/content/vesk_summary/veskSummarySlice';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import type { VeskState } from '@/data/content/vesks/veskSlice';
import type { SetLoading, TellYourStoryProps } from '@/screens/intro/intro_step/tellYourStoryProps';
import { useIsMounted } from '@/ui/lifecycle/useIsMounted';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { openQuiz } from '@/flows/openers/openQuiz';
import { quizVeskIcon } from '@/data/content/open_playlist/quizVeskIcon';

interface Step {
  navigation: VeskScreenNavigation;
  isEditMode: boolean;
  setIntroUpdated: (isUpdated: boolean) => void;
}

/** How the intro of a quiz is saved, whether the cover follows it, and the way on to the quiz. */
export function useQuizIntro({ navigation, isEditMode, setIntroUpdated }: Step) {
  const dispatch = useDispatch();
  const store = useStore<{ createPlaylist: CreatePlaylistState; vesk: VeskState }>();
  const isMounted = useIsMounted();
  const [isVideoUploading, setIsVideoUploading] = useState(false);
  const quiz = () => createPlaylistSelector(store.getState());

  const goOn = (setLoading: SetLoading) => {
    setLoading(false);
    setIsVideoUploading(false);
    openQuiz(navigation);
  };

  /** Ends the waiting. An upload that fails takes its save along, and is told once. */
  const failOnce = (setLoading: SetLoading) => {
    let isTold = false;
    return () => {
      if (isTold || !isMounted.current) return;
      isTold = true;
      setLoading(false);
      setIsVideoUploading(false);
      dispatch(displayAppModal({ type: EAppModalStackItemType.UPLOAD_ERROR }));
    };
  };

  /** Only the cover: the name and order in work may be newer than the server's. */
  const setCover = (url: string | null) => {
    dispatch(setLinkedCoverURL(url));
    const id = quiz().editedPlaylist?.id;
    if (!id) return;
    dispatch(updateEditedPlaylist({ linked_cover_url: url }));
    dispatch(setPlaylists([{ id, linked_cover_url: url }]));
  };

  const saveIntro = (setLoading: SetLoading, onError: () => void) => {
    dispatch(setVeskIcon(quizVeskIcon));
    dispatch(setVeskName(`${quiz().subject}_intro`));
    dispatch(setSummaryCards([]));
    dispatch(setSkipQuestion(true));
    const callback = () => {
      if (!isMounted.current) return;
      setIntroUpdated(false);
      goOn(setLoading);
    };
    const playlistSection = EPlaylistSection.INTRO;
    dispatch(postOrUpdateQuizVeskRequest({ playlistSection, callback, onError }));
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
      // Closed, or pushed aside by another dialog.
      onModalHide: () => isAnswered || setLoading(false),
    };
    dispatch(displayAppModal({ type: EAppModalStackItemType.ACCEPT_COVER_CHANGE, data }));
  };

  const onMediaSelect: TellYourStoryProps['onMediaSelect'] = (setLoading, coverUrl) =>
    askForCover(setLoading, withCover => {
      // An image's step has ended its own waiting.
      setLoading(true);
      if (withCover) setCover(coverUrl);
      saveIntro(setLoading, failOnce(setLoading));
    });

  const onUploadVideo: TellYourStoryProps['onUploadVideo'] = ({
    setLoading,
    uploadVideo,
    uploadThumbnail,
  }) =>
    askForCover(setLoading, async withCover => {
      setIsVideoUploading(true);
      const { playlistNumber } = quiz();
      if (withCover) {
        // The intro is worth saving without its picture, too.
        const picture = await uploadThumbnail().catch(() => undefined);
        if (!isMounted.current || quiz().playlistNumber !== playlistNumber) return;
        if (picture) setCover(picture.image);
      }
      const veskId = selectedVeskIdSelector(store.getState());
      const onError = failOnce(setLoading);
      const upload = async () => {
        const uploaded = await uploadVideo();
        return uploaded && { ...uploaded, mediaUri: uploaded.mediaUri ?? '' };
      };
      dispatch(setVeskIntroUploading({ uploadVideo: upload, isEditMode, veskId, onError }));
      saveIntro(setLoading, onError);
    });

  const onSkip = () => {
    if (!navigation.isFocused()) return;
    dispatch(trackEvent({ event: 'skip_intro_creation', props: { type: 'quiz' } }));
    dispatch(quiz().editedPlaylist?.id ? updatePlaylist() : postPlaylist());
    openQuiz(navigation);
  };

  return {
    isVideoUploading,
    onMediaSelect,
    onUploadVideo,
    onSkip,
    handleRedirectToNextScreen: goOn,
  };
}
