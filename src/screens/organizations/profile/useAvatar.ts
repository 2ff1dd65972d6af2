import { useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { logError } from '@/core/activity/appActivitySlice';
import { currentSession } from '@/core/http/authorization';
import { uploadPickedImage } from '@/core/http/uploadPickedImage';
import { profileImageUrlToUploadSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { setProfileImageUrlToUpload } from '@/data/accounts/auth/authSlice';
import { isWeb } from '@/platform/os';
import { useMedia } from '@/shared/media/media_controller/useMedia';
import type { MediaSourceModalHandle } from '@/shared/media/source_modal/MediaSourceModal';
import { tellFailure } from '@/ui/toasts/tellFailure';
import { openLocalFile } from '@/platform/files/openLocalFile';

const MAX_BYTES = 10_000_000;

interface Options {
  /** The profile is open. */
  isVisible: boolean;
  onUploaded: () => void;
}

/**
 * The user's picture. A new one is uploaded at once, and becomes the user's with the next save; who
 * gives up or leaves keeps the old one.
 */
export function useAvatar({ isVisible, onUploaded }: Options) {
  const dispatch = useDispatch();
  const stored = useSelector(userSelector)?.profile_image;
  const uploaded = useSelector(profileImageUrlToUploadSelector);
  const [isUploading, setIsUploading] = useState(false);
  const [isTooLarge, setIsTooLarge] = useState(false);
  const source = useRef<MediaSourceModalHandle>(null);
  /** Counts up whenever what is on its way is no longer wanted. */
  const choice = useRef(0);

  const drop = useCallback(() => {
    choice.current += 1;
    setIsUploading(false);
    dispatch(setProfileImageUrlToUpload(null));
  }, [dispatch]);
  useEffect(() => (isVisible ? drop : undefined), [isVisible, drop]);

  const upload = async (uri: string | Blob) => {
    const session = currentSession();
    const chosen = ++choice.current;
    const isWanted = () => session === currentSession() && chosen === choice.current;
    try {
      if ((await getFileSize(uri)) > MAX_BYTES) {
        setIsTooLarge(true);
        return;
      }
      setIsUploading(true);
      const path = 'upload_user_profile_image';
      const { image } = await uploadPickedImage({ uri, type: 'image/jpeg', path });
      if (!isWanted()) return;
      dispatch(setProfileImageUrlToUpload(image));
      onUploaded();
    } catch (error) {
      dispatch(logError({ event: 'useAvatar: error', error }));
      if (isWanted()) tellFailure(error);
    } finally {
      if (isWanted()) setIsUploading(false);
    }
  };
  const media = useMedia({
    from: 'profile',
    onMediaSelectionCB(picked, _type, edited) {
      source.current?.close();
      void upload(typeof picked === 'string' ? (edited ?? picked) : picked);
    },
  });

  return {
    image: uploaded ?? stored,
    // A computer has but one place to choose from.
    choose: () => (isWeb ? void media.launchImageLibrary() : source.current?.open()),
    dialogs: { source, media },
    drop,
    isUploading,
    isTooLarge,
    closeNotice: () => setIsTooLarge(false),
  };
}

/** In bytes, of a local address or a browser's file. Fails when it can't be read. */
const getFileSize = async (file: string | Blob) =>
  typeof file === 'string' ? (await openLocalFile(file)).size : file.size;
