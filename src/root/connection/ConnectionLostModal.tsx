import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { log } from '@/core/activity/appActivitySlice';
import { isRecording } from '@/platform/camera/recordStream';
import { useNetworkState } from '@/platform/network/useNetworkState';
import { ConnectionNotice } from './ConnectionNotice';

/** Covers the app until the connection is back, but no recording: that needs none, and has to be stopped. */
export function ConnectionLostModal() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { isConnected } = useNetworkState();
  const lastSeen = useRef<boolean | null>(null);

  useEffect(() => {
    if (isConnected) {
      // A loss can only be reported once it is over.
      if (lastSeen.current === false)
        dispatch(log({ event: 'internet_connection', state: 'not_connected' }));
      dispatch(log({ event: 'internet_connection', state: 'is_connected' }));
    }
    lastSeen.current = isConnected;
  }, [dispatch, isConnected]);

  const mustWait = isRecording.use();
  if (isConnected || mustWait) return null;
  return (
    <ConnectionNotice
      title={t('connectionLostModal.title')}
      description={t('connectionLostModal.description')}
    />
  );
}
