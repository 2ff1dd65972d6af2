import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch, useSelector } from 'react-redux';
import { EAppFlow } from '@/core/activity/appActivityRecords';
import { log, setSlowConnection } from '@/core/activity/appActivitySlice';
import type { RootState } from '@/root/store/rootReducer';
import { ConnectionNotice } from './ConnectionNotice';

/** The upload of a new vesk's intro video suffers, and the user has not waved the notice away. */
function isSlowUploadSelector({ appActivity }: RootState) {
  const { slowConnection, currentFlow } = appActivity;
  return (
    slowConnection.isSlowConnection &&
    !slowConnection.isDismissed &&
    currentFlow?.flow === EAppFlow.VESK_CREATION &&
    currentFlow.hasIntroVideo === true &&
    !currentFlow.videoUploadedToS3
  );
}

export function SlowConnectionModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const isSlowUpload = useSelector(isSlowUploadSelector);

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
