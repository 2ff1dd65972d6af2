import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { getHomeScreen } from '@/core/navigation/currentRoutes';
import { resetTo } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';

const { StackName, EditMain, EditMedia } = Routes.EditVeskStack;

/** Offers to go on with the video of a vesk that the server has. */
export function VeskEditionRestoreModal({ veskId }: { veskId: number }) {
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(true);
  const hide = () => setIsVisible(false);
  const restore = () => {
    const params = { veskId, isEditMode: true };
    const withDrafts = { ...params, launchVideoEditorWithDrafts: true };
    resetTo([
      getHomeScreen(),
      { name: StackName, params: { screen: EditMain, params } },
      { name: StackName, params: { screen: EditMedia, params: withDrafts } },
    ]);
    hide();
  };
  return (
    <BlueAndRedButtonsModal
      isVisible={isVisible}
      onModalHide={hide}
      title={t('restoreModal.veskEdition.title')}
      reverseColors
      leftButtonLabel={t('common.discard')}
      onLeftButtonClick={hide}
      rightButtonLabel={t('restoreModal.veskEdition.button')}
      onRightButtonClick={restore}
    />
  );
}
