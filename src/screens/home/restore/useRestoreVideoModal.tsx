import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useStore } from 'react-redux';
import { banubaDraftIdsSelector, currentFlowSelector } from '@/core/activity/appActivitySelectors';
import { setCurrentFlow, type AppActivityState } from '@/core/activity/appActivitySlice';
import { navigate, resetTo, getHomeScreen } from '@/core/navigation/navigate';
import type { ScreenParams } from '@/core/routes/routeParams';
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
    if (!isWeb) return findRestoreOffer({ flow, knownDraftIds, drafts: await getDrafts() });
    return flow?.timelineVideoId ? { veskId: flow.veskId ?? null } : null;
  })?.value;

  if (!offer) return null;
  const launch = isWeb
    ? { timelineVideoId: flow!.timelineVideoId! }
    : { launchVideoEditorWithDrafts: true };
  return offer.veskId ? (
    <VeskEditionRestoreModal veskId={offer.veskId} launch={launch} />
  ) : (
    <VeskCreationRestoreModal launch={launch} />
  );
}

/** Opens the editor as soon as the step is there. */
type Launch = Pick<
  NonNullable<ScreenParams['VeskTellYourStory']>,
  'launchVideoEditorWithDrafts' | 'timelineVideoId'
>;

/** Offers to go on with a vesk that the server knows nothing of: its video is a draft. */
function VeskCreationRestoreModal({ launch }: { launch: Launch }) {
  const { StackName, VeskTellYourStory } = Routes.CreateVeskStack;
  const restore = () => navigate(StackName, { screen: VeskTellYourStory, params: launch });
  return <RestoreDialog texts="veskCreation" onRestore={restore} />;
}

/** Offers to go on with the video of a vesk that the server has. */
function VeskEditionRestoreModal({ veskId, launch }: { veskId: number; launch: Launch }) {
  const { StackName, EditMain, EditMedia } = Routes.EditVeskStack;
  const restore = () => {
    const params = { veskId, isEditMode: true };
    const withDrafts = { ...params, ...launch };
    resetTo([
      getHomeScreen(),
      { name: StackName, params: { screen: EditMain, params } },
      { name: StackName, params: { screen: EditMedia, params: withDrafts } },
    ]);
  };
  return <RestoreDialog texts="veskEdition" onRestore={restore} />;
}

interface DialogProps {
  texts: 'veskCreation' | 'veskEdition';
  onRestore: () => void;
}

function RestoreDialog({ texts, onRestore }: DialogProps) {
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
      title={t(`restoreModal.${texts}.title`)}
      isHarmless
      leftButtonLabel={t('common.discard')}
      onLeftButtonClick={hide}
      rightButtonLabel={t(`restoreModal.${texts}.button`)}
      onRightButtonClick={restore}
    />
  );
}
