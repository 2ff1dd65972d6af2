import { useEffect, useRef } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { logError } from '@/core/activity/appActivitySlice';
import { uploadPickedImage } from '@/core/http/uploadPickedImage';
import { VesksApi } from '@/core/http/vesksApi';
import {
  resetQuestionSuggestion,
  resetSummarySuggestionCards,
  setIntroMediaProcessingStatus,
  setVeskIntro,
} from '@/data/content/open_vesk/createVeskActions';
import { selectVeskIntroMedia } from '@/data/content/open_vesk/createVeskSelectors';
import type { IntroMedia } from '@/data/content/open_vesk/createVeskState';
import { EIntroMediaProcessingStatus } from '@/data/content/open_vesk/introMediaProcessingStatus';
import { EFileType, type MediaRecord } from '@/data/content/records/veskRecords';
import { selectedVeskNumberSelector } from '@/data/content/vesks/veskSelectors';
import type { MediaControls } from '@/shared/media/media_controller/mediaControls';
import { useIsMounted } from '@/platform/lifecycle/useIsMounted';
import { tellFailure } from '@/ui/toasts/tellFailure';
import type { RootState } from '@/root/store/rootReducer';
import type { TellYourStoryProps } from './tellYourStoryProps';
import type { IntroPick } from './useIntroPick';

/** Stores slides as the import screen read them; they have no id yet. */
async function createGoogleSlides(slides: Omit<MediaRecord, 'id'>): Promise<MediaRecord> {
  const { data } = await VesksApi.post<{ media: MediaRecord }>('/media/google_slides/', slides);
  return data.media;
}

/**
 * A new intro stands in the store before it is saved: the saves read it there. A creator who then
 * keeps the old one and leaves gets that back. Answers what to call before the new one is set.
 */
function useKeptIntro(isIntroUpdated: boolean, isBusy: boolean) {
  const dispatch = useDispatch();
  const introMedia = useSelector(selectVeskIntroMedia);
  const kept = useRef<IntroMedia | null>(undefined);
  const isLeftUnsaved = useRef(false);

  useEffect(() => {
    isLeftUnsaved.current = isIntroUpdated && !isBusy;
    if (!isIntroUpdated) kept.current = undefined;
  }, [isIntroUpdated, isBusy]);
  useEffect(
    () => () => {
      if (isLeftUnsaved.current && kept.current !== undefined) {
        dispatch(setVeskIntro(kept.current));
      }
    },
    [dispatch],
  );

  return () => {
    if (kept.current === undefined) kept.current = introMedia;
  };
}

interface StoredIntro {
  media: MediaRecord;
  coverUrl: string | null;
}

/** Everything but videos is stored at once. Nothing comes back from a failure that was told already. */
async function storeMedia(controls: MediaControls): Promise<StoredIntro | undefined> {
  if (controls.mediaType === EFileType.YOUTUBE) {
    const stored = await controls.uploadYoutube();
    return stored && { media: stored.media, coverUrl: stored.thumbnailUrl };
  }
  if (controls.mediaType === EFileType.GOOGLE_SLIDES && controls.media) {
    return { media: await createGoogleSlides(controls.media), coverUrl: null };
  }
  const stored = await controls.uploadImage();
  return stored && { media: stored.media, coverUrl: stored.media.image_url };
}

const storedKinds: readonly unknown[] = [
  EFileType.YOUTUBE,
  EFileType.GOOGLE_SLIDES,
  EFileType.IMAGE,
];

/** Continue: what was picked goes to the server, or to the screen around the step. */
export function useIntroSave(props: TellYourStoryProps, pick: IntroPick) {
  const { isIntroUpdated, onMediaSelect, onUploadVideo, handleRedirectToNextScreen } = props;
  const { controls, thumbnail, isLoading, setLoading } = pick;
  const dispatch = useDispatch();
  const keepOldIntro = useKeptIntro(isIntroUpdated, isLoading);
  const isPressed = useRef(false);
  const isMounted = useIsMounted();
  const store = useStore<RootState>();

  const uploadThumbnail = () =>
    thumbnail
      ? uploadPickedImage({ uri: thumbnail, type: 'image/jpeg', path: 'upload_cover' })
      : Promise.reject(new Error('The video has no picture'));

  const saveMedia = async () => {
    const { mediaType: kind } = controls;
    const veskNumber = selectedVeskNumberSelector(store.getState());
    let stored: StoredIntro | undefined;
    try {
      stored = await storeMedia(controls);
    } catch (error) {
      dispatch(logError({ event: 'TellYourStory.saveMedia: error', error, data: { kind } }));
      tellFailure(error);
    }
    // Left meanwhile: a vesk that exists gets it all the same, as long as no other one is open.
    const isSameVesk = selectedVeskNumberSelector(store.getState()) === veskNumber;
    if (!isMounted.current && !(props.isEditMode && isSameVesk)) return;
    if (stored) {
      keepOldIntro();
      dispatch(setVeskIntro(stored.media));
      onMediaSelect(setLoading, stored.coverUrl, stored.media);
      return;
    }
    setLoading(false);
    const { ERROR } = EIntroMediaProcessingStatus;
    if (kind === EFileType.YOUTUBE) dispatch(setIntroMediaProcessingStatus({ youtube: ERROR }));
    if (kind === EFileType.IMAGE) dispatch(setIntroMediaProcessingStatus({ image: ERROR }));
  };

  return () => {
    if (!isIntroUpdated) {
      handleRedirectToNextScreen(setLoading);
      return;
    }
    // A second press, before the busy button is drawn.
    if (isPressed.current) return;
    isPressed.current = true;
    setTimeout(() => {
      isPressed.current = false;
    }, 0);

    setLoading(true);
    dispatch(resetSummarySuggestionCards());
    dispatch(resetQuestionSuggestion());
    if (storedKinds.includes(controls.mediaType)) {
      void saveMedia();
      return;
    }
    const { mediaFileForWeb: file, mediaURI: videoUri, videoMeta, uploadVideo } = controls;
    const video = { file, videoUri, videoMeta, thumbnail };
    onUploadVideo({ ...video, setLoading, uploadVideo, uploadThumbnail });
  };
}
