import { requestNotificationPermission } from '@/core/push/requestNotificationPermission';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDispatch } from 'react-redux';
import { initializeNotifications } from '@/data/accounts/session/initializeNotifications';
import { setRequestNotificationPermissionsModalShown } from '@/core/activity/appActivitySlice';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { NotificationPermissionIllustration } from './NotificationPermissionIllustration';

interface Props {
  isVisible: boolean;
  onClose: () => void;
}

/** Asks before the system does: its own question comes only once. */
export function RequestNotificationPermissionsModal({ isVisible, onClose }: Props) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  useEffect(() => {
    if (isVisible) dispatch(setRequestNotificationPermissionsModalShown(true));
  }, [dispatch, isVisible]);

  const accept = async () => {
    onClose();
    if (await requestNotificationPermission().catch(() => false))
      dispatch(initializeNotifications());
  };

  return (
    <BlueAndRedButtonsModal
      isVisible={isVisible}
      topIcon={<NotificationPermissionIllustration />}
      title={t('notificationPermissionModal.title')}
      description={t('notificationPermissionModal.description')}
      leftButtonLabel={t('notificationPermissionModal.leftButton')}
      onLeftButtonClick={onClose}
      rightButtonLabel={t('notificationPermissionModal.rightButton')}
      onRightButtonClick={accept}
      onEscapePress={onClose}
      reverseColors
    />
  );
}
