import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useStore } from 'react-redux';
import { banubaDraftIdsSelector, currentFlowSelector } from '@/core/activity/appActivitySelectors';
import { setCurrentFlow, type AppActivityState } from '@/core/activity/appActivitySlice';
import { navigate, resetTo, getHomeScreen } from '@/core/navigation/navigate';
import { Routes } from '@/core/routes/Routes';
import { getDrafts } from '@/data/uploads/video_editor_bridge/getDrafts';
import { useLoaded } from '@/platform/lifecycle/useLoaded';
import { isWeb } from '@/platform/os';
import { BlueAndRedButtonsModal } from '@/ui/dialogs/BlueAndRedButtonsModal';
import { findRestoreOffer } from './findRestoreOffer';

/**
 * For the home: what it shows when the app ended in the middle of a creation, if anything. Whoever is
 * home again has left the flow that was under way, so that is forgotten.
 */
export function useRestoreVideoModal() {
  const store = useStore<{ appActivity: AppActivityState }>();
  // As it is now: the drafts that are known change as soon as the editor is asked for them.
  const [{ flow, knownDraftIds }] = useState(() => ({
    flow: currentFlowSelector(store.getState()),
    knownDraftIds: banubaDraftIdsSelector(store.getState()) ?? [],
  }));

  const navigation = useNavigation();
  const offer = useLoaded('drafts', async () => {
    // It may come below a flow that has opened first.
    if (!navigation.isFocused()) return null;
    // A flow that opened together with the home has written its own by now.
    if (currentFlowSelector(store.getState()) === flow) store.dispatch(setCurrentFlow(null));
    return isWeb ? null : findRestoreOffer({ flow, knownDraftIds, drafts: await getDrafts() });
  })?.value;

  if (!offer) return null;
  return offer.veskId ? (
    <VeskEditionRestoreModal veskId={offer.veskId} />
  ) : (
    <VeskCreationRestoreModal />
  );
}

/** Offers to go on with a vesk that the server knows nothing of: its video is a draft. */
function VeskCreationRestoreModal() {
  const { t } = useTranslation();
  const { StackName, VeskTellYourStory } = Routes.CreateVeskStack;
  const restore = () =>
    navigate(StackName, {
      screen: VeskTellYourStory,
      params: { launchVideoEditorWithDrafts: true },
    });
  return (
    <RestoreDialog
      title={t('restoreModal.veskCreation.title')}
      button={t('restoreModal.veskCreation.button')}
      onRestore={restore}
    />
  );
}

/** Offers to go on with the video of a vesk that the server has. */
function VeskEditionRestoreModal({ veskId }: { veskId: number }) {
  const { t } = useTranslation();
  const { StackName, EditMain, EditMedia } = Routes.EditVeskStack;
  const restore = () => {
    const params = { veskId, isEditMode: true };
    const withDrafts = { ...params, launchVideoEditorWithDrafts: true };
    resetTo([
      getHomeScreen(),
      { name: StackName, params: { screen: EditMain, params } },
      { name: StackName, params: { screen: EditMedia, params: withDrafts } },
    ]);
  };
  return (
    <RestoreDialog
      title={t('restoreModal.veskEdition.title')}
      button={t('restoreModal.veskEdition.button')}
      onRestore={restore}
    />
  );
}

interface DialogProps {
  title: string;
  button: string;
  onRestore: () => void;
}

function RestoreDialog({ title, button, onRestore }: DialogProps) {
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(true);
  const hide = () => setIsVisible(false);
  const restore = () => {
    onRestore();
    hide();
  };
  return (
    <BlueAndRedButtonsModal
      isVisible={isVisible}
      onModalHide={hide}
      title={title}
      isHarmless
      leftButtonLabel={t('common.discard')}
      onLeftButtonClick={hide}
      rightButtonLabel={button}
      onRightButtonClick={restore}
    />
  );
}
