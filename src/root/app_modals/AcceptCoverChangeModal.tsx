import { useTranslation } from 'react-i18next';
import type { AcceptCoverChangeData } from '@/core/app_modals/appModalsSlice';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import type { AppModalProps } from './AppModals';

const keepCurrentCoverButtonDataSet = { cy: 'keep-current-cover-button' };

/** Asks whether the picture of a new intro replaces the cover as well. */
export function AcceptCoverChangeModal({
  isVisible,
  onClose,
  onModalHide,
  onAccept,
  onReject,
  onCancel,
}: AppModalProps & AcceptCoverChangeData) {
  const { t } = useTranslation();
  const answer = (tell?: () => void) => () => {
    tell?.();
    onClose();
  };
  return (
    <BlueAndRedButtonsModal
      isHarmless
      isVisible={isVisible}
      onModalHide={onModalHide}
      description={t('acceptCoverChangeModal.description')}
      onClose={answer(onCancel)}
      leftButtonLabel={t('acceptCoverChangeModal.newCover')}
      onLeftButtonClick={answer(onAccept)}
      rightButtonLabel={t('acceptCoverChangeModal.keepCurrent')}
      onRightButtonClick={answer(onReject)}
      dataSet={keepCurrentCoverButtonDataSet}
    />
  );
}
