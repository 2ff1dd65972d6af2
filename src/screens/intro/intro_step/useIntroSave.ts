import { useMemo } from 'react';
import { useDispatch } from 'react-redux';
import {
  resetQuestionSuggestion,
  resetSummarySuggestionCards,
} from '@/data/content/open_vesk/createVeskActions';
import { EFileType } from '@/data/content/records/veskRecords';
import { youtubeStillAddress } from '@/shared/media/media_controller/uploadMedia';
import type { TellYourStoryProps } from './tellYourStoryProps';
import type { IntroPick } from './useIntroPick';

const { YOUTUBE, GOOGLE_SLIDES, IMAGE } = EFileType;
const savedAtOnce: readonly unknown[] = [YOUTUBE, GOOGLE_SLIDES, IMAGE];

/** Continue: what was picked goes to the screen around the step, which saves it. */
export function useIntroSave(props: TellYourStoryProps, { controls, thumbnail }: IntroPick) {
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
