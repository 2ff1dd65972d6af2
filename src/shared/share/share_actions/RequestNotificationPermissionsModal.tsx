import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { useDispatch } from 'react-redux';
import { setRequestNotificationPermissionsModalShown } from '@/core/activity/appActivitySlice';
import { requestNotificationPermission } from '@/core/push/requestNotificationPermission';
import { initializeNotifications } from '@/data/accounts/session/initializeNotifications';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { calcWidth } from '@/ui/scaling/scaling';
import { colors } from '@/ui/theme/theme';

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
      onBackButtonPress={onClose}
      isHarmless
    />
  );
}

/** Two tilted phones, one of them ringing. */
const NotificationPermissionIllustration = () => (
  <Svg width={calcWidth(139)} height={calcWidth(88)} viewBox="0 0 139 88">
    <Path d="M10 66C2 38 26 8 66 10s70 22 62 48-38 28-62 26-48 4-56-18Z" fill={colors.lightBlue} />
    <G transform="rotate(-14 50 48)">
      <Rect x={34} y={18} width={34} height={60} rx={7} fill={colors.white} />
      <Rect x={38} y={24} width={26} height={46} rx={3} fill={colors.lightblue4} />
      <Path d="M43 34h16M43 41h11" stroke={colors.lightPrimaryBlue} strokeWidth={3} />
    </G>
    <G transform="rotate(12 86 46)">
      <Rect x={69} y={14} width={35} height={62} rx={7} fill={colors.primaryBlue} />
      <Rect x={73} y={20} width={27} height={48} rx={3} fill={colors.white} />
      <Path
        d="M79 50h15l-2.5-4v-6a5 5 0 0 0-10 0v6Zm5 3a2.5 2.5 0 0 0 5 0Z"
        fill={colors.primaryBlue}
      />
    </G>
    <Circle cx={106} cy={18} r={9} fill={colors.lightRed} />
    <Path d="M106 13.5v9M103.5 15.5l2.5-2" stroke={colors.white} strokeWidth={2} fill="none" />
  </Svg>
);
