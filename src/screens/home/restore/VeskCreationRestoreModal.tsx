import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { navigate } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';

const { StackName, VeskTellYourStory } = Routes.CreateVeskStack;

/** Offers to go on with a vesk that the server knows nothing of: its video is a draft. */
export function VeskCreationRestoreModal() {
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(true);
  const hide = () => setIsVisible(false);
  const restore = () => {
    const params = { launchVideoEditorWithDrafts: true };
    navigate(StackName, { screen: VeskTellYourStory, params });
    hide();
  };
  return (
    <BlueAndRedButtonsModal
      isVisible={isVisible}
      onModalHide={hide}
      title={t('restoreModal.veskCreation.title')}
      reverseColors
      leftButtonLabel={t('common.discard')}
      onLeftButtonClick={hide}
      rightButtonLabel={t('restoreModal.veskCreation.button')}
      onRightButtonClick={restore}
    />
  );
}
