import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { banubaDraftIdsSelector, currentFlowSelector } from '@/core/activity/appActivitySelectors';
import { setCurrentFlow, type AppActivityState } from '@/core/activity/appActivitySlice';
import { getDrafts } from '@/data/uploads/video_editor_bridge/getDrafts';
import { isWeb } from '@/platform/os';
import { findRestoreOffer, type RestoreOffer } from './findRestoreOffer';
import { VeskCreationRestoreModal } from './VeskCreationRestoreModal';
import { VeskEditionRestoreModal } from './VeskEditionRestoreModal';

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
  const [offer, setOffer] = useState<RestoreOffer | null>(null);

  useEffect(() => {
    let isMounted = true;
    if (!isWeb) {
      void getDrafts().then(drafts => {
        if (isMounted) setOffer(findRestoreOffer({ flow, knownDraftIds, drafts }));
      });
    }
    // A flow that opened together with the home has written its own by now.
    if (currentFlowSelector(store.getState()) === flow) store.dispatch(setCurrentFlow(null));
    return () => {
      isMounted = false;
    };
  }, [flow, knownDraftIds, store]);

  if (!offer) return null;
  return offer.veskId ? (
    <VeskEditionRestoreModal veskId={offer.veskId} />
  ) : (
    <VeskCreationRestoreModal />
  );
}
