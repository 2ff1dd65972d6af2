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
import { usePicturePicker } from '@/shared/media/usePicturePicker';
import { useIsMounted } from '@/platform/lifecycle/useIsMounted';
import { fitPicture } from '@/data/uploads/media_files/fitPicture';
import { tellFailure } from '@/ui/toasts/tellFailure';

/** In pixels: it fills the screen. */
const MOST_WIDTH = 1600;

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

  async function upload(picture: { uri: string | Blob; type?: string }, address: string) {
    const number = ++newest.current;
    // The settings on screen may be another quiz's by the time of the answer.
    const isCurrent = () => isMounted.current && number === newest.current;
    const before = picked;
    setPicked(address);
    setIsUploading(true);
    try {
      const uploaded = await uploadPickedImage({
        ...picture,
        ...(picture.uri instanceof Blob && { uri: await fitPicture(picture.uri, MOST_WIDTH) }),
        path: 'upload_quiz_background',
      });
      if (!isCurrent()) return;
      dispatch(setQuizImageBackground(uploaded));
      dispatch(setHasQuizImageBackground(true));
    } catch (error) {
      dispatch(logError({ event: 'ColorSettingsModal.uploadBackgroundImage: error', error }));
      tellFailure(error);
      if (isCurrent()) setPicked(before);
    } finally {
      if (isCurrent()) setIsUploading(false);
    }
  }

  const { open: choose, dialogs } = usePicturePicker({
    from: 'QuizBackground',
    isOfDeviceOnly: true,
    onPick(picture, address) {
      if ('uri' in picture && address !== savedUrl) void upload(picture, address);
    },
  });

  return {
    uri,
    hasImage,
    isUploading,
    choose,
    setHasImage(isImage: boolean) {
      dispatch(setHasQuizImageBackground(isImage));
      if (isImage && !uri) choose();
    },
    dialogs,
  };
}
