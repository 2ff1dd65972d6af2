import { useNavigation, usePreventRemove, type NavigationAction } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';

/** Whichever way the creator leaves while the film can't be saved: that is asked first. */
export function LeaveQuestion({ isAsking }: { isAsking: boolean }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [exit, setExit] = useState<NavigationAction | null>(null);
  usePreventRemove(isAsking, ({ data }) => setExit(data.action));
  const stay = () => setExit(null);
  return (
    <BlueAndRedButtonsModal
      isVisible={exit !== null}
      title={t('videoEditor.leaveTitle')}
      description={t('videoEditor.leaveText')}
      leftButtonLabel={t('common.stay')}
      rightButtonLabel={t('common.leave')}
      onRightButtonClick={() => {
        stay();
        if (exit) navigation.dispatch(exit);
      }}
      onClose={stay}
    />
  );
}
