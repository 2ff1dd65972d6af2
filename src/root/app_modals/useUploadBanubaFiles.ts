import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { displayAppModal, EAppModalStackItemType } from '@/core/app_modals/appModalsSlice';
import { EFeatureFlag } from '@/core/flags/featureFlags';
import { useFeatureFlag } from '@/core/flags/useFeatureFlag';

/** Offers to send the video editor's files to support, while the flag asks for them. */
export function useUploadBanubaFiles() {
  const dispatch = useDispatch();
  const isAsked = useFeatureFlag(EFeatureFlag.uploadBanubaFiles);
  useEffect(() => {
    if (isAsked) dispatch(displayAppModal({ type: EAppModalStackItemType.UPLOAD_BANUBA_FILES }));
  }, [dispatch, isAsked]);
}
