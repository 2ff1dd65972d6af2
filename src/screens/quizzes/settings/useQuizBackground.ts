import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { logError } from '@/core/activity/appActivitySlice';
import { uploadPickedImage } from '@/core/http/uploadPickedImage';
import {
  setHasQuizImageBackground,
  setQuizImageBackground,
} from '@/data/content/playlists/playlistActions';
import {
  hasImageBackgroundSelector,
  quizSettingsSelector,
} from '@/data/content/playlists/playlistSelectors';
import { useMedia } from '@/shared/media/media_controller/useMedia';
import { formatFileTypesForWeb } from '@/data/uploads/media_files/formatFileTypesForWeb';
import { useIsMounted } from '@/ui/lifecycle/useIsMounted';
import { EToastTypes } from '@/ui/toasts/EToastTypes';
import { showToast } from '@/ui/toasts/showToast';

const fileTypesForWeb = formatFileTypesForWeb({ image: true });

/** The picture behind a quiz: chosen, uploaded at once, and sent with the settings. */
export function useQuizBackground() {
  const dispatch = useDispatch();
  const isMounted = useIsMounted();
  const savedUrl = useSelector(quizSettingsSelector)?.background_url;
  const hasImage = useSelector(hasImageBackgroundSelector);
  const [picked, setPicked] = useState<string>();
  const [isUploading, setIsUploading] = useState(false);
  const newest = useRef(0);
  const uri = picked ?? savedUrl;

  useEffect(() => {
    dispatch(setHasQuizImageBackground(Boolean(savedUrl)));
  }, [dispatch, savedUrl]);

  async function upload(source: string | File, type: string | undefined, address: string) {
    const number = ++newest.current;
    // The settings on screen may be another quiz's by the time of the answer.
    const isCurrent = () => isMounted.current && number === newest.current;
    const before = picked;
    setPicked(address);
    setIsUploading(true);
    try {
      const image = typeof source === 'string' ? address : source;
      const uploaded = await uploadPickedImage({
        uri: image,
        type,
        path: 'upload_quiz_background',
      });
      if (!isCurrent()) return;
      dispatch(setQuizImageBackground(uploaded));
      dispatch(setHasQuizImageBackground(true));
    } catch (error) {
      dispatch(logError({ event: 'ColorSettingsModal.uploadBackgroundImage: error', error }));
      showToast(EToastTypes.networkError);
      if (isCurrent()) setPicked(before);
    } finally {
      if (isCurrent()) setIsUploading(false);
    }
  }

  const media = useMedia({
    initialMediaUri: savedUrl,
    fileTypesForWeb,
    from: 'QuizBackground',
    onMediaSelectionCB(source, type, address) {
      if (address && address !== savedUrl) void upload(source, type, address);
    },
  });
  const choose = () => void media.launchImageLibrary();

  return {
    uri,
    hasImage,
    isUploading,
    choose,
    setHasImage(isImage: boolean) {
      dispatch(setHasQuizImageBackground(isImage));
      if (isImage && !uri) choose();
    },
    fileDialog: media.dropZoneUploadingForWeb,
  };
}
