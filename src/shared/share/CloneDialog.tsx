import { useTranslation } from 'react-i18next';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';

interface Props {
  isVisible: boolean;
  title: string;
  veskName: string;
  /** Only when the user has chosen it. */
  workspaceName?: string;
  onClose: () => void;
  onClone: () => void;
}

export function CloneDialog({
  isVisible,
  title,
  veskName,
  workspaceName,
  onClose,
  onClone,
}: Props) {
  const { t } = useTranslation();
  const name = veskName || t('feedCards.untitled');
  return (
    <BlueAndRedButtonsModal
      isVisible={isVisible}
      isHarmless
      title={title}
      description={
        workspaceName
          ? t('copyVeskModal.descriptionCloneToWorkspace', { veskName: name, workspaceName })
          : t('copyVeskModal.description', { veskName: name })
      }
      onClose={onClose}
      leftButtonLabel={t('copyVeskModal.close')}
      rightButtonLabel={t('copyVeskModal.clone')}
      onRightButtonClick={onClone}
    />
  );
}
