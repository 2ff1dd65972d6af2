import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { profileImageUrlToUploadSelector, userSelector } from '@/accounts/auth/authSelectors';
import { setProfileImageUrlToUpload } from '@/accounts/auth/authSlice';
import { logError, trackEvent } from '@/app/core/activity/appActivitySlice';
import { coreHost } from '@/app/core/host/host';
import { currentSession } from '@/app/core/http/authorization';
import { uploadPickedImage } from '@/app/core/http/uploadPickedImage';
import { pickImage } from '@/platform/image_picker/pickImage';

const MAX_BYTES = 10_000_000;

/** The user's picture. A new one is uploaded at once, and becomes the user's with the next save. */
export function useAvatar(onUploaded: () => void) {
  const dispatch = useDispatch();
  const stored = useSelector(userSelector)?.profile_image;
  const uploaded = useSelector(profileImageUrlToUploadSelector);
  const [isUploading, setIsUploading] = useState(false);
  const [isTooLarge, setIsTooLarge] = useState(false);

  const choose = async () => {
    const props = { media_type: 'upload_media', from: 'profile' };
    dispatch(trackEvent({ event: 'add_media', props }));
    const session = currentSession();
    try {
      const picked = await pickImage();
      if (!picked) return;
      if (picked.size !== undefined && picked.size > MAX_BYTES) {
        setIsTooLarge(true);
        return;
      }
      setIsUploading(true);
      const { image } = await uploadPickedImage({ ...picked, path: 'upload_user_profile_image' });
      if (session !== currentSession()) return;
      dispatch(setProfileImageUrlToUpload(image));
      onUploaded();
    } catch (error) {
      dispatch(logError({ error }));
      coreHost().showNetworkError();
    } finally {
      setIsUploading(false);
    }
  };

  return {
    image: uploaded ?? stored,
    choose,
    isUploading,
    isTooLarge,
    closeNotice: () => setIsTooLarge(false),
  };
}
