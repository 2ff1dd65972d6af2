import { useRef, useState } from 'react';
import { useDispatch, useStore } from 'react-redux';
import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { trackEvent } from '@/core/activity/appActivitySlice';
import { createPlaylistSelector } from '@/data/content/open_playlist/createPlaylistSelectors';
import {
  postPlaylist,
  setLinkedCoverURL,
  updateEditedPlaylist,
  updatePlaylist,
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
  const cancelSave = useRef<() => void>(undefined);
  const quiz = () => createPlaylistSelector(store.getState());

  const goOn = (setLoading: SetLoading) => {
    setLoading(false);
    setIsVideoUploading(false);
    openQuiz(navigation);
  };

  /** Only the cover: the name and order in work may be newer than the server's. */
  const setCover = (url: string | null) => {
    dispatch(setLinkedCoverURL(url));
    const id = quiz().editedPlaylist?.id;
    if (!id) return;
    dispatch(updateEditedPlaylist({ linked_cover_url: url }));
    dispatch(setPlaylists([{ id, linked_cover_url: url }]));
  };

  /** One try to save the intro. Given up or failed, it leaves the cover that the quiz had. */
  const beginSave = (setLoading: SetLoading) => {
    const running = new AbortController();
    const { playlistNumber, linkedCoverUrl: before } = quiz();
    let given: string | null | undefined;
    const giveUp = () => {
      running.abort();
      // Who has left hears of a save that went well in the same way: its cover stays.
      if (!isMounted.current) return;
      const { playlistNumber: now, linkedCoverUrl } = quiz();
      const isOurs = given !== undefined && now === playlistNumber && linkedCoverUrl === given;
      if (isOurs) setCover(before);
      setLoading(false);
      setIsVideoUploading(false);
    };
    cancelSave.current = giveUp;
    setIsTryingAgain(false);
    setPercent(0);
    return {
      signal: running.signal,
      isWanted: () =>
        isMounted.current && !running.signal.aborted && quiz().playlistNumber === playlistNumber,
      giveCover(url: string | null) {
        given = url;
        setCover(url);
      },
      /** An upload that fails takes its save along: they are told once. */
      onError() {
        if (running.signal.aborted) return;
        giveUp();
        if (!isMounted.current) return;
        dispatch(displayAppModal({ type: EAppModalStackItemType.UPLOAD_ERROR }));
      },
    };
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
      // Closed without an answer.
      onModalHide: () => isAnswered || setLoading(false),
    };
    dispatch(displayAppModal({ type: EAppModalStackItemType.ACCEPT_COVER_CHANGE, data }));
  };

  const onMediaSelect: TellYourStoryProps['onMediaSelect'] = (setLoading, coverUrl) =>
    askForCover(setLoading, withCover => {
      // An image's step has ended its own waiting.
      setLoading(true);
      const save = beginSave(setLoading);
      if (withCover) save.giveCover(coverUrl);
      saveIntro(setLoading, save.onError);
    });

  const onUploadVideo: TellYourStoryProps['onUploadVideo'] = ({
    setLoading,
    uploadVideo,
    uploadThumbnail,
  }) =>
    askForCover(setLoading, async withCover => {
      setIsVideoUploading(true);
      const save = beginSave(setLoading);
      const { signal, onError } = save;
      if (withCover) {
        // The intro is worth saving without its picture, too.
        const picture = await uploadThumbnail().catch(() => undefined);
        if (!save.isWanted()) return;
        if (picture) save.giveCover(picture.image);
      }
      const veskId = selectedVeskIdSelector(store.getState());
      const upload = async () => {
        const uploaded = await uploadVideo({
          signal,
          onTryAgain: () => setIsTryingAgain(true),
          onProgress: ({ sent, total }) => setPercent(Math.floor((99 * sent) / (total || 1))),
        });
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
    isTryingAgain,
    percent,
    cancelUpload: () => cancelSave.current?.(),
    onMediaSelect,
    onUploadVideo,
    onSkip,
    handleRedirectToNextScreen: goOn,
  };
}
