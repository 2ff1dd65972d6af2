import { useMemo, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { logError, setCurrentFlow, setSlowConnection } from '@/core/activity/appActivitySlice';
import {
  introEnhancementsChangesSelector,
  introEnhancementsSelector,
  selectVeskIntroMedia,
} from '@/data/content/open_vesk/createVeskSelectors';
import { isIntroProcessingSelector } from '@/data/content/open_vesk/isIntroProcessing';
import { EFileType } from '@/data/content/records/veskRecords';
import { formatFileTypesForWeb } from '@/data/uploads/media_files/formatFileTypesForWeb';
import { isWeb } from '@/platform/os';
import { extractThumbnail } from '@/platform/video_thumbnail/extractThumbnail';
import type { OnMediaSelection } from '@/shared/media/media_controller/mediaControls';
import { useMedia } from '@/shared/media/media_controller/useMedia';
import { findCurrentIntro, findInitialUri } from './currentIntro';
import type { TellYourStoryProps } from './tellYourStoryProps';

function useCurrentIntro() {
  const introMedia = useSelector(selectVeskIntroMedia);
  const introEnhancements = useSelector(introEnhancementsSelector);
  const introEnhancementsChanges = useSelector(introEnhancementsChangesSelector);
  return useMemo(() => {
    const state = { introMedia, introEnhancements, introEnhancementsChanges };
    const currentIntro = findCurrentIntro(state);
    return { currentIntro, initialUri: findInitialUri(state, currentIntro) };
  }, [introMedia, introEnhancements, introEnhancementsChanges]);
}

const fileTypesForWeb = formatFileTypesForWeb({ image: true, video: true });

/** What the creator has picked in this visit, beside the intro that the vesk has already. */
export function useIntroPick({ from, setIntroUpdated, onVideoEditorResult }: TellYourStoryProps) {
  const dispatch = useDispatch();
  const { currentIntro, initialUri } = useCurrentIntro();
  const isProcessing = useSelector(isIntroProcessingSelector);
  const [isLoading, setLoading] = useState(false);
  const [thumbnail, setThumbnail] = useState<string | File>();
  const newestPick = useRef(0);

  /** Late pictures of what was picked before are dropped. */
  const startPick = () => {
    newestPick.current += 1;
    setThumbnail(undefined);
    setLoading(false);
    return newestPick.current;
  };

  const makeThumbnail = async (video: string | File) => {
    const pick = newestPick.current;
    const isCurrent = () => pick === newestPick.current;
    setLoading(true);
    try {
      const picture = await extractThumbnail(video);
      if (isCurrent()) setThumbnail(picture);
    } catch (error) {
      // The server can make one, too.
      dispatch(logError({ event: 'TellYourStory.handleMediaSelection: error', error }));
    }
    if (isCurrent()) setLoading(false);
  };

  const handleMediaSelection: OnMediaSelection = (source, kind) => {
    const isEdited = kind === EFileType.VIDEO;
    startPick();
    dispatch(setCurrentFlow({ hasIntroVideo: isEdited, videoUploadedToS3: false }));
    if (isEdited && !isWeb) {
      dispatch(setSlowConnection({ isSlowConnection: false, isDismissed: false }));
    }
    if (isEdited && onVideoEditorResult) return;
    setIntroUpdated(true);
    const isVideo = isEdited || (source instanceof File && source.type.startsWith('video'));
    if (isVideo) void makeThumbnail(source);
  };

  const controls = useMedia({
    initialMedia: currentIntro,
    initialMediaUri: initialUri,
    onMediaSelectionCB: handleMediaSelection,
    onYoutubeSuccess() {
      startPick();
      setIntroUpdated(true);
      dispatch(setCurrentFlow({ hasIntroVideo: false, videoUploadedToS3: false }));
    },
    fileTypesForWeb,
    from,
    withVideoEditorDrafts: true,
  });

  const clear = () => {
    startPick();
    controls.clearState();
    // Otherwise a save would wait for the size of something that is no longer there.
    setIntroUpdated(false);
  };

  const isPicked = Boolean(controls.mediaURI ?? controls.youtubeMedia);
  return {
    controls,
    currentIntro,
    /** Of what is shown. */
    kind: controls.mediaType ?? currentIntro?.file_type ?? null,
    isProcessing,
    isPicked,
    hasMedia: isPicked || currentIntro !== null || isProcessing,
    thumbnail,
    isLoading,
    clear,
  };
}
export type IntroPick = ReturnType<typeof useIntroPick>;
