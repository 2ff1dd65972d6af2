/*
 * Tells the user that a slow connection holds up a video upload. One selector decides from the
 * activity state whether the notice is due, and the component logs its appearance and renders it.
 * Dismissing writes to that same state, so the selector turns false and the notice goes away
 * without any state of its own.
 */
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { EAppFlow } from '@/app/core/activity/appActivityRecords';
import {
  log,
  setSlowConnection,
  type AppActivityState,
} from '@/app/core/activity/appActivitySlice';
import { Modal } from '@/ui/modal/Modal';
import { calcHeight } from '@/ui/scaling/scaling';
import { ConnectionBand } from './ConnectionBand';

/** The upload of a new vesk's intro video suffers, and the user has not waved the notice away. */
export function isSlowUploadSelector({ appActivity }: { appActivity: AppActivityState }) {
  // No flow at all, or one of another kind, gives false. So does a finished upload, which takes
  // the notice down without a press.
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
  const insets = useSafeAreaInsets();
  const isSlowUpload = useSelector(isSlowUploadSelector);

  useEffect(() => {
    // Logs once each time the notice becomes due, not on every render.
    if (isSlowUpload) dispatch(log({ event: 'is_slow_connection_modal' }));
  }, [dispatch, isSlowUpload]);

  if (!isSlowUpload) return null;
  const dismiss = () => {
    dispatch(setSlowConnection({ isDismissed: true }));
    dispatch(log({ event: 'is_slow_connection_modal_dismissed', is_dismissed: true }));
  };
  const title = t('slowConnectionModal.title');
  // Backdrop, back button and the band itself all dismiss. The band's top padding is at least
  // calcHeight(20) and grows once the inset plus calcHeight(10) exceeds that.
  return (
    <Modal
      isVisible
      backdropOpacity={0.3}
      animationIn="fadeIn"
      animationOut="fadeOut"
      style={styles.modal}
      onBackdropPress={dismiss}
      onBackButtonPress={dismiss}
      accessibilityLabel={title}
    >
      <Pressable accessibilityRole="button" accessibilityLabel={title} onPress={dismiss}>
        <ConnectionBand
          title={title}
          style={{
            paddingTop: Math.max(insets.top + calcHeight(10), calcHeight(20)),
            paddingBottom: calcHeight(20),
          }}
        />
      </Pressable>
    </Modal>
  );
}

const styles = StyleSheet.create({ modal: { justifyContent: 'flex-start' } });
