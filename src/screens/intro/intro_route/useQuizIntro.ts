import { useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { logError, trackEvent } from '@/core/activity/appActivitySlice';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import { postPlaylist, updatePlaylist } from '@/data/content/open_playlist/createPlaylistSlice';
import {
  postOrUpdateQuizVeskRequest,
  setVeskIcon,
  setVeskIntro,
  setVeskIntroUploading,
  setVeskName,
} from '@/data/content/open_vesk/createVeskActions';
import { EPlaylistSection } from '@/data/content/records/playlistRecords';
import { setSkipQuestion } from '@/data/content/vesk_question/veskQuestionSlice';
import { setSummaryCards } from '@/data/content/vesk_summary/veskSummarySlice';
import { selectedVeskIdSelector } from '@/data/content/vesks/veskSelectors';
import { EFileType } from '@/data/content/records/veskRecords';
import { storeMedia } from '@/data/uploads/media_files/storeMedia';
import type { TellYourStoryProps } from '@/screens/intro/intro_step/tellYourStoryProps';
import { useIsMounted } from '@/platform/lifecycle/useIsMounted';
import type { VeskScreenNavigation } from '@/ui/headers/stackScreenOptions';
import { openQuiz } from '@/flows/openers/openQuiz';
import { quizVeskIcon } from '@/data/content/open_playlist/quizVeskIcon';
import type { RootState } from '@/root/store/rootReducer';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { askForCover } from './askForCover';

interface Step {
  navigation: VeskScreenNavigation;
  isEditMode: boolean;
}

/** How the intro of a quiz is saved, whether the cover follows it, and the way on to the quiz. */
export function useQuizIntro({ navigation, isEditMode }: Step) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const isMounted = useIsMounted();
  const [saving, setSaving] = useState<'media' | 'video'>();
  const [isTryingAgain, setIsTryingAgain] = useState(false);
  const [isIntroUpdated, setIsIntroUpdated] = useState(false);
  const [isKept, setIsKept] = useState(false);
  const [percent, setPercent] = useState(0);
  const cancelUpload = useRef<() => void>(undefined);
  const quiz = () => createPlaylistSelector(store.getState());

  const setIntroUpdated = (isUpdated: boolean) => {
    setIsIntroUpdated(isUpdated);
    setIsKept(false);
  };
  const end = () => setSaving(undefined);
  const goOn = () => {
    end();
    openQuiz(navigation);
  };

  const saveIntro = (cover?: string | null) => {
    dispatch(setVeskIcon(quizVeskIcon));
    dispatch(setVeskName(`${quiz().subject}_intro`));
    dispatch(setSummaryCards([]));
    dispatch(setSkipQuestion(true));
    const callback = () => {
      setIntroUpdated(false);
      goOn();
    };
    const playlistSection = EPlaylistSection.INTRO;
    dispatch(postOrUpdateQuizVeskRequest({ playlistSection, cover, callback, onError: end }));
  };

  /** Whoever changes the intro of a quiz with a cover decides whether that follows. */
  const decideOnCover = async () =>
    !isEditMode || !quiz().editedPlaylist?.linked_cover_url || askForCover();

  const onMediaSelect: TellYourStoryProps['onMediaSelect'] = async (picked, still) => {
    // Slides have no picture to offer.
    const withCover = picked.mediaType !== EFileType.GOOGLE_SLIDES && (await decideOnCover());
    if (withCover === undefined) return;
    setSaving('media');
    try {
      const media = await storeMedia(picked);
      if (!isMounted.current) return;
      dispatch(setVeskIntro(media));
      saveIntro(withCover ? (still ?? media.image_url) : undefined);
      setIsKept(true);
    } catch (error) {
      dispatch(logError({ event: 'TellYourStory.saveMedia: error', error }));
      tellFailure(error);
      end();
    }
  };

  const onUploadVideo: TellYourStoryProps['onUploadVideo'] = async ({
    uploadVideo,
    uploadThumbnail,
  }) => {
    const withCover = await decideOnCover();
    if (withCover === undefined) return;
    const running = new AbortController();
    const { signal } = running;
    cancelUpload.current = () => {
      running.abort();
      end();
    };
    setSaving('video');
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
      end();
      dispatch(displayAppModal({ type: EAppModalStackItemType.UPLOAD_ERROR }));
    };
    const veskId = selectedVeskIdSelector(store.getState());
    dispatch(setVeskIntroUploading({ uploadVideo: upload, isEditMode, veskId, onError }));
    saveIntro(cover?.image);
  };

  const onSkip = () => {
    if (!navigation.isFocused()) return;
    dispatch(trackEvent({ event: 'skip_intro_creation', props: { type: 'quiz' } }));
    dispatch(quiz().editedPlaylist?.id ? updatePlaylist() : postPlaylist());
    openQuiz(navigation);
  };

  return {
    isSaving: saving !== undefined,
    isIntroUpdated,
    setIntroUpdated,
    isKept,
    isVideoUploading: saving === 'video',
    isTryingAgain,
    percent,
    cancelUpload: () => cancelUpload.current?.(),
    onMediaSelect,
    onUploadVideo,
    onSkip,
    handleRedirectToNextScreen: goOn,
  };
}
