import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import {
  isIntroUploadingSelector,
  slowConnectionSelector,
} from '@/core/activity/appActivitySelectors';
import { log, setSlowConnection } from '@/core/activity/appActivitySlice';
import { ConnectionNotice } from './ConnectionNotice';

export function SlowConnectionModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { isSlowConnection, isDismissed } = useSelector(slowConnectionSelector);
  const isUploading = useSelector(isIntroUploadingSelector);
  const isSlowUpload = isUploading && isSlowConnection && !isDismissed;

  useEffect(() => {
    if (isSlowUpload) dispatch(log({ event: 'is_slow_connection_modal' }));
  }, [dispatch, isSlowUpload]);

  if (!isSlowUpload) return null;
  const dismiss = () => {
    dispatch(setSlowConnection({ isDismissed: true }));
    dispatch(log({ event: 'is_slow_connection_modal_dismissed', is_dismissed: true }));
  };
  return <ConnectionNotice title={t('slowConnectionModal.title')} onDismiss={dismiss} />;
}
