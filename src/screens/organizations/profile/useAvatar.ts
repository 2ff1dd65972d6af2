import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { profileImageUrlToUploadSelector, userSelector } from '@/data/accounts/auth/authSelectors';
import { setProfileImageUrlToUpload } from '@/data/accounts/auth/authSlice';
import { logError } from '@/core/activity/appActivitySlice';
import { currentSession } from '@/core/http/authorization';
import { uploadPickedImage } from '@/core/http/uploadPickedImage';
import { useMedia } from '@/shared/media/media_controller/useMedia';
import { getFileSize } from '@/data/uploads/media_files/getFileSize';
import { tellFailure } from '@/ui/toasts/tellFailure';

const MAX_BYTES = 10_000_000;

/** The user's picture. A new one is uploaded at once, and becomes the user's with the next save. */
export function useAvatar(onUploaded: () => void) {
  const dispatch = useDispatch();
  const stored = useSelector(userSelector)?.profile_image;
  const uploaded = useSelector(profileImageUrlToUploadSelector);
  const [isUploading, setIsUploading] = useState(false);
  const [isTooLarge, setIsTooLarge] = useState(false);

  const upload = async (uri: string | Blob) => {
    const session = currentSession();
    try {
      if ((await getFileSize(uri)) > MAX_BYTES) {
        setIsTooLarge(true);
        return;
      }
      setIsUploading(true);
      const path = 'upload_user_profile_image';
      const { image } = await uploadPickedImage({ uri, type: 'image/jpeg', path });
      if (session !== currentSession()) return;
      dispatch(setProfileImageUrlToUpload(image));
      onUploaded();
    } catch (error) {
      dispatch(logError({ error }));
      tellFailure(error);
    } finally {
      setIsUploading(false);
    }
  };
  const { launchImageLibrary, dropZoneUploadingForWeb } = useMedia({
    from: 'profile',
    onMediaSelectionCB: (source, _type, edited) =>
      void upload(typeof source === 'string' ? (edited ?? source) : source),
  });

  return {
    image: uploaded ?? stored,
    choose: () => void launchImageLibrary(),
    fileDialog: dropZoneUploadingForWeb,
    isUploading,
    isTooLarge,
    closeNotice: () => setIsTooLarge(false),
  };
}
